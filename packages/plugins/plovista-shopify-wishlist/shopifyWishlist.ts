/*
 * Registers the phone's wish lists as a data source, and the actions that add to and remove from
 * them. An action runs through that data source, so the phone is written first and the hearts
 * follow only if that worked. followOwner gets the means to hand the lists over when the customer
 * changes.
 */
import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { actions } from '@plovista/core/registries/actions';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import type { ActionHandler, PluginRecord } from '@plovista/core/types';
import { followOwner } from '@plovista/shopify/data/wishlist/followOwner';
import { useWishlistStore, type WishlistState } from '@plovista/shopify/data/wishlist/wishlistStore';
import { wishListPage } from '@plovista/shopify/pages/wishListPage';
import { Wishlist } from './Wishlist';
import { WishlistLocalStorage, wishlistsOwnership } from './WishlistLocalStorage';

const source = 'plovista-shopify-wishlist';

/** The hearts of the shop's pages follow the shop's own list, so that changes too. */
const change =
  (
    methodName: 'saveItem' | 'removeItem',
    fillHeart: (wishlist: WishlistState, id: string) => void,
  ): ActionHandler<'ADD_WISHLIST'> =>
  async ({ params }, { runDataSource: run = runDataSource }) => {
    if (!params?.id) return;
    const { id, key = 'default' } = params;
    // The runner that comes with the action goes before the imported one. The answer is a list of
    // results, of which the first holds the lists.
    const [lists] = await run({ dataSource: { source } }, { methodName, params: { id, key } });
    // Undefined means that the write failed, and the hearts stay as they were. An emptied {} is
    // truthy, so removing the last product still clears its heart.
    if (lists) fillHeart(useWishlistStore.getState(), String(id));
  };

/** Keeps what shoppers save on their phone alone. */
export const shopifyWishlist: PluginRecord = {
  id: source,
  name: 'Plovista-shopify-wishlist',
  activate() {
    // Hearts go under "default" even for a product saved under another key.
    actions.registerActions({
      ADD_WISHLIST: change('saveItem', (wishlist, id) => wishlist.addToWishlistInBatch('default', [id])),
      REMOVE_WISHLIST: change('removeItem', (wishlist, id) => wishlist.removeFromWishlist('default', id)),
    });
    dataStore.registerDataSourceClass('WishlistLocalStorage', WishlistLocalStorage);
    // Leads from the plugin's id to the class by the name registered just above, so both names
    // must stay equal.
    dataSourceConfig.registerDataSource(source, {
      source: 'WishlistLocalStorage',
      config: { key: 'shopify-wishlist' },
    });
    followOwner(wishlistsOwnership);
  },
  blocks: { 'plovista/shopify-wishlist': () => Wishlist },
  pages: { WishList: wishListPage },
};
