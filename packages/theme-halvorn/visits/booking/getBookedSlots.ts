import { expectAnswer } from '@plovista/platform/answers';
import { http } from '@plovista/platform/http';
import { retailerId } from '../../retailer/askSizing';
import { retailerEnvironment } from '../../retailer/environment';

interface SlotsRequest {
  pincode: string;
  /** The first and the last day, as "YYYY-MM-DD". */
  from: string;
  to: string;
  /** Whether the customer has ordered before. */
  isSizingAvailable: boolean;
  /** The customer's id at the shop. */
  customerId: string;
}

/** When stylists come to a pincode, and which of these hours are taken. Fails if the retailer does not answer. */
export function getBookedSlots({ isSizingAvailable, customerId, ...request }: SlotsRequest) {
  const { url, requestToken } = retailerEnvironment();
  const query = new URLSearchParams({
    ...request,
    isSizingAvailable: String(isSizingAvailable),
    customerId: retailerId(customerId),
  });
  const headers = { requesttoken: requestToken };
  return http.get(`${url}/home-visit/booked-slots?${query}`, { headers }).then(expectAnswer);
}
