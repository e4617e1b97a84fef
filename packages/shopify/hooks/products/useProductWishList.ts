import type { OnAction } from '@plovista/app/types';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import { messageAction } from '../../actions/showMessage';
import { readProductRecord } from '../../data/catalogue/productRecord';
import { useWishlistStore } from '../../data/wishlist/wishlistStore';

interface WishListProps {
  onAction?: OnAction;
  blockData?: unknown;
  /** Takes the place of the block's data. Both come as a record or as the entry of a list. */
  product?: unknown;
}

/** Whether a product is among the saved ones, and the way to save it or to let go of it. */
export function useProductWishList({ onAction, blockData, product }: WishListProps) {
  const item = product ?? blockData;
  const id = readProductRecord(item)?.id;
  const isSaved = useWishlistStore(({ allItems }) => id !== undefined && allItems.includes(id));
  return {
    isSaved,

    async toggleWishList(): Promise<void> {
      const isForCustomers = getExtensionAsBoolean('shopify', 'enable_wishlist_force_login');
      if (isForCustomers && !isLoggedIn()) {
        await onAction?.(messageAction('Please login to use Wishlist'));
        await onAction?.({ action: 'OPEN_LOGIN_PAGE' });
        return;
      }
      await onAction?.({ action: isSaved ? 'REMOVE_WISHLIST' : 'ADD_WISHLIST', params: { item, id } });
    },

    addProductsToWishlist({ productIds }: { productIds?: string[] }): void {
      if (productIds) useWishlistStore.getState().addToWishlistInBatch('default', productIds);
    },
  };
}
