import { logError } from '@plovista/core/log/developerLog';
import { useUser } from '@plovista/core/services/user';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { useEffect, useState } from 'react';
import { getCustomerCoupons, type MemberCoupons } from './getCustomerCoupons';

interface Answer {
  customerId: string;
  coupons: MemberCoupons;
}

/** The coupons of the member who is logged in. Those of somebody else who was logged in before are forgotten. */
export function useCustomerCoupons({ isMember }: { isMember: boolean }): MemberCoupons | undefined {
  const { user } = useUser();
  const [answer, setAnswer] = useState<Answer>();
  const customerId = user?.id ? String(shopifyIdHelper(user.id, true)) : '';
  const email = String(user?.email ?? '');

  useEffect(() => {
    if (!isMember || !customerId) return;
    let isCurrent = true;
    getCustomerCoupons({ customerId, email })
      .then((coupons) => {
        if (isCurrent && coupons?.success === true) setAnswer({ customerId, coupons });
      })
      .catch((error) => logError('get customer coupons error', error));
    return () => {
      isCurrent = false;
    };
  }, [isMember, customerId, email]);

  return answer?.customerId === customerId ? answer.coupons : undefined;
}
