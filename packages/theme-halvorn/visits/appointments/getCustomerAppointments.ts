import { isLoggedIn } from '@plovista/core/services/user';
import { expectAnswer } from '@plovista/platform/answers';
import { http } from '@plovista/platform/http';
import { loadCustomer, patience } from '../../retailer/askSizing';
import { retailerEnvironment } from '../../retailer/environment';

/** Asks the retailer for the stylist's visits to whoever is logged in. Fails if there is no answer. */
export async function getCustomerAppointments() {
  const customer = await loadCustomer();
  // Nobody has no appointments, which would be a wrong answer for a customer whom the shop could not tell.
  if (!customer && isLoggedIn()) throw new Error('The customer could not be loaded');
  const { url, requestToken } = retailerEnvironment();
  const answer = await http.post(
    `${url}/home-visit/appointment/customerAppointments`,
    { customerIdentifier: customer?.customerIdentifier ?? '' },
    { headers: { metadata: customer?.metadata ?? '', requesttoken: requestToken }, timeout: patience },
  );
  return expectAnswer(answer);
}
