import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { noteCheckout } from '../../data/cart/past/soldCarts';
import { getCheckout } from '../../data/cart/stored/storedCart';
import { showMessage } from '../showMessage';
import { buyNow, type Purchase } from './buyNow';
import { clearBuyNowCart } from './buyNowCart';
import { openCheckoutPage } from './checkoutPage';
import { resumeCheckout } from './resumeCheckout';
import { type CheckoutParams, settleForCheckout, startCheckout } from './startCheckout';

/** Opens the web checkout of the bag, whatever else the shop would lead to. */
const openWebCheckout: ActionHandler<'OPEN_SHOPIFY_NATIVE_CHECKOUT'> = async ({ params = {} }, deps) => {
  const fault = await settleForCheckout();
  if (fault) return showMessage(fault, deps);
  const { id, webUrl } = getCheckout() ?? {};
  if (!id || !webUrl) return undefined;
  clearBuyNowCart();
  noteCheckout({ id });
  return openCheckoutPage(webUrl, webUrl, deps, { replacePage: params.replacePage === true });
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    START_CHECKOUT: { params?: CheckoutParams };
    BUY_NOW_V2: { params?: Purchase };
    RESUME_CHECKOUT: { params?: { url?: string } };
    OPEN_SHOPIFY_NATIVE_CHECKOUT: { params?: { replacePage?: boolean } };
  }
}

/** The ways to pay. */
export const checkoutActions: ActionTable = {
  START_CHECKOUT: startCheckout,
  BUY_NOW_V2: buyNow,
  RESUME_CHECKOUT: resumeCheckout,
  OPEN_SHOPIFY_NATIVE_CHECKOUT: openWebCheckout,
};
