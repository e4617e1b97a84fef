import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { convertCartShippingAddressToLegacy } from '../../data/cart/shown/legacyCart';
import { getCart } from '../../data/cart/stored/storedCart';
import { isSameAddress, readSavedAddresses } from './savedAddresses';
import { sendBagTo } from './sendBagTo';

const findInBook = async (addressId: unknown): Promise<MailingAddress | undefined> =>
  (await readSavedAddresses()).find(({ id }) => id === addressId);

async function goesTo(addressId: unknown): Promise<boolean> {
  const destination = convertCartShippingAddressToLegacy(getCart()?.delivery);
  if (!destination?.address1 || !isLoggedIn()) return false;
  const saved = await findInBook(addressId);
  return saved !== undefined && isSameAddress(saved, destination);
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
