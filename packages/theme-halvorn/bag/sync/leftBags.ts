import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { readStoredBags } from '@plovista/core/state/storedBags';
import { isRecord } from '@plovista/platform/isRecord';
import type { Pieces } from '@plovista/shopify/data/cart/past/cartHistory';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { getBagAtLogin } from './bagAtLogin';

export interface LeftBag {
  customerId: string;
  cart: ShopifyCart;
  atLogin?: Pieces;
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /**
     * Bags that customers had on this phone as they logged out, and that could not be saved with them: the shop had refused to
     * join them with the saved ones, or gave no answer. They come back with their customers.
     */
    leftBags?: LeftBag[] | null;
  }
}

function readAll(): LeftBag[] {
  const stored: unknown = appStorageApi().getState().leftBags;
  if (!Array.isArray(stored)) return [];
  return stored.filter(isRecord).flatMap((bag) => {
    // It becomes the phone's bag as it is, maybe in a later version of the app.
    const { shopifyCart: cart } = readStoredBags({ shopifyCart: bag.cart as LeftBag['cart'] | null });
    return typeof cart?.id === 'string' ? { ...(bag as unknown as LeftBag), cart } : [];
  });
}

const storeAll = (leftBags: LeftBag[]) => appStorageApi().setState({ leftBags });

/** Whose bag is on the phone: that of a customer whose login has run out stays until somebody else comes. */
function findOwner(): string | null | undefined {
  const { formerCustomerId, isBagNew } = appStorageApi().getState();
  return getUser()?.id ?? (isBagNew ? undefined : formerCustomerId);
}

/** Call it before the customer's bag leaves the phone. */
export function leaveBag(): void {
  const cart = getCart();
  const customerId = findOwner();
  if (!customerId || !cart?.id || cart.lines.nodes.length === 0) return;
  // Who they are and where they live does not stay behind. The shop knows it.
  const left = { ...cart, buyerIdentity: {}, delivery: { addresses: [] } };
  const others = readAll().filter((bag) => bag.cart.id !== cart.id);
  storeAll([...others, { customerId, cart: left, atLogin: getBagAtLogin() }]);
}

/** Those of the customer who is there now. */
export const findLeftBags = (): LeftBag[] =>
  readAll().filter(({ customerId }) => customerId === getUser()?.id);

export const forgetLeftBag = ({ cart }: LeftBag): void =>
  storeAll(readAll().filter((bag) => bag.cart.id !== cart.id));

/** Nobody comes back for the bags of an account that was deleted. */
export const forgetLeftBagsOf = (deletedId: string): void =>
  storeAll(readAll().filter(({ customerId }) => customerId !== deletedId));
