import { logError } from '@plovista/core/log/developerLog';
import { useUser } from '@plovista/core/services/user';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { useEffect, useState } from 'react';
import { getCustomerCoupons, type MemberCoupons } from './getCustomerCoupons';

interface Answer {
  customerId: string;
  coupons: MemberCoupons;
}

const isSuccess = (coupons: MemberCoupons): boolean => Boolean(coupons.success);

/** The coupons of the member who is logged in. */
export const useCustomerCoupons = ({ isMember }: { isMember: boolean }): MemberCoupons | undefined =>
  useCoupons({ isWanted: isMember, counts: isSuccess });

interface CouponOptions {
  isWanted?: boolean;
  /** Which answers take the place of the last one. The function stays the same between draws. */
  counts?: (coupons: MemberCoupons) => boolean;
}

const always = () => true;

/** What the retailer's backend has for whoever is logged in. What it had for somebody else before is forgotten. */
export function useCoupons({
  isWanted = true,
  counts = always,
}: CouponOptions = {}): MemberCoupons | undefined {
  const { user } = useUser();
  const [answer, setAnswer] = useState<Answer>();
  const customerId = numericId(user?.id);
  const email = String(user?.email ?? '');

  useEffect(() => {
    if (!isWanted || !customerId) return;
    let isCurrent = true;
    getCustomerCoupons({ customerId, email })
      .then((coupons) => {
        if (isCurrent && coupons && counts(coupons)) setAnswer({ customerId, coupons });
      })
      .catch((error) => logError('get customer coupons error', error));
    return () => {
      isCurrent = false;
    };
  }, [isWanted, counts, customerId, email]);

  return answer?.customerId === customerId ? answer.coupons : undefined;
}
