import { logError } from '@plovista/core/log/developerLog';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

/** Lists of product ids, by name. */
export type Wishlists = Record<string, { products: string[] }>;

const storageKey = 'wishlist-v2';

interface ItemParams {
  id: string;
  key?: string;
}

async function change(
  { key = 'default' }: ItemParams,
  edit: (products: string[]) => string[],
): Promise<Wishlists | undefined> {
  try {
    return await simpleLocalStore.change<Wishlists>(storageKey, (lists) => ({
      ...lists,
      [key]: { products: edit(lists?.[key]?.products ?? []) },
    }));
  } catch (error) {
    logError('wishlist something went wrong', error);
    return undefined;
  }
}

/** Wish lists that stay on the phone. */
export class WishlistLocalStorage {
  async getAllItemsIds(): Promise<Wishlists> {
    return (await simpleLocalStore.get<Wishlists>(storageKey)) ?? {};
  }

  saveItem(item: ItemParams): Promise<Wishlists | undefined> {
    return change(item, (products) => [...new Set([...products, item.id])]);
  }

  async removeItem(item: ItemParams): Promise<Wishlists | undefined> {
    const lists = await this.getAllItemsIds();
    if (!lists[item.key ?? 'default']?.products.length) return lists;
    return change(item, (products) => products.filter((id) => id !== item.id));
  }

  removeAllItems(): Promise<true | undefined> {
    return simpleLocalStore.save(storageKey, {}).then(
      () => true,
      () => undefined,
    );
  }

  /** Nothing for an empty list. The shop's failure is told, or the list would pass for an empty one. */
  async getAllProducts({ key = 'default' }: { key?: string } = {}) {
    const ids = (await this.getAllItemsIds())[key]?.products.filter(Boolean) ?? [];
    if (ids.length === 0) return undefined;
    try {
      const answer = await askShop('products', { ids });
      payloadOf(answer);
      return answer;
    } catch (error) {
      logError(' ASW something went wrong in datasource -- ', error);
      throw error;
    }
  }
}
