import { leavePage } from '@plovista/app/actions/leavePage';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import type { CartResult } from '../../data/cart/change/cartAnswers';
import { queueChange } from '../../data/cart/change/cartQueue';
import { cartDiscountCodesUpdate } from '../../data/cart/change/directMutations';
import { isOneApplied, isSameCode, keepCodes, restoreCodes } from '../../data/cart/change/discountCodes';
import { getCart, getCheckout, updateCartPageState } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { somethingWentWrong } from '../../data/format/failureText';
import { toNumber } from '../../data/format/money';
import { getCheckoutFromResponse } from '../cart/getCheckoutFromResponse';
import { refusalText } from '../cart/outcome';
import { updateCartHandler } from '../cart/updateCartHandler';
import { showMessage } from '../showMessage';

const refusal = 'Coupon is not valid for this cart';

/** A list takes the place of the earlier codes. When it is of no use, they are put back. */
const sendList = (discountCodeList: string[]): Promise<CartResult | undefined> =>
  queueChange(async () => {
    const cart = getCart();
    if (cart) keepCodes(cart);
    const update = await cartDiscountCodesUpdate({ discountCodeList });
    return update?.cart ? { ...update, cart: await restoreCodes(update.cart) } : update;
  });

/** The cart after the codes were sent, or why the shop has not judged them. Without a code there is nothing to judge. */
async function sendCodes(coupon: string, list: string[], deps: ActionDeps) {
  if (!coupon && list.length === 0) return {};
  try {
    const request = { applyDiscountCode: coupon };
    const result = list.length > 0 ? await sendList(list) : await updateCartHandler(request, deps);
    const isJudged = Boolean(result && (result.cart || result.userErrors?.length));
    const failure = isJudged ? undefined : (refusalText(result ?? false) ?? somethingWentWrong);
    return { cart: getCheckoutFromResponse(result), failure };
  } catch (error) {
    logError('The coupon could not be sent', error);
    return { failure: somethingWentWrong };
  }
}

const savingOf = (code: string, { discountAllocations }: ShopifyCart) =>
  discountAllocations
    .filter((allocation) => isSameCode(allocation.code, code))
    .reduce((sum, { discountedAmount }) => sum + (toNumber(discountedAmount?.amount) || 0), 0);

function report(couponCode: string, cart: ShopifyCart, valueBefore: unknown, referrer: unknown): void {
  const event = { category: '', action: 'APPLY_COUPON', couponCode };
  emitEvent('cart.applycoupon', event);
  analytics.track(
    'cart.applycoupon',
    { ...event, discountValue: savingOf(couponCode, cart) },
    {
      cart,
      cartValueBeforeCoupon: valueBefore,
      cartValueAfterCoupon: cart.estimatedCost.totalAmount.amount,
      ...(referrer ? { referrer } : {}),
    },
  );
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-app-only-coupon': (code: string) => string;
    'plovista-app-only-coupon-list': (codes: string[]) => string[];
  }
  interface Events {
    'cart.applycoupon': (event: { category: string; action: string; couponCode: string }) => void;
  }
}

export interface CouponParams {
  coupon?: string;
  /** Several codes, in the place of one. */
  couponList?: string[];
  /** Shows the new bag on the page; yes, when nothing is said. */
  updateCartPageStateRequired?: unknown;
  goBackAfterApply?: unknown;
  referrer?: unknown;
}

/** The bag with the coupon, or why it was refused. The shopper has read it by then. */
export interface CouponAnswer {
  cart?: ShopifyCart;
  error?: string;
}

/**
 * Replaces the bag's codes by a coupon, or by a list of them. It counts as applied when one of them does something
 * for the bag; when none does, the earlier codes hold.
 */
export const applyCoupon: ActionHandler<'APPLY_COUPON'> = async ({ params = {} }, deps) => {
  const setApplying = (value: boolean) =>
    deps.coreDispatch?.({ type: 'SET_PAGE_VAR', name: 'couponApplying', value });
  const checkout = getCheckout();
  withdrawMessage();

  const coupon = applyFilters('plovista-app-only-coupon', String(params.coupon ?? '').trim());
  const list = applyFilters('plovista-app-only-coupon-list', toList(params.couponList));
  setApplying(true);
  const { cart, failure } = await sendCodes(coupon, list, deps);
  setApplying(false);

  const sent = list.length > 0 ? list : [coupon];
  if (!cart || !isOneApplied(cart, sent)) {
    // It may cost less or more by now, also when only the codes of before are in force.
    updateCartPageState(cart);
    const error = failure ?? refusal;
    await showMessage(error, deps);
    return { error };
  }
  if (params.updateCartPageStateRequired ?? true) {
    deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
  }
  report(sent.at(-1) ?? '', cart, checkout?.totalPrice?.amount, params.referrer);
  if (params.goBackAfterApply) await deps.handleAction(leavePage, deps);
  return { cart };
};
