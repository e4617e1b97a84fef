/*
 * Validates a cart on its way to checkout, shows one message for the first limit exceeded, and
 * refuses the checkout if the settings ask for that. The order is collections, value, count,
 * lines.
 */
import { isOn } from '@plovista/core/switches';
import type { ActionDeps } from '@plovista/core/types';
import type { Validation } from '@plovista/shopify/actions/checkout/startCheckout';
import { showMessage } from '@plovista/shopify/actions/showMessage';
import { getCart, shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { checkCollections, checkCount, checkLines, checkValue } from './checkCartLimit';
import type { CartLimitSettings } from './limitSettings';

/** Says which limit the cart is above, if any, and keeps it from the checkout when the settings say so. */
export const limitCartValueAndQty =
  (settings: CartLimitSettings) =>
  async (pending: Validation | Promise<Validation>, deps: ActionDeps): Promise<Validation> => {
    const state = await pending;
    // The stored cart serves when an earlier step has not supplied one.
    const cart = state.currentCart ?? shopifyCartToLegacyCart(getCart() ?? {});
    const isRefused = isOn(settings.disable_checkout);
    // A missing switch counts as on, so a value limit works without it.
    const { enable_limit_cart_total_value: limitsValue = true } = settings;
    // Collection and line limits are checked only when the checkout can be refused.
    const excess =
      (isRefused && checkCollections(cart, settings)[0]) ||
      (isOn(limitsValue) && checkValue(cart, settings)) ||
      (isOn(settings.enable_quantity_limit) && checkCount(cart, settings)) ||
      (isRefused && isOn(settings.enable_item_quantity_limit) && checkLines(cart, settings));
    if (!excess) return state;
    await showMessage(excess.errorMessage, deps);
    // Copies the state, so the one received is not changed.
    return isRefused ? { ...state, canCheckout: false } : state;
  };
