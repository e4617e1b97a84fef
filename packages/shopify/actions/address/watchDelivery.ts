import { logError } from '@plovista/core/log/developerLog';
import { getUser, isLoggedIn } from '@plovista/core/services/user';
import type { Customer, MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { convertCartShippingAddressToLegacy } from '../../data/cart/legacyCart';
import { getCart } from '../../data/cart/storedCart';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { sendBagTo } from './sendBagTo';

const compared = ['firstName', 'lastName', 'address1', 'address2', 'city', 'zip'] as const;

async function findInBook(id: unknown): Promise<MailingAddress | undefined> {
  const answer = await runShopifyMethod<{ customer?: Customer | null }>('customerAddressList', getUser());
  return answer?.customer?.addresses.edges.find(({ node }) => node.id === id)?.node;
}

async function goesTo(addressId: unknown): Promise<boolean> {
  const destination = convertCartShippingAddressToLegacy(getCart()?.delivery);
  if (!destination?.address1 || !isLoggedIn()) return false;
  const saved = await findInBook(addressId);
  return (
    saved !== undefined && compared.every((field) => (saved[field] || '') === (destination[field] || ''))
  );
}

async function sendTo(addressId: unknown): Promise<void> {
  const cartId = getCart()?.id;
  const saved = await findInBook(addressId);
  if (!cartId || !saved) return;
  const { userErrors } = await sendBagTo({ ...saved, countryCode: saved.countryCodeV2 }, cartId);
  if (userErrors.length > 0) logError('The bag still goes to the address as it was', userErrors);
}

/**
 * The bag has a copy of the address that it goes to. Call this before an address of the customer's book changes, and
 * its result afterwards: a bag that went there goes to the changed address.
 */
export async function watchDelivery(addressId: unknown): Promise<() => Promise<void>> {
  const report = (error: unknown) => logError('The bag could not follow a changed address', error);
  const isConcerned = await goesTo(addressId).catch(report);
  return async () => {
    if (isConcerned) await sendTo(addressId).catch(report);
  };
}
