import type { ActionHandler, ActionTable } from '@plovista/core/types';
import type { ShopifyCart } from '../../data/client/documents/types';
import { somethingWentWrong } from '../../data/format/failureText';
import { getCheckoutFromResponse } from '../cart/getCheckoutFromResponse';
import { refusalText } from '../cart/outcome';
import { updateCartHandler } from '../cart/updateCartHandler';
import { pageOpener } from '../navigation/openPage';
import { showMessage } from '../showMessage';
import { applyCoupon, type CouponAnswer, type CouponParams } from './applyCoupon';

/** Takes every code off the bag, and gives the cart without them. */
const removeCoupon: ActionHandler<'REMOVE_COUPON'> = async (_action, deps) => {
  const result = await updateCartHandler({ removeDiscountCode: true }, deps);
  const cart = getCheckoutFromResponse(result);
  if (!cart) {
    await showMessage(refusalText(result) ?? somethingWentWrong, deps);
    return undefined;
  }
  deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
  return cart;
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_CART_COUPON_LIST: object;
    APPLY_COUPON: { params?: CouponParams };
    REMOVE_COUPON: object;
  }
  interface ActionResults {
    APPLY_COUPON: CouponAnswer;
    REMOVE_COUPON: ShopifyCart;
  }
}

export const couponActions: ActionTable = {
  OPEN_CART_COUPON_LIST: pageOpener('CartCouponList'),
  APPLY_COUPON: applyCoupon,
  REMOVE_COUPON: removeCoupon,
};
