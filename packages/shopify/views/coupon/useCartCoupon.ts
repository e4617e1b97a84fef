import { leavePage } from '@plovista/app/actions/leavePage';
import type { OnAction } from '@plovista/app/types';
import { applyFilters } from '@plovista/core/hooks/bus';
import { usePageState } from '@plovista/core/state/pageState';
import { isOn } from '@plovista/core/switches';
import type { CoreDispatch } from '@plovista/core/types';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { BagCoupon } from './readCoupon';
import { useCodeChange } from './useCodeChange';

export interface CartCouponSettings {
  /** How many discounts the bag has. A code applies by itself only where this says that there are none. */
  couponDiscountedLength?: number | string;
  autoApplyCoupon?: string;
  enableAutoApplyCoupon?: unknown;
  /** Leaves the page once a code is applied. */
  gobackAfterApply?: unknown;
}

interface CartCouponInput {
  coupon: BagCoupon | undefined;
  settings: CartCouponSettings;
  onAction?: OnAction;
  pageDispatch?: CoreDispatch;
}

/** Plug-ins take off what the shopper did not type. */
const typedAs = (code = '') => applyFilters('plovista-coupon-title-display', code);

/** The field for a discount code, and how one is applied to the bag and taken off it. */
export function useCartCoupon({ coupon, settings, onAction, pageDispatch }: CartCouponInput) {
  const [code, setCode] = useState(() => typedAs(coupon?.code));
  const [isApplied, setApplied] = useState(false);
  const [isChanging, change] = useCodeChange(onAction);
  const isBusy = usePageState((state) => Boolean(state.couponApplying)) || isChanging;
  /** A bag that has had a code gets none by itself. */
  const isSettled = useRef(false);

  /** The actions say themselves why a code was refused. */
  const apply = (wanted: string) =>
    change(async () => {
      const result = await onAction?.({ action: 'APPLY_COUPON', params: { coupon: wanted } });
      if (!result?.cart) return;
      pageDispatch?.({ type: 'SET_VALUE', name: 'cartResponse', value: result.cart });
      setApplied(true);
      if (settings.gobackAfterApply) await onAction?.(leavePage);
    });

  const remove = () =>
    change(async () => {
      const cart = await onAction?.({ action: 'REMOVE_COUPON', params: { coupon: coupon?.code } });
      if (!cart) return;
      pageDispatch?.({ type: 'SET_VALUE', name: 'cartResponse', value: cart });
      setApplied(false);
    });

  const inForce = coupon?.applicable ? coupon.code : undefined;
  const hasNone = Number.parseInt(String(settings.couponDiscountedLength), 10) < 1;
  const follow = useEffectEvent((bagCode: string | undefined, mayApply: boolean) => {
    const { autoApplyCoupon, enableAutoApplyCoupon } = settings;
    setApplied(bagCode !== undefined);
    if (bagCode !== undefined) {
      isSettled.current = true;
      setCode(typedAs(bagCode));
    } else if (mayApply && !isSettled.current && autoApplyCoupon && isOn(enableAutoApplyCoupon)) {
      isSettled.current = true;
      setCode(autoApplyCoupon);
      void apply(autoApplyCoupon);
    }
  });
  useEffect(() => follow(inForce, hasNone), [inForce, hasNone]);

  return {
    code,
    isApplied,
    isBusy,
    type(text: string) {
      setCode(text);
      setApplied(false);
    },
    apply: () => void (code.trim() && !isBusy && apply(code.trim())),
    remove: () => void remove(),
  };
}
