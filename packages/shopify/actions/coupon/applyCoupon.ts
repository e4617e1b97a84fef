import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import { cartDiscountCodesUpdate } from '../../data/cart/directMutations';
import type { LegacyCart } from '../../data/cart/legacyCart';
import { updateCartPageState } from '../../data/cart/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { toNumber } from '../../data/format/money';
import { getCheckoutFromResponse } from '../cart/getCheckoutFromResponse';
import { updateCartHandler } from '../cart/updateCartHandler';
import { showMessage } from '../login/showMessage';

const refusal = 'Coupon is not valid for this cart';

/** The shop takes a code in any case, and gives it back as it was typed in one place and as it is in another. */
const isSameCode = (one: string | null | undefined, other: string) =>
  one?.toLowerCase() === other.toLowerCase();

/** Gives the cart that the codes were sent to; nothing when that failed. */
async function sendCodes(coupon: string, list: string[], deps: ActionDeps): Promise<ShopifyCart | undefined> {
  try {
    const answer =
      list.length > 0
        ? await cartDiscountCodesUpdate({ discountCodeList: list })
        : await updateCartHandler({ applyDiscountCode: coupon }, deps);
    return getCheckoutFromResponse(answer);
  } catch (error) {
    logError('The coupon could not be sent', error);
    return undefined;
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

/**
 * Replaces the bag's codes by a coupon, or by a list of them. It counts as applied when one of them does something
 * for the bag.
 */
export const applyCoupon: ActionHandler = async ({ params = {} }, deps) => {
  const setApplying = (value: boolean) =>
    deps.coreDispatch?.({ type: 'SET_PAGE_VAR', name: 'couponApplying', value });
  const checkout = appStorageApi().getState().checkout as Partial<LegacyCart> | null | undefined;

  const coupon = applyFilters('plovista-app-only-coupon', String(params.coupon ?? ''));
  const list = applyFilters(
    'plovista-app-only-coupon-list',
    toList(params.couponList as string[] | undefined),
  );
  setApplying(true);
  const cart = await sendCodes(coupon, list, deps);
  setApplying(false);

  const sent = list.length > 0 ? list : [coupon];
  const isApplied = cart?.discountCodes.some(
    ({ applicable, code }) => applicable && sent.some((own) => isSameCode(code, own)),
  );
  if (!cart || !isApplied) {
    // The refused code has taken the place of an earlier one, whose discount must not stay on show.
    updateCartPageState(cart);
    await showMessage(refusal, deps);
    return { error: refusal };
  }
  if (params.updateCartPageStateRequired ?? true) {
    deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
  }
  report(sent.at(-1) ?? '', cart, checkout?.totalPrice?.amount, params.referrer);
  if (params.goBackAfterApply) await deps.handleAction({ action: 'GO_BACK' });
  return { cart };
};
