import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionHandler } from '@plovista/core/types';
import { allChangesMade } from '../../data/cart/cartQueue';
import type { LegacyCart } from '../../data/cart/legacyCart';
import { buyNow } from './buyNow';
import { clearBuyNowCart } from './buyNowCart';
import { openCheckoutPage } from './checkoutPage';
import { startCheckout } from './startCheckout';

/** Opens the web checkout of the bag, whatever else the shop would lead to. */
const openWebCheckout: ActionHandler = async ({ params = {} }, deps) => {
  await allChangesMade();
  const { webUrl } = (appStorageApi().getState().checkout ?? {}) as Partial<LegacyCart>;
  if (!webUrl) return undefined;
  clearBuyNowCart();
  return openCheckoutPage(webUrl, webUrl, deps, { replacePage: params.replacePage === true });
};

/** The ways to pay. */
export const checkoutActions: Record<string, ActionHandler> = {
  START_CHECKOUT: startCheckout,
  BUY_NOW_V2: buyNow,
  OPEN_SHOPIFY_NATIVE_CHECKOUT: openWebCheckout,
};
