import { readDate } from '@plovista/core/services/readDate';
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import type { MemberCoupons } from './getCustomerCoupons';
import { daysUntil, type MembershipState } from './useMembership';

dayjs.extend(advancedFormat);

/** As in "1st Feb, 2025". */
export const inWords = (date: string): string | undefined => {
  const day = readDate(date);
  return day && dayjs(day).format('Do MMM, YYYY');
};

function renewalPrompt(endDate: string | undefined): string {
  const daysLeft = endDate ? daysUntil(endDate) : 0;
  if (daysLeft > 30) return 'VIEW DETAILS';
  return daysLeft > 0 ? `ENDS IN ${daysLeft} ${daysLeft === 1 ? 'DAY' : 'DAYS'}! RENEW NOW` : 'RENEW NOW';
}

type Membership = Pick<MembershipState, 'membershipExpiryDate' | 'membershipSavings' | 'membershipOrders'>;

/** What the member card says. The retailer's backend tells the end of a year that the shop has not noted yet. */
export function memberCard(membership: Membership, coupons?: MemberCoupons) {
  const { membershipExpiryDate, membershipSavings, membershipOrders } = membership;
  const renewedUntil = coupons?.isRenewed ? coupons.membershipEndDate : undefined;
  const endDate = membershipExpiryDate || renewedUntil;
  return {
    till: endDate && inWords(endDate),
    saved: `₹${Math.round(Number(membershipSavings)) || 0}`,
    used: `Used ${membershipOrders || 0} times`,
    prompt: renewalPrompt(membershipExpiryDate || coupons?.membershipEndDate),
  };
}
