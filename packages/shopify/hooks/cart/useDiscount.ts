/*
 * Joins the cart of the page with the coupons on offer, and sends codes to the shop through
 * `onAction`. What is applied is read from the cart on each render and not remembered here, so a
 * code shows as applied once the page's cart names it. The hook's own state covers just the
 * progress and message of a request, while the success flag lives in the page's state, where other
 * parts of the page can read it.
 */
import type { OnAction } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { useState } from 'react';
import { Platform } from 'react-native';
import type { CouponAnswer } from '../../actions/coupon/applyCoupon';
import type { LegacyCart, LegacyLineItem } from '../../data/cart/shown/legacyCart';
import { useCart } from '../../data/cart/shown/useCart';
import { useCouponList } from './useCouponList';

/** iOS shows no second dialog while the first is still closing. */
const dialogClosing = Platform.OS === 'ios' ? 500 : 0;

/**
 * One array for all renders. A default written inline would be new each time, and whatever
 * compares the lines by identity would see a change.
 */
const noLines: LegacyLineItem[] = [];

/** The code that does something for the cart. */
const findAppliedCode = ({ discountApplications }: LegacyCart) =>
  discountApplications.edges
    .map(({ node }) => node)
    .find(({ __typename, applicable }) => __typename === 'DiscountCodeApplication' && applicable);

/** A discount without a code. Some carts only show it on their lines. */
function findAutomaticDiscount({ discountApplications }: LegacyCart, lineItems: LegacyLineItem[]) {
  const isAutomatic = ({ __typename }: { __typename: string }) =>
    __typename === 'AutomaticDiscountApplication';
  // The cart's own entry wins over those of the lines. A line names the type on its
  // `discountApplication`, but what is returned is the whole allocation, with its amount.
  return (
    discountApplications.edges.map(({ node }) => node).find(isAutomatic) ??
    lineItems
      .flatMap(({ node }) => node.discountAllocations)
      .find(({ discountApplication }) => isAutomatic(discountApplication))
  );
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-coupon-title-display': (title: string) => string;
  }
}

/** The discounts of the cart that the page shows, the coupons on offer, and how a code is applied and taken off. */
export function useDiscount({ onAction }: { onAction?: OnAction } = {}) {
  const { cart, lineItems = noLines, cartSubTotalAmount, totalQuantity: cartTotalQuantity } = useCart();
  const coupons = useCouponList({ lineItems, cartSubTotalAmount, cartTotalQuantity });
  const canShowSuccessMessage = usePageState((state) => Boolean(state.canShowSuccessMessage));
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const [applying, setApplying] = useState({ isOn: false, message: '' });
  const [isCouponRemovingLoading, setIsCouponRemovingLoading] = useState(false);

  const showSuccess = (isShown: boolean) => setPageStateVar('canShowSuccessMessage', isShown);

  const apply = async (params: UnknownRecord): Promise<CouponAnswer | undefined> => {
    setApplying({ isOn: true, message: '' });
    try {
      const result = await onAction?.({ action: 'APPLY_COUPON', params });
      // Also reached when no `onAction` was given, since the optional call then yields undefined.
      if (!result) throw new Error('APPLY_COUPON gave no answer');
      // A refusal is no failure: the dialog stays open, no message is set, and the caller finds
      // the reason in the returned answer.
      if (result.error) {
        setApplying({ isOn: false, message: '' });
        return result;
      }
      setPageStateVar('applyCouponModalVisible', false);
      // The dialog must be told to close before the wait, and success is shown after it. Loading
      // stays on meanwhile, as `isOn` is cleared last.
      if (dialogClosing) await new Promise((resolve) => setTimeout(resolve, dialogClosing));
      showSuccess(true);
      setApplying({ isOn: false, message: 'Coupon Applied Successfully' });
      return result;
    } catch (error) {
      logError('coupon input error', error);
      setApplying({ isOn: false, message: 'Something went wrong!' });
      return undefined;
    }
  };

  const appliedCode = findAppliedCode(cart);
  const automaticDiscount = findAutomaticDiscount(cart, lineItems);
  const couponTitle = appliedCode?.code ?? '';
  const couponTitleDisplay = useFilter('plovista-coupon-title-display', couponTitle);

  return {
    ...coupons,
    cartSubTotalAmount,
    cartTotalQuantity,
    appliedDiscountCodeItem: appliedCode,
    hasCouponApplied: appliedCode !== undefined,
    couponTitle,
    couponTitleDisplay,
    appliedAutomaticDiscountItem: automaticDiscount,
    hasAutomaticDiscountApplied: automaticDiscount !== undefined,
    couponMessage: applying.message,
    isCouponApplyingLoading: applying.isOn,
    isCouponRemovingLoading,
    canShowSuccessMessage,

    // The spaces go before the code is sent, so ' WELCOME10 ' becomes 'WELCOME10'. `more` is
    // spread last, so a `coupon` in it would win.
    onApplyCoupon: (code: string, more?: UnknownRecord) => apply({ coupon: code.trim(), ...more }),
    onApplyCouponList: (couponList: string[], more?: UnknownRecord) => apply({ couponList, ...more }),

    async onRemoveCoupon(code: string): Promise<void> {
      setIsCouponRemovingLoading(true);
      setApplying((current) => ({ ...current, message: '' }));
      try {
        // Nothing is caught here, unlike in `apply`: a failure reaches the caller, after `finally`
        // has switched the loading off.
        await onAction?.({ action: 'REMOVE_COUPON', params: { coupon: code } });
      } finally {
        setIsCouponRemovingLoading(false);
      }
    },

    openCouponList: async () => onAction?.({ action: 'OPEN_CART_COUPON_LIST' }),
    setSuccessMessage: () => showSuccess(true),
    dissmissSuccessMessage: () => showSuccess(false),
  };
}
