import type { UnknownRecord } from '@plovista/core/types';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import { setSizoraResponse } from '../../cache';

let asked = 0;
let kept = 0;

/**
 * Call it when the sizing service is asked for profiles. Its result takes the answer in, unless that of a later request
 * is there already or the customer has left.
 */
export function expectProfiles(): (response: UnknownRecord) => void {
  asked += 1;
  const request = asked;
  const isStillHere = watchShopper();
  return (response) => {
    if (request < kept || !isStillHere()) return;
    kept = request;
    setSizoraResponse(response);
  };
}
