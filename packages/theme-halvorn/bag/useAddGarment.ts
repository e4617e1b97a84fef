import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { type PageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { bagMessage, changeBag, readResult } from '@plovista/shopify/actions/cart/changeBag';
import { asWhole } from '@plovista/shopify/data/cart/cartQueue';
import { getCart } from '@plovista/shopify/data/cart/storedCart';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { useRef } from 'react';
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
  /** The line that this one takes the place of. It leaves only once the new one is there. */
  replaces?: string;
}

/** Whether a change of the bag went well. No result says that nothing was changed. */
export const isDone = (result: unknown): boolean => readResult(result).status === 'success';

export const isAdding = ({ cartLoading }: PageState): boolean => cartLoading === true;

const bagLines = () => getCart()?.lines.nodes ?? [];
const lineIds = (): string[] => bagLines().map(({ id }) => id);

/** Takes out those lines that the bag still has, also on its own page where that is open. Tells whether they are gone. */
async function takeOut(ids: string[], onAction?: OnAction): Promise<boolean> {
  const lineItemsToRemove = lineIds().filter((id) => ids.includes(id));
  if (lineItemsToRemove.length === 0) return true;
  const params = { lineItemsToRemove, updateCartPageStateRequired: true };
  try {
    return isDone(await onAction?.({ action: 'MANAGE_CART', params }));
  } catch (error) {
    logError('Lines could not be taken out of the bag', error);
    return false;
  }
}

/**
 * Puts a garment into the bag. What it replaces leaves, and so do garments of its kind that can't be had in the new size.
 * It is taken off the wish list, too. Tells whether the garment is there, in the place of what it replaces.
 */
export function useAddGarment() {
  const pageState = usePageStateApi();
  // What came into the bag beside the line that it was to replace. The next try begins with taking it out again.
  const surplus = useRef<string[]>([]);

  const put = async (add: GarmentAdd): Promise<boolean> => {
    const { product, onAction, params, replaces } = add;
    const tellFailure = async () => {
      await onAction?.(bagMessage(somethingWentWrong));
      return false;
    };
    if (!(await takeOut(surplus.current, onAction))) return tellFailure();
    surplus.current = [];

    const page = pageState.getState();
    const soldOut = findLinesToDrop({ product, variant: page.variant });
    const before = lineIds();
    // Other garments may come into the bag meanwhile.
    const added = () =>
      bagLines()
        .filter(({ merchandise }) => merchandise.product.id === product?.node.id)
        .flatMap(({ id }) => (before.includes(id) ? [] : id));
    const quantity = bagLines().find(({ id }) => id === replaces)?.quantity;
    const garment = { product, pageState: page, onAction, stateKey: 'sizora', quantity, ...params };
    const result = await changeBag({ action: 'HVN_CUSTOM_ADD_TO_CART', params: garment }, { onAction });
    if (!isDone(result)) {
      // Of several pieces, the shop adds those that it has.
      if (replaces && !(await takeOut(added(), onAction))) surplus.current = added();
      return false;
    }

    const areOut = await takeOut([...(replaces ? [replaces] : []), ...soldOut], onAction);
    // The bag's own page sees to what is sold out, but a replaced line would be paid for.
    if (replaces && !areOut) {
      surplus.current = added();
      return tellFailure();
    }
    return true;
  };

  return async (add: GarmentAdd): Promise<boolean> => {
    const { setPageStateVar } = pageState.getState();
    setPageStateVar('cartLoading', true);
    try {
      // A checkout that is opened meanwhile would sell the replaced line, too.
      const isThere = await asWhole(put(add));
      if (isThere) await takeOffWishList(add.product, add.onAction);
      return isThere;
    } finally {
      setPageStateVar('cartLoading', false);
    }
  };
}
