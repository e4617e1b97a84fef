import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { analytics } from '@plovista/core/analytics/analytics';
import { isEmpty } from '@plovista/core/dataSources/values';
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { getUser, isLoggedIn } from '@plovista/core/services/user';
import type { ActionDeps, ActionHandler, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { within } from '@plovista/platform/within';
import { isCartBuyerIdentityUpdateOnCheckoutEnabled } from '../../data/cart/cartSettings';
import { afterChanges, allChangesMade } from '../../data/cart/change/cartQueue';
import { cartBuyerIdentityUpdateLite } from '../../data/cart/change/directMutations';
import { goodsOf, hasGoods } from '../../data/cart/hasGoods';
import { noteCheckout } from '../../data/cart/past/soldCarts';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';
import { nothingToPay } from '../../data/cart/shown/restocked';
import { watchTerms } from '../../data/cart/shown/watchTerms';
import { readCartToPay } from '../../data/cart/stored/keepCurrent';
import { getCart, shopifyCartToLegacyCart, updateCartPageState } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { somethingWentWrong, stillWaiting } from '../../data/format/failureText';
import { toNumber } from '../../data/format/money';
import {
  isGuestCheckoutAllowed,
  isNativeCheckout,
  isNativeShippingMethodChooser,
} from '../cart/checkoutOptions';
import { keepBag } from '../cart/keepBag';
import { autoSelectShippingMethod } from '../cart/olderCheckout';
import { refusalText } from '../cart/outcome';
import { orUnchanged } from '../orUnchanged';
import { showMessage } from '../showMessage';
import { clearBuyNowCart } from './buyNowCart';
import { findWayToPay } from './openCheckout';
import { isCheckoutWaiting, whileWaiting } from './whileWaiting';

/** The state of the page that asks for the checkout, with what platform functions say to it. */
export interface Validation extends UnknownRecord {
  currentCart?: LegacyCart;
  /** Only false stops the checkout. The function has told the shopper why. */
  canCheckout?: unknown;
  blockData?: Partial<Pick<LegacyCart, 'id' | 'shippingAddress'>> & {
    requiresShipping?: unknown;
    shippingLine?: unknown;
  };
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** A checkout that a function itself starts meanwhile is ignored. */
    'validate-checkout': AsyncFilter<Validation, [deps: ActionDeps]>;
    /** The bag is about to be sold. What it has to hold by then is settled first. */
    'bag-is-sold': AsyncFilter<void>;
  }
  interface Events {
    beginCheckout: (event: { cart: Partial<LegacyCart> }) => void;
  }
}

function validate(deps: ActionDeps): Promise<Validation> {
  const cart = getCart();
  const state: Validation = { ...deps.pageState };
  if (cart) state.currentCart = shopifyCartToLegacyCart(cart);
  return orUnchanged(state, plovistaFunctions.runPlovistaFunction('validate-checkout', state, deps));
}

function reportStart(cart: ShopifyCart): void {
  const context = { cart: goodsOf(shopifyCartToLegacyCart(cart)) };
  const { amount, currencyCode: currency } = cart.estimatedCost.totalAmount;
  emitEvent('beginCheckout', context);
  const products_count = context.cart.lineItems.edges.length;
  analytics.track(
    'checkout_started',
    { id: cart.id, currency, total_amount: toNumber(amount), products_count },
    context,
  );
}

/** Milliseconds that the shopper waits for the shop after a tap on the checkout, for all that it has to say together. */
const patience = { settling: 12_000, naming: 4_000 };

/** What the app itself still has to ask before the checkout, as an action. */
async function findOpenStep({ blockData = {} }: Validation): Promise<ActionRecord | undefined> {
  if (!isNativeCheckout() || blockData.requiresShipping !== true) return undefined;
  if (isEmpty(blockData.shippingAddress)) return { action: 'OPEN_ADDRESS_MODAL' };
  const isChosen =
    !isNativeShippingMethodChooser() || blockData.shippingLine || (await autoSelectShippingMethod(blockData));
  return isChosen ? undefined : { action: 'OPEN_CHOOSE_SHIPPING_METHOD' };
}

/** An address at which the checkout knows the customer. Without it the shopper still gets there. */
async function findCustomerUrl(): Promise<string | undefined> {
  const { accessToken, email, phone } = getUser() ?? {};
  if (!accessToken || !isCartBuyerIdentityUpdateOnCheckoutEnabled()) return undefined;
  try {
    const answer = await cartBuyerIdentityUpdateLite({
      customerAccessToken: accessToken,
      email: email ?? undefined,
      phone: phone ?? undefined,
    });
    return answer?.cart?.checkoutUrl;
  } catch (error) {
    logError('The checkout does not know the customer', error);
    return undefined;
  }
}

/**
 * Has all been made of the bag that the shopper and its rules want of it, and waits for that: a gift stays in it when the
 * change that was to take it out got lost. Gives what keeps the checkout closed: the shop doesn't answer, has forgotten the
 * bag and refuses to make it again, or asks for other prices than the shopper has seen.
 */
export async function settleForCheckout(): Promise<string | undefined> {
  const findNews = watchTerms();
  return (await within(patience.settling, settle(), stillWaiting)) ?? findNews();
}

async function settle(): Promise<string | undefined> {
  const reading = readCartToPay();
  if (getCart())
    void afterChanges(async () => {
      await applyFilters('bag-is-sold', undefined);
      updateCartPageState((await keepBag())?.cart);
    });
  const isAnswered = await allChangesMade();
  return refusalText(await reading) ?? (isAnswered ? undefined : somethingWentWrong);
}

export interface CheckoutParams {
  /** What follows the login of a guest who has to log in first. */
  loginRedirectAction?: unknown;
  replacePage?: unknown;
  /** Asks no platform function for another way to pay. */
  forceNativeCheckout?: unknown;
}

/** Settles all that a checkout of the bag needs. What it gives leads there, or to what stands in the way. */
async function prepareCheckout(
  params: CheckoutParams,
  deps: ActionDeps,
): Promise<(() => unknown) | undefined> {
  const say = (text: string) => () => showMessage(text, deps);
  // Who has just taken something out would pay for it. The next tap opens the checkout of what the bag holds.
  const fault = await settleForCheckout();
  if (fault) return say(fault);

  const validation = await validate(deps);
  if (!isGuestCheckoutAllowed() && !isLoggedIn()) {
    const comeBack = { action: 'NAVIGATE_SCREEN', params: deps.navigationRoute };
    const redirectAction = params.loginRedirectAction ?? comeBack;
    return () => deps.handleAction({ action: 'OPEN_LOGIN_PAGE', params: { redirectAction } }, deps);
  }
  // Functions may have changed the bag.
  const cart = getCart();
  if (!cart?.lines.nodes.length) return say('Cart is empty');
  if (!hasGoods(cart)) return say(nothingToPay(cart));
  if (validation.canCheckout === false) return undefined;

  reportStart(cart);
  const step = await findOpenStep(validation);
  if (step) return () => deps.handleAction(step, deps);
  clearBuyNowCart();
  noteCheckout(cart);
  const { replacePage, forceNativeCheckout } = params;
  const findUrl = () => within(patience.naming, findCustomerUrl());
  return findWayToPay(cart, { replacePage, forceNativeCheckout, findUrl }, deps);
}

/** Checks out the bag, with every change that the shopper has made until then. */
export const startCheckout: ActionHandler<'START_CHECKOUT'> = async ({ params = {} }, deps) => {
  if (isCheckoutWaiting()) return undefined;
  withdrawMessage();
  const sayLate = () => showMessage(stillWaiting, deps);
  const goOn = await whileWaiting(() => prepareCheckout(params, deps), sayLate);
  return goOn?.();
};
