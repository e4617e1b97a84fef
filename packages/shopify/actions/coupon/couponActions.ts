import type { ActionHandler } from '@plovista/core/types';
import { getCheckoutFromResponse } from '../cart/getCheckoutFromResponse';
import { updateCartHandler } from '../cart/updateCartHandler';
import { pageOpener } from '../navigation/openPage';
import { applyCoupon } from './applyCoupon';

/** Takes every code off the bag, and gives the cart without them. */
const removeCoupon: ActionHandler = async (_action, deps) => {
  const cart = getCheckoutFromResponse(await updateCartHandler({ removeDiscountCode: true }, deps));
  if (!cart) return undefined;
  deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
  return cart;
};

export const couponActions: Record<string, ActionHandler> = {
  OPEN_CART_COUPON_LIST: pageOpener('CartCouponList'),
  APPLY_COUPON: applyCoupon,
  REMOVE_COUPON: removeCoupon,
};
