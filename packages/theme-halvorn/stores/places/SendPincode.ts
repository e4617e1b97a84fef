/*
 * Posts a pincode record to the retailer's backend with the shopper's headers. A failed request is
 * logged and goes no further.
 */
import { logError } from '@plovista/core/log/developerLog';
import type { UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import { retailerEnvironment } from '../../retailer/environment';
import { shopperHeaders } from '../../retailer/headers';

/** Tells the retailer where garments are wanted. Nobody waits for it. */
export async function SendPincode(record: UnknownRecord): Promise<void> {
  // Read anew on each call, so a change of project counts from the next record on.
  const environment = retailerEnvironment();
  try {
    await http.post(`${environment.url}/pincode/save`, record, { headers: shopperHeaders(environment) });
  } catch (error) {
    logError('ERROR in save pin code: ', error);
  }
}
