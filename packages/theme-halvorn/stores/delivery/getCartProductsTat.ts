import { readOnce } from '@plovista/core/services/sharedReads';
import { expectAnswer } from '@plovista/platform/answers';
import { http } from '@plovista/platform/http';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { retailerEnvironment } from '../../retailer/environment';
import type { TatRequestItem } from './tatRequest';

/** When one garment arrives. */
export interface TatDetail {
  shopifyProductId: string | number;
  /** From today; 0 when the retailer does not know. */
  customerDeliveryDays?: number | string;
  /** The day on which it leaves. */
  customerShipByDays?: string;
}

interface TatAnswer {
  success?: boolean;
  tatDetails?: TatDetail[];
}

const accept = 'application/json, text/plain, */*';

/** In how many days garments reach a postal code. */
export function getCartProductsTat(garments: TatRequestItem[], pincode: string) {
  const { url, requestToken } = retailerEnvironment();
  const address = `${url}/order-module/getTat?customerPincode=${encodeURIComponent(pincode)}`;
  const headers = { requesttoken: requestToken, 'content-type': 'application/json', accept };
  const options = { headers, isRead: true };
  return readOnce({
    key: address + JSON.stringify(garments),
    read: () => http.post<TatAnswer>(address, garments, options).then(expectAnswer),
    isGood: ({ data }) => data?.success === true,
  });
}

/** The same for one product. */
export function getProductTat(productId: unknown, pincode: string) {
  const { url, requestToken } = retailerEnvironment();
  const product = `shopifyProductId=${encodeURIComponent(numericId(productId))}`;
  return http.get<TatAnswer>(
    `${url}/order-module/getTat?${product}&customerPincode=${encodeURIComponent(pincode)}`,
    { headers: { requesttoken: requestToken } },
  );
}

/** The line of an answer that speaks of a product. */
export const findTat = (details: TatDetail[] | undefined, productId: string): TatDetail | undefined =>
  (Array.isArray(details) ? details : []).find((detail) => String(detail?.shopifyProductId) === productId);
