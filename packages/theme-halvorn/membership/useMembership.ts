import { readDate } from '@plovista/core/services/readDate';
import { useUser } from '@plovista/core/services/user';
import { useCurrentUser } from '@plovista/shopify/hooks/account/useCurrentUser';
import dayjs from 'dayjs';
import { isMembershipExcluded, programmeTags } from '../bag/rules/offers';
import { userRequestMetafields } from '../queries/metafields';

/** Calendar days from today to a date, negative when that is past; no number when it can't be read. */
export const daysUntil = (date: string): number =>
  dayjs(readDate(date) ?? Number.NaN)
    .startOf('day')
    .diff(dayjs().startOf('day'), 'day');

/** Whether the customer is a member, since when and until when, and what it has brought them. */
export function useMembership() {
  const { isLoggedin } = useUser();
  const { data, isFetching, refetch } = useCurrentUser({ metafields: userRequestMetafields });
  const customer = data?.customer ?? undefined;
  const metafields = customer?.metafields;
  const read = (key: string) => metafields?.find((field) => field?.key === key)?.value;
  const membershipExpiryDate = read('membership_end_date');
  const isMembership = programmeTags(metafields).includes('membership');
  const isUnknown = isLoggedin && !data;
  const isExcluded = isMembershipExcluded(metafields);
  const endsInDays = membershipExpiryDate ? daysUntil(membershipExpiryDate) : 0;
  return {
    data: customer,
    metafields,
    /** The shop has not told who the customer is, be it that the answer is late or that none came. */
    isUnknown,
    hasFailed: isUnknown && !isFetching,
    /** Asks the shop anew. */
    refetch,
    isMembership,
    /** The customer can't buy a membership. */
    isExcluded,
    /** Only who surely is no member, and can be one, is invited to join. */
    isInvited: !isUnknown && !isMembership && !isExcluded,
    isRenewable: isMembership && endsInDays <= 30,
    membershipExpiryDate,
    membershipStartDate: read('membership_start_date'),
    membershipSavings: read('membership_savings'),
    membershipOrders: read('membership_orders'),
    endsInDays,
  };
}

export type MembershipState = ReturnType<typeof useMembership>;
