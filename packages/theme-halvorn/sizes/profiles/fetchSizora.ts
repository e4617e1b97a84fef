import { askSizing, type RetailerCustomer } from '../../retailer/askSizing';
import { expectProfiles } from './keepProfiles';

/** Asks for the fit profiles of the signed-in customer. */
export const askProfiles = () =>
  askSizing('/sizing/v4/customerFitProfileShopify', ({ customerIdentifier, email }: RetailerCustomer) => ({
    customerIdentifier,
    email,
    shopifyId: customerIdentifier,
  }));

/** Loads the customer's fit profiles anew. Without an answer, which it tells, those that are known stay. */
export async function fetchSizora(): Promise<boolean> {
  const keep = expectProfiles();
  const response = await askProfiles();
  if (response) keep(response);
  return Boolean(response);
}
