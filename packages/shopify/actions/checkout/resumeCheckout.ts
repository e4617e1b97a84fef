import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionHandler } from '@plovista/core/types';
import { noteCheckout } from '../../data/cart/past/soldCarts';
import { getCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { findCheckout } from '../links/checkoutLink';
import { clearBuyNowCart, getBuyNowCart } from './buyNowCart';
import { hasCheckoutSheet, showCheckout } from './openCheckout';
import { shopifyCheckout } from './ShopifyCheckout';
import { isCheckoutWaiting, whileWaiting } from './whileWaiting';

/** Nobody can guess what a cart and its checkout have in common. */
function isCheckoutOf(url: string, cart: ShopifyCart | null | undefined): cart is ShopifyCart {
  const token = /\/Cart\/([^/?]+)/.exec(cart?.id ?? '')?.[1];
  return token !== undefined && new URL(url).pathname.split('/').includes(token);
}

/** Goes on with the checkout that a link names. Only an order for a cart of this phone counts as one here. */
export const resumeCheckout: ActionHandler<'RESUME_CHECKOUT'> = async ({ params = {} }, deps) => {
  const url = findCheckout(params.url);
  // A checkout that waits for the shop would open over this one, and an iPhone can't close two.
  if (!url || isCheckoutWaiting()) return undefined;
  // The bank's app, say, was opened from there.
  if (hasCheckoutSheet()) await whileWaiting(() => shopifyCheckout.dismiss());
  const bag = getCart();
  if (isCheckoutOf(url, bag)) {
    clearBuyNowCart();
    noteCheckout(bag);
    return showCheckout(url, url, deps);
  }
  if (isCheckoutOf(url, getBuyNowCart())) return showCheckout(url, url, deps);
  if (hasCheckoutSheet()) return shopifyCheckout.presentCheckout(url, true);
  return deps.handleAction(markFromOutside({ action: 'OPEN_WEBVIEW', url }), deps);
};
