/*
 * Turns offers and savings into the discount shapes of the API. Carts and orders share what
 * application returns, and each adds its own type name, code and title.
 */
import type { Offer } from '../data/offers';
import { money, rupees } from '../money';
import type { Saving } from './cost';

/** How the API describes what an offer does. */
const application = (offer: Offer) => {
  // The amount gets another name because rupees is also the function that converts it below.
  const { tag, setOf, forMembers, forGifts, freeDelivery, percentage, rupees: amount } = offer;
  const isForSome = tag || setOf || forMembers || forGifts;
  // An offer without an amount in rupees is shown as a percentage, and as 100 percent when it
  // names none, as one that only makes delivery free. With an amount, the percentage is not looked
  // at.
  return {
    allocationMethod: isForSome ? 'EACH' : 'ACROSS',
    targetSelection: isForSome ? 'ENTITLED' : 'ALL',
    targetType: freeDelivery ? 'SHIPPING_LINE' : 'LINE_ITEM',
    value:
      amount === undefined
        ? { __typename: 'PricingPercentageValue', percentage: percentage ?? 100 }
        : money(rupees(amount)),
  };
};

/** A saving as carts show it. */
export const cartAllocation = ({ offer, amount }: Saving) => {
  const discountApplication = application(offer);
  return {
    __typename: offer.code ? 'CartCodeDiscountAllocation' : 'CartAutomaticDiscountAllocation',
    code: offer.code,
    title: offer.title,
    discountedAmount: money(amount),
    discountApplication,
    targetType: discountApplication.targetType,
  };
};

/** An offer as orders show it. */
export const orderApplication = (offer: Offer) => ({
  __typename: offer.code ? 'DiscountCodeApplication' : 'AutomaticDiscountApplication',
  ...application(offer),
  code: offer.code,
  title: offer.title,
  applicable: true,
});
