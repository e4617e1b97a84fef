import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi } from '@plovista/core/state/appStorage';
import pick from 'lodash/pick';
import { removeCartDeliveryAddresses } from '../../data/cart/change/directMutations';
import { destinationOf } from '../../data/cart/shown/legacyCart';
import { getCart, saveCart, updateCartPageState } from '../../data/cart/stored/storedCart';
import { refreshCart } from '../../data/cart/stored/syncCart';
import { watchStoredCart } from '../../data/cart/stored/watchStoredCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { numericId } from '../../data/format/shopifyId';
import { type Compared, compared } from './savedAddresses';

/** The cart has a copy of the address that it goes to. This tells of which one in the customer's book. */
export interface BagAddress {
  /** The number in the book: the rest of an id there changes with each login. */
  id: string;
  copyId: string;
  /** What the book said when the copy was made. */
  as: Compared;
  /** It is no longer in the book, and the bag may still go there. */
  isDeleted?: boolean;
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    bagAddress?: BagAddress | null;
  }
}

const store = (bagAddress: BagAddress | null) => appStorageApi().setState({ bagAddress });

/** The cart's own entry of the address that it goes to. */
export function findDestination(cart: Pick<ShopifyCart, 'delivery'> | null | undefined = getCart()) {
  return cart?.delivery ? destinationOf(cart.delivery) : undefined;
}

/** Nothing where the bag goes to an address that this phone has not taken from the book. */
export function getBagAddress(): BagAddress | undefined {
  const { bagAddress } = appStorageApi().getState();
  return bagAddress?.copyId && bagAddress.copyId === findDestination()?.id ? bagAddress : undefined;
}

export function noteBagAddress(saved: Compared & { id?: string }, cart = getCart()): void {
  const copyId = findDestination(cart)?.id;
  store(saved.id && copyId ? { id: numericId(saved.id), copyId, as: pick(saved, compared) } : null);
}

export function noteDeletion(): void {
  const address = getBagAddress();
  if (address) store({ ...address, isDeleted: true });
}

async function removeCopies({ id, delivery }: ShopifyCart): Promise<void> {
  const isNews = watchStoredCart(id);
  const copyIds = delivery.addresses.map((copy) => copy.id);
  const { cart, userErrors = [] } = await removeCartDeliveryAddresses(id, copyIds);
  if (userErrors.length > 0) logError('The bag keeps its address', userErrors);
  else if (cart && isNews(cart)) saveCart(cart);
}

/**
 * Has the bag go nowhere until the shopper chooses again. What he had chosen before goes, too: it would take the place of the
 * address. Tells whether that is done.
 */
export async function clearDestination(): Promise<boolean> {
  const before = getCart();
  const copyId = findDestination(before)?.id;
  const isThere = () => getCart()?.delivery.addresses.some(({ id }) => id === copyId) ?? false;
  if (!before || !copyId) return true;
  try {
    await removeCopies(before);
  } catch (error) {
    logError('The shop did not say whether the bag has lost its address', error);
  }
  // Perhaps only the answer got lost.
  if (isThere()) await refreshCart(before).catch((error) => logError('The bag could not be read', error));
  if (isThere()) return false;
  store(null);
  updateCartPageState(getCart());
  return true;
}
