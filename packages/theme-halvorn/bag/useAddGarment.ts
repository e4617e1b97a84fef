import type { OnAction } from '@plovista/app/types';
import { getUser } from '@plovista/core/services/user';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useCartActions } from '@plovista/shopify/hooks/cart/useCartActions';
import { findLinesToDrop } from './rules/findLinesToDrop';
import { isSavedItem } from './savedItems';

interface GarmentAdd {
  product: ProductEdge | undefined;
  onAction?: OnAction;
  /** Runs the action that adds, in the way of the view that the product stands on. */
  addToCart(options: { plovistaAction: ActionRecord }): Promise<unknown>;
  /** More of what the action reads. */
  params?: UnknownRecord;
  /** The line that this one takes the place of. It leaves only once the new one is there. */
  replaces?: string;
  /** Garments of the same kind that can't be had in the new size leave the bag. */
  dropsSoldOut?: boolean;
}

/** Whether a change of the bag went well. No result says that nothing was changed. */
export const isDone = (result: unknown): boolean => isRecord(result) && result.status === 'success';

/** Puts a garment into the bag, takes out what it replaces, and takes it off the wish list. Tells whether it is in. */
export function useAddGarment() {
  const pageState = usePageStateApi();
  const { manageCart } = useCartActions();

  return async (add: GarmentAdd): Promise<boolean> => {
    const { product, onAction, addToCart, params, replaces, dropsSoldOut = true } = add;
    const page = pageState.getState();
    const leaving = dropsSoldOut ? findLinesToDrop({ product, variant: page.variant }) : [];
    const result = await addToCart({
      plovistaAction: {
        action: 'HVN_CUSTOM_ADD_TO_CART',
        params: { product, pageState: page, onAction, stateKey: 'sizora', ...params },
      },
    });
    if (!isDone(result)) return false;

    const lineItemsToRemove = [...new Set([...(replaces ? [replaces] : []), ...leaving])];
    if (lineItemsToRemove.length > 0) await manageCart({ lineItemsToRemove });
    if (isSavedItem(product?.node.id)) {
      await onAction?.({ action: 'TOGGLE_WISHLIST', product, user: getUser() });
    }
    return true;
  };
}
