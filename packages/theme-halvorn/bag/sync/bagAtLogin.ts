import { type AppStorage, appStorageApi } from '@plovista/core/state/appStorage';
import { countPieces, type Pieces } from '@plovista/shopify/data/cart/past/cartHistory';
import { cartOf } from '@plovista/shopify/data/cart/stored/storedCart';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /**
     * What the phone's bag held as its customer logged in, or emptied it, until it has met the saved one. That may hold the same
     * pieces. All others have come since, and count besides.
     */
    bagAtLogin?: Pieces | null;
  }
}

const note = (bagAtLogin: Pieces | null) => appStorageApi().getState().setkeyValue('bagAtLogin', bagAtLogin);

export const noteBagAtLogin = (state: AppStorage): void =>
  note(countPieces(cartOf(state)?.lines.nodes ?? []));

export const getBagAtLogin = () => appStorageApi().getState().bagAtLogin ?? undefined;

export function forgetBagAtLogin(): void {
  if (getBagAtLogin()) note(null);
}
