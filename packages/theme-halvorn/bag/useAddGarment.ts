import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { type PageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { changeBag, readResult } from '@plovista/shopify/actions/cart/changeBag';
import { asWhole } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { findLinesToDrop } from './rules/findLinesToDrop';
import { takeOffWishList } from './savedItems';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Whether a garment is on its way from this page into the bag. */
    cartLoading?: boolean;
  }
}

interface GarmentAdd {
  product: ProductEdge | undefined;
  onAction?: OnAction;
  /** More of what the action reads. */
  params?: UnknownRecord;
  /** The line that becomes this garment. One that has left the bag meanwhile is added anew. */
  changedLine?: string;
}

/** Whether a change of the bag went well. No result says that nothing was changed. */
export const isDone = (result: unknown): boolean => readResult(result).status === 'success';

/** Says on a page that a garment is on its way, from the tap on: what has to be asked first takes a while, too. */
export async function whileAdding<Result>(
  page: ReturnType<typeof usePageStateApi>,
  add: () => Promise<Result>,
): Promise<Result> {
  const { setPageStateVar } = page.getState();
  setPageStateVar('cartLoading', true);
  try {
    return await add();
  } finally {
    setPageStateVar('cartLoading', false);
  }
}

export const isAdding = ({ cartLoading }: PageState): boolean => cartLoading === true;

export const isInBag = (lineId: string): boolean =>
  getCart()?.lines.nodes.some(({ id }) => id === lineId) ?? false;

/** Takes out those lines that the bag still has, also on its own page where that is open. */
async function takeOut(ids: string[], onAction?: OnAction): Promise<void> {
  const lineItemsToRemove = ids.filter(isInBag);
  if (lineItemsToRemove.length === 0) return;
  const params = { lineItemsToRemove, updateCartPageStateRequired: true };
  try {
    await onAction?.({ action: 'MANAGE_CART', params });
  } catch (error) {
    // The bag's own page sees to those that stay.
    logError('Lines could not be taken out of the bag', error);
  }
}

/**
 * Puts a garment into the bag, where garments of its kind leave that can't be had in the new size, or changes the line that
 * it has there. It is taken off the wish list, too. Tells whether the garment is in the bag as it was chosen.
 */
export function useAddGarment() {
  const pageState = usePageStateApi();

  const put = async ({ product, onAction, params, changedLine }: GarmentAdd): Promise<boolean> => {
    const page = pageState.getState();
    const garment = { product, pageState: page, onAction, stateKey: 'sizora', ...params };
    if (changedLine && isInBag(changedLine)) {
      const change = { action: 'HVN_CUSTOM_UPDATE_CART', params: { ...garment, lineItemId: changedLine } };
      return isDone(await changeBag(change, { onAction }));
    }
    const soldOut = findLinesToDrop({ product, variant: page.variant });
    const result = await changeBag({ action: 'HVN_CUSTOM_ADD_TO_CART', params: garment }, { onAction });
    if (isDone(result)) await takeOut(soldOut, onAction);
    return isDone(result);
  };

  return (add: GarmentAdd): Promise<boolean> =>
    whileAdding(pageState, async () => {
      // A checkout that is opened meanwhile would sell what is about to leave.
      const isThere = await asWhole(put(add));
      if (isThere) await takeOffWishList(add.product, add.onAction);
      return isThere;
    });
}
