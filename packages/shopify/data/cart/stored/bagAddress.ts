import { appStorageApi } from '@plovista/core/state/appStorage';
import pick from 'lodash/pick';
import type { ShopifyCart } from '../../client/documents/types';
import { numericId } from '../../format/shopifyId';
import { destinationOf } from '../shown/legacyCart';
import { getCart } from './storedCart';

/** What tells an address from others. The shop writes countries, regions and phone numbers in its own way. */
export const compared = ['firstName', 'lastName', 'address1', 'address2', 'city', 'zip'] as const;

export type Compared = Partial<Record<(typeof compared)[number], string | null>>;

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

export const forgetBagAddress = (): void => store(null);
