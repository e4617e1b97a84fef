import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { convertCartShippingAddressToLegacy } from '../../data/cart/shown/legacyCart';
import { getCart } from '../../data/cart/stored/storedCart';
import { isSameAddress, readSavedAddresses } from './savedAddresses';
import { sendBagTo } from './sendBagTo';

const findInBook = async (addressId: unknown): Promise<MailingAddress | undefined> =>
  (await readSavedAddresses()).find(({ id }) => id === addressId);

/** The address of the book that the bag was last seen to go to, as it was then. */
let followed: { id: unknown; as: MailingAddress } | undefined;

async function goesTo(addressId: unknown): Promise<boolean> {
  const destination = convertCartShippingAddressToLegacy(getCart()?.delivery);
  if (!destination?.address1 || !isLoggedIn()) return false;
  // The book may have a change already of which the bag has not heard.
  if (followed && followed.id === addressId && isSameAddress(followed.as, destination)) return true;
  const saved = await findInBook(addressId);
  if (!saved || !isSameAddress(saved, destination)) return false;
  followed = { id: addressId, as: saved };
  return true;
}

async function sendTo(addressId: unknown): Promise<boolean> {
  const cartId = getCart()?.id;
  if (!cartId) return true;
  const saved = await findInBook(addressId);
  if (!saved) return false;
  const { cart, userErrors } = await sendBagTo({ ...saved, countryCode: saved.countryCodeV2 }, cartId);
  if (userErrors.length > 0) logError('The bag still goes to the address as it was', userErrors);
  return Boolean(cart) && userErrors.length === 0;
}

/**
 * The bag has a copy of the address that it goes to. Call this before an address of the customer's book changes, and
 * its result afterwards: a bag that went there goes to the changed address. That tells whether the bag is right now. Fails
 * when nobody knows where the bag goes, for then it could not follow.
 */
export async function watchDelivery(addressId: unknown): Promise<() => Promise<boolean>> {
  const isConcerned = await goesTo(addressId);
  return async () => {
    if (!isConcerned) return true;
    try {
      return await sendTo(addressId);
    } catch (error) {
      logError('The bag could not follow a changed address', error);
      return false;
    }
  };
}
