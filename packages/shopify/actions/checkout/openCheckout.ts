import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { getUser } from '@plovista/core/services/user';
import type { ActionDeps, ActionRecord } from '@plovista/core/types';
import { isShopifyCheckoutSheetEnabled } from '../../data/cart/cartSettings';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';
import { shopifyCartToLegacyCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { orUnchanged } from '../orUnchanged';
import { openCheckoutPage } from './checkoutPage';
import { shopifyCheckout } from './ShopifyCheckout';

/** What platform functions learn of a checkout, and how they lead it elsewhere. */
interface CheckoutOffer {
  currentCart: LegacyCart;
  accessToken: unknown;
  cart: ShopifyCart;
  /** To be opened in place of the cart's checkout. It comes before an action. */
  webUrl?: string;
  /** To be dispatched in place of any checkout. */
  action?: ActionRecord;
}

interface Way {
  /** What takes over replaces the screen, unless its own parameters say otherwise. */
  replacePage?: unknown;
  /** Asks no platform function. */
  forceNativeCheckout?: unknown;
  /** Gives a better address for the cart's checkout. */
  findUrl?: () => Promise<string | undefined>;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** A checkout that a function itself starts meanwhile is ignored: it gives an `action` instead. */
    'before-open-checkout': AsyncFilter<Partial<CheckoutOffer>, [deps: ActionDeps]>;
  }
}

/** Whether a checkout opens in the sheet, and not on the web page. */
export const hasCheckoutSheet = (): boolean => shopifyCheckout.isAvailable && isShopifyCheckoutSheetEnabled();

/** `ownUrl` is the cart's own address. */
export const showCheckout = (url: string, ownUrl: string, deps: ActionDeps): unknown =>
  hasCheckoutSheet() ? shopifyCheckout.presentCheckout(url) : openCheckoutPage(url, ownUrl, deps);

/**
 * Finds the way to the checkout of a cart: where platform functions say, else the sheet or the web page. What it gives goes
 * there.
 */
export async function findWayToPay(cart: ShopifyCart, way: Way, deps: ActionDeps): Promise<() => unknown> {
  const offer: CheckoutOffer = {
    currentCart: shopifyCartToLegacyCart(cart),
    accessToken: getUser()?.accessToken,
    cart,
  };
  const { webUrl, action } = way.forceNativeCheckout
    ? offer
    : await orUnchanged(
        offer,
        plovistaFunctions.runPlovistaFunction('before-open-checkout', offer, { ...deps }),
      );
  if (action && !webUrl) {
    const params = way.replacePage ? { replacePage: true, ...action.params } : action.params;
    return () => deps.handleAction({ ...action, params }, deps);
  }

  const ownUrl = (await way.findUrl?.()) || cart.checkoutUrl;
  return () => showCheckout(webUrl || ownUrl, ownUrl, deps);
}
