import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { toNumber } from '@plovista/shopify/data/format/money';
import { holdsMembership, offerVariants } from '../../bag/rules/offers';
import { membershipSettings } from '../membershipSettings';
import { useMembership } from '../useMembership';

/** What the membership takes off garments, in per cent. */
const rate = 10;

/** What members would save on a bag, in rupees. */
export function membershipSaving(lines: readonly LegacyLineItem[]): number {
  const sum = offerVariants(lines).reduce((total, { price }) => total + toNumber(price.amount), 0);
  return sum > 0 ? (rate * sum) / 100 : 0;
}

/** Another offer of the shop is at work, beside which this one does not count. */
const hasDiscount = (lines: readonly LegacyLineItem[], title: string): boolean =>
  lines.some(({ node }) =>
    node.discountAllocations.some(({ discountApplication }) => discountApplication.title === title),
  );

/** Whether there is a membership in the bag that its page shows, and what one would save; zero where none is offered. */
export function useBagOffer() {
  const { lineItems = [] } = useCart();
  const { isInvited, isExcluded } = useMembership();
  const { otherDiscount } = membershipSettings();
  const hasMembership = holdsMembership(lineItems);
  const isOffered = isInvited && !hasMembership && !hasDiscount(lineItems, otherDiscount);
  return { isExcluded, hasMembership, saving: isOffered ? Math.round(membershipSaving(lineItems)) : 0 };
}
