import { expectAnswer } from '@plovista/platform/answers';
import { http } from '@plovista/platform/http';
import { retailerEnvironment } from '../retailer/environment';
import { couponHeaders } from '../retailer/headers';

/** What the retailer's backend knows of a member's year. */
export interface MemberCoupons {
  success?: boolean;
  isRenewed?: boolean;
  membershipStartDate?: string;
  membershipEndDate?: string;
  couponStartDate?: string;
  codes?: string[];
}

interface Member {
  /** The number of the customer's id. */
  customerId: string;
  email: string;
}

/** A member's coupon codes, and when the membership ends; nothing when the backend has no answer. */
export async function getCustomerCoupons({ customerId, email }: Member): Promise<MemberCoupons | undefined> {
  const environment = retailerEnvironment();
  const member = `customerId=${encodeURIComponent(customerId)}&email=${encodeURIComponent(email)}`;
  const answer = await http.get<MemberCoupons | ''>(
    `${environment.url}/membership/getCustomerCoupons?${member}`,
    { headers: couponHeaders(environment) },
  );
  if (!answer.data) return undefined;
  const data = expectAnswer(answer).data as MemberCoupons;
  const codes = Array.isArray(data.codes) ? data.codes.filter((code) => typeof code === 'string') : undefined;
  return { ...data, codes };
}
