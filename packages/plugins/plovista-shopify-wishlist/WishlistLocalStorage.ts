/*
 * Keeps named lists of product ids in one record of the phone's storage, next to a note of whose
 * they are. Edits and changes of owner both go through changeLists, which reads, edits and writes
 * within one call of the store and gives undefined when that fails. Plain reads go past it and
 * reject on failure. getAllProducts turns the saved ids of one list into products by asking the
 * shop.
 */
import { logError } from '@plovista/core/log/developerLog';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { OwnedList } from '@plovista/shopify/data/wishlist/followOwner';
import {
  handOverItems,
  type ItemRules,
  leaveItems,
  type OwnedItems,
} from '@plovista/shopify/data/wishlist/ownedItems';
import mapValues from 'lodash/mapValues';
import union from 'lodash/union';

/** Lists of product ids, by name. */
export type Wishlists = Record<string, { products: string[] }>;

const storageKey = 'wishlist-v2';
/** Stands among the lists, which no page calls so, and says whose they are: both change at once. */
const ownersKey = ' owners';

type StoredLists = Record<string, Wishlists[string] & Omit<OwnedItems<Wishlists>, 'items'>>;

/**
 * Parts the owners' entry from the lists. Null, when nothing is stored, gives no owner and no
 * lists.
 */
function readStored(stored: StoredLists | null): OwnedItems<Wishlists> {
  const { [ownersKey]: owners, ...items } = stored ?? {};
  return { owner: owners?.owner, left: owners?.left, items };
}

/** Gives the lists as they are then. */
async function changeLists(
  change: (owned: OwnedItems<Wishlists>) => OwnedItems<Wishlists>,
): Promise<Wishlists | undefined> {
  try {
    const stored = await simpleLocalStore.change<StoredLists>(storageKey, (before) => {
      const { items, ...owners } = change(readStored(before));
      // The owners' entry comes last, so no list of that name can replace it. Its empty products
      // only make it fit the type of a list.
      return { ...items, [ownersKey]: { products: [], ...owners } };
    });
    return readStored(stored).items;
  } catch (error) {
    logError('wishlist something went wrong', error);
    return undefined;
  }
}

interface ItemParams {
  id: string;
  key?: string;
}

/**
 * Edits one list and carries the others and the owners over unchanged. A list that is missing
 * starts empty, so the first save under "gifts" creates it.
 */
const change = ({ key = 'default' }: ItemParams, edit: (products: string[]) => string[]) =>
  changeLists(({ items, ...owners }) => ({
    ...owners,
    items: { ...items, [key]: { products: edit(items[key]?.products ?? []) } },
  }));

const rules: ItemRules<Wishlists> = {
  none: {},
  // Only the names of the spread matter here, the products are joined below. Left { default: b,
  // gifts: c } and saved { default: d } give { default: b, d; gifts: c }.
  join: (left, saved) =>
    mapValues({ ...left, ...saved }, (_, name) => ({
      products: union(left[name]?.products, saved[name]?.products),
    })),
};

export const wishlistsOwnership: OwnedList = {
  handTo: (customerId) => void changeLists((owned) => handOverItems(owned, customerId, rules)),
  leave: (isAccountDeleted) => void changeLists((owned) => leaveItems(owned, rules, isAccountDeleted)),
};

/** Wish lists that stay on the phone. */
export class WishlistLocalStorage {
  async getAllItemsIds(): Promise<Wishlists> {
    return readStored(await simpleLocalStore.get<StoredLists>(storageKey)).items;
  }

  saveItem(item: ItemParams): Promise<Wishlists | undefined> {
    // A Set keeps the first place of an id, so saving "a" again leaves [a, b] as it was.
    return change(item, (products) => [...new Set([...products, item.id])]);
  }

  async removeItem(item: ItemParams): Promise<Wishlists | undefined> {
    const lists = await this.getAllItemsIds();
    // With nothing to remove, no write happens and an unknown key makes no empty list. The lists
    // still go back, as undefined would mean failure.
    if (!lists[item.key ?? 'default']?.products.length) return lists;
    return change(item, (products) => products.filter((id) => id !== item.id));
  }

  async removeAllItems(): Promise<true | undefined> {
    const lists = await changeLists((owned) => ({ ...owned, items: {} }));
    // Even {} is truthy, so this is true after each successful write and undefined after a failed
    // one.
    return lists && true;
  }

  /** Nothing for an empty list. The shop's failure is told, or the list would pass for an empty one. */
  async getAllProducts({ key = 'default' }: { key?: string } = {}) {
    const ids = (await this.getAllItemsIds())[key]?.products.filter(Boolean) ?? [];
    if (ids.length === 0) return undefined;
    try {
      const answer = await askShop('products', { ids });
      // The result is dropped: this call is here to throw when the answer carries errors. The
      // caller gets the whole answer, because the grid's mapping starts at its outer "data".
      payloadOf(answer);
      return answer;
    } catch (error) {
      logError(' ASW something went wrong in datasource -- ', error);
      throw error;
    }
  }
}
