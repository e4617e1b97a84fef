import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import { within } from '@plovista/platform/within';
import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { readCartAhead } from '../../data/cart/change/changeInTurn';
import {
  findDestination,
  getBagAddress,
  noteBagAddress,
  noteDeletion,
} from '../../data/cart/stored/bagAddress';
import { getCart } from '../../data/cart/stored/storedCart';
import { somethingWentWrong } from '../../data/format/failureText';
import { numericId } from '../../data/format/shopifyId';
import { clearDestination } from './clearDestination';
import { followDefault } from './followDefault';
import { isSameAddress, readSavedAddresses } from './savedAddresses';
import { sendBagTo } from './sendBagTo';

/** Milliseconds that a change of an address waits for the bag, whose own changes may hang. */
const patience = 3000;

async function findInBook(
  addressId: unknown,
  book = readSavedAddresses(),
): Promise<MailingAddress | undefined> {
  const id = numericId(addressId);
  return (await book).find((saved) => numericId(saved.id) === id);
}

/** Fails when nobody knows where the bag goes. */
async function goesTo(addressId: unknown): Promise<boolean> {
  // Another phone may have chosen it since this one has read the bag.
  if (isLoggedIn()) await within(patience, readCartAhead(0));
  const destination = findDestination()?.address;
  if (!destination?.address1 || !isLoggedIn()) return false;
  const known = getBagAddress();
  if (known) return known.id === numericId(addressId);
  const saved = await findInBook(addressId);
  if (!saved || !isSameAddress(saved, destination)) return false;
  noteBagAddress(saved);
  return true;
}

/** Gives what keeps the bag from going there, which is the shop's own word when that refuses it. */
async function sendTo(saved: MailingAddress | undefined): Promise<string | undefined> {
  const cartId = getCart()?.id;
  if (!cartId || !saved) return somethingWentWrong;
  const { cart, userErrors } = await sendBagTo({ ...saved, countryCode: saved.countryCodeV2 }, cartId);
  if (userErrors.length > 0) logError('The bag still goes to the address as it was', userErrors);
  const refusal = userErrors.map(({ message }) => message).join(', ');
  return refusal || (cart ? undefined : somethingWentWrong);
}

/**
 * The bag has a copy of the address that it goes to. Call this before an address of the customer's book changes, and
 * its result afterwards: a bag that went there goes to the changed address. That tells whether the bag is right now. Fails
 * when nobody knows where the bag goes, for then it could not follow.
 */
export async function watchDelivery(addressId: unknown): Promise<() => Promise<boolean>> {
  const isConcerned = await goesTo(addressId);
  return async () => {
    if (!isConcerned || !getCart()?.id) return true;
    try {
      return !(await sendTo(await findInBook(addressId)));
    } catch (error) {
      logError('The bag could not follow a changed address', error);
      return false;
    }
  };
}

/** The customer may have had the same address twice, and keeps one of them. */
async function findTwin(): Promise<MailingAddress | undefined> {
  const destination = findDestination()?.address;
  const book = await readSavedAddresses().catch(() => []);
  return destination && book.find((saved) => isSameAddress(saved, destination));
}

/**
 * The same for an address that is to be deleted: a bag that went there goes nowhere then. The result tells whether the
 * customer has to choose again. What can't be taken off the bag at once is by the time of the checkout.
 */
export async function watchDeletion(addressId: unknown): Promise<() => Promise<boolean>> {
  const isConcerned = await goesTo(addressId);
  return async () => {
    if (!isConcerned) return false;
    noteDeletion();
    const twin = await findTwin();
    if (twin) noteBagAddress(twin);
    else await clearDestination();
    return !twin;
  };
}

export const lostAddressText =
  'The address that your bag was going to is no longer in your account. Please choose another one.';

/**
 * For a bag that is about to be sold: another phone may have changed its address, or deleted it. Gives what keeps the bag
 * from being sold. The customer's address book may have been asked for already.
 */
export async function settleDelivery(book?: Promise<MailingAddress[]>): Promise<string | undefined> {
  const known = getBagAddress();
  if (!known || !(known.isDeleted || isLoggedIn())) return undefined;
  let reason = lostAddressText;
  try {
    const saved = known.isDeleted ? undefined : await findInBook(known.id, book);
    if (saved) {
      const fault = isSameAddress(saved, known.as) ? undefined : await sendTo(saved);
      if (!fault || fault === somethingWentWrong) return fault;
      // It would refuse the address each time, and the bag never be sold.
      reason = fault;
    } else {
      noteDeletion();
      // The next bag would go there, too.
      void followDefault();
    }
  } catch (error) {
    logError('Nobody knows whether the customer still has the address of the bag', error);
    return undefined;
  }
  return (await clearDestination()) ? reason : somethingWentWrong;
}
