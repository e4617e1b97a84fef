/*
 * Builds the login screens' reports and hands them to nativeAnalytics directly, so the
 * firebaseEventData filter never sees them. The common reports come from createEventLog and are
 * partly replaced here; both kinds end in the local logEvent, which adds the stored customer's id.
 * The describe functions turn a product or user into parameters, and reporter binds them to an
 * event name.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { nativeAnalytics } from '@plovista/platform/analytics';
import { createEventLog, type LoggedProduct, type LoggedUser, reporter, tap } from './eventLog';
import { decimal } from './items';
import { withCustomer } from './logEvent';
import { getScreenName as getShopScreenName } from './screenNames';

/** Sends an event past the filters, when it is meant for Firebase. */
function logEvent(event: string, destination = 'firebase', params?: UnknownRecord): void {
  // Other destinations are ignored without an error; leaving the destination out means Firebase.
  if (destination === 'firebase' || destination === 'all')
    nativeAnalytics.logEvent(event, withCustomer(params));
}

/**
 * Fixes the destination, which gives the two-argument form that reporter and createEventLog are
 * handed.
 */
const send = (event: string, params?: UnknownRecord) => logEvent(event, 'firebase', params);
const report = reporter(send);

/**
 * Adds the one page that the shop's names lack; others are looked up there.
 */
const getScreenName = (pageId: unknown): string | undefined =>
  pageId === 'OTPLogin' ? 'OTP Login Screen' : getShopScreenName(pageId);

/**
 * Keeps the fraction, '1299.50' becoming 1299.5, and leaves a missing price undefined. The
 * product's id is reported unshortened.
 */
function describeProduct({ id: item_id, title: item_name, priceRange, pageId }: LoggedProduct) {
  const { amount, currencyCode: currency } = priceRange?.minVariantPrice ?? {};
  const price = decimal(amount);
  return { price, currency, screen: getScreenName(pageId) ?? '', item: { item_id, item_name, price } };
}

function productChange(product: LoggedProduct): UnknownRecord {
  const { price, currency, screen, item } = describeProduct(product);
  return { value: price, currency, eventCategory: screen, items: [{ ...item, currency }] };
}

/**
 * Without a user there are no parameters at all. A stored customer's id later replaces user_id.
 */
const describeUser = ({ user }: { user?: LoggedUser }): UnknownRecord | undefined =>
  user && { user_id: user.id, user_name: user.displayName, user_email: user.email };

/**
 * Whatever the caller gives is passed to tap along with the fixed screen and action.
 */
const loginTap = (event: string, action: string) =>
  report(event, (given) => tap('Login Screen', action, given));

const reportLogin = report('user_logged_in', describeUser);

/** The ready-made reports of the login screens, which go straight to Firebase. */
export const loginEventLog = {
  ...createEventLog(send, getScreenName),
  logEvent,

  async logUserLogin(login: { user?: LoggedUser }): Promise<void> {
    // The login must be attributed to this user, so the id is set before the report goes out.
    if (login.user) nativeAnalytics.setUserId(String(login.user.id));
    await reportLogin(login);
  },
  logUserRegister: report('sign_up', describeUser),
  logSubmitOTP: loginTap('SubmitOTP', 'Submit OTP Clicks'),
  logFacebookLogin: loginTap('FacebookLogin', 'Facebook Login Clicks'),
  logGoogleLogin: loginTap('GoogleLogin', 'Google Login Clicks'),
  logAppleLogin: loginTap('AppleLogin', 'Apple Login Clicks'),

  logViewProduct: report('view_item', (product: LoggedProduct) => {
    const { price, currency, screen, item } = describeProduct(product);
    return { currency, value: price, actionCategory: screen, items: [item] };
  }),
  logAddToCart: report('add_to_cart', productChange),
  logAddToWishList: report('add_to_wishlist', productChange),

  async logRemoveFromCart({ title, price: amount, currency, id }: UnknownRecord): Promise<void> {
    // An empty text stands for a missing price, in the event's value and in its item alike.
    const price = decimal(amount) ?? '';
    // Sends two events for one removal: the tap under its own name, then remove_from_cart with the
    // item.
    send('RemoveProduct', tap('Cart Screen', 'Remove From Cart Clicks', { product_name: title }));
    const items = [{ item_id: id, item_name: title, price, currency }];
    send('remove_from_cart', { value: price, currency, items });
  },
};
