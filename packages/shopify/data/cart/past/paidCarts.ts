import { appStorageApi } from '@plovista/core/state/appStorage';
import { isRecord } from '@plovista/platform/isRecord';
import { type PastCart, soundPasts } from './cartHistory';

interface PaidCart {
  id: string;
  /** What the next carts tell of it. */
  history: PastCart[];
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /**
     * Carts that were paid on this phone, the latest first. The shop may keep them for a while, and the customer's orders
     * tell of them only later.
     */
    paidCarts?: PaidCart[] | null;
  }
}

/** By the time that a cart leaves the list, its order shows. */
const mostCarts = 5;

export function getPaidCarts(): PaidCart[] {
  const stored: unknown = appStorageApi().getState().paidCarts;
  const carts = Array.isArray(stored) ? stored.filter(isRecord) : [];
  return carts.flatMap(({ id, history }) =>
    typeof id === 'string' ? [{ id, history: soundPasts(history) }] : [],
  );
}

/** Nothing for a cart of which this phone does not know that it was paid. */
export const historyOfPaid = (cartId: string | null | undefined): PastCart[] | undefined =>
  getPaidCarts().find(({ id }) => id === cartId)?.history;

export function notePaid(cart: PaidCart): void {
  const others = getPaidCarts().filter(({ id }) => id !== cart.id);
  appStorageApi().setState({ paidCarts: [cart, ...others].slice(0, mostCarts) });
}
