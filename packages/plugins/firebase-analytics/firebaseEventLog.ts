/*
 * Ready-made reports that a screen can call directly instead of tracking an event. The common ones
 * come from createEventLog, and the methods listed after it replace those of the same name. Nearly
 * everything is sent by logEvent, which applies the firebaseEventData filter, adds the customer's
 * id and shortens texts; only the login also calls nativeAnalytics itself, to set the user.
 */
import { nativeAnalytics } from '@plovista/platform/analytics';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { createEventLog, type LoggedProduct, type LoggedUser, reporter, tap } from './eventLog';
import { decimal } from './items';
import { logEvent } from './logEvent';
import { getScreenName } from './screenNames';

const report = reporter(logEvent);

/**
 * Drops the fraction, so '1299.50' becomes 1299, and a missing or unreadable amount counts as 0.
 */
function describeProduct({ id, title, priceRange }: LoggedProduct) {
  const { amount, currencyCode: currency } = priceRange?.minVariantPrice ?? {};
  const price = Math.trunc(decimal(amount) ?? 0);
  return { value: price, currency, item: { item_id: shopifyIdHelper(id, true), item_name: title, price } };
}

/** The ready-made reports that go the way of all events to Firebase, past the filters and with the customer's id. */
export const firebaseEventLog = {
  ...createEventLog(logEvent, getScreenName),

  async logViewProduct({ pageId, product }: { pageId?: unknown; product?: LoggedProduct }): Promise<void> {
    if (!product) return;
    const { value, currency, item } = describeProduct(product);
    const params = { currency, value, actionCategory: getScreenName(pageId) ?? '', items: [item] };
    // The product goes along as the event object, which filters see but Firebase does not get from
    // here.
    logEvent('view_item', params, product);
  },

  async logAddToWishList(product?: LoggedProduct): Promise<void> {
    if (!product) return;
    const { value, currency, item } = describeProduct(product);
    const eventCategory = getScreenName(product.pageId) ?? '';
    // Unlike in logViewProduct, the item carries the currency too.
    logEvent('add_to_wishlist', { value, currency, eventCategory, items: [{ ...item, currency }] }, product);
  },

  logProductList: report('view_item_list', ({ items, item_list_name, item_list_id }) => ({
    item_list_name,
    item_list_id,
    items,
  })),

  logBannerClick: report('BannerClick', ({ bannerName, item_id }) =>
    tap('Home Screen', 'Banner Click', { banner_name: bannerName || '', item_id }),
  ),

  async logUserLogin({ user }: { user?: LoggedUser }): Promise<void> {
    if (!user) return;
    // The user is set first; the event itself names nobody.
    nativeAnalytics.setUserId(String(user.id));
    logEvent('user_logged_in');
  },

  async logUserRegister({ user }: { user?: LoggedUser }): Promise<void> {
    if (user) logEvent('sign_up');
  },
};
