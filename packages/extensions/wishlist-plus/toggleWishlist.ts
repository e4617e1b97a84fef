/*
 * Turns a tap on a heart into an edit of the ids saved on the phone and a matching request to the
 * wishlist service. The edit comes first and waits for nothing, while the request queues in onList
 * and so runs with the session that is valid by then. The settle function that editList returns
 * travels along with the request and learns whether it went through.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { showFailure } from '@plovista/shopify/actions/showMessage';
import {
  type ProductEdge,
  type ProductRecord,
  readProduct,
} from '@plovista/shopify/data/catalogue/productRecord';
import { numericId, shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { fetchWishlist } from './fetchWishlist';
import { editList, type Settle, savedItems } from './savedItems';
import { onList } from './session';
import { readSession } from './sessionIds';
import { formOf, postToLists } from './wishlistService';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Saves a product, or lets go of one that is saved. */
    TOGGLE_WISHLIST: { product: ProductEdge | undefined; user: unknown };
  }
}

/** What the service keeps of a product. */
function listItem({ id, variants, media }: ProductRecord): string {
  const all = toList(media?.edges);
  // An image wins over a video that stands before it. Without one the first medium is taken, and
  // if that has no url, JSON.stringify leaves du out.
  const picture = all.find(({ node }) => node.mediaContentType === 'IMAGE') ?? all[0];
  return JSON.stringify([
    {
      epi: shopifyIdHelper(variants?.edges[0]?.node.id, true),
      empi: shopifyIdHelper(id, true),
      du: picture?.node.image?.url,
    },
  ]);
}

async function changeItem(change: 'a' | 'd', form: string, settle: Settle): Promise<unknown> {
  try {
    const answer = await postToLists('update-ctx', form);
    settle(true);
    const changed = valueAt(answer, change);
    // The list is read again only if the answer names changed items under the letter that was
    // sent.
    if (Array.isArray(changed) && changed.length > 0) await fetchWishlist();
    return answer;
  } catch (error) {
    if (settle(false)) await showFailure({ handleAction });
    // Returned, not thrown: the promise resolves either way.
    return error;
  }
}

type ChangeItem = (form: string, settle: Settle) => Promise<unknown>;

export const addListItem: ChangeItem = (...change) => changeItem('a', ...change);
export const removeListItem: ChangeItem = (...change) => changeItem('d', ...change);

function toggle(product: ProductRecord): void {
  const id = Number(numericId(product.id));
  const item = listItem(product);
  const without = (ids: number[]) => ids.filter((other) => other !== id);
  // Taken out first, so that no id is there twice: with 7, [7, 3] becomes [3, 7].
  const withLast = (ids: number[]) => [...without(ids), id];
  // Read before editList changes the ids, as it also picks the request below.
  const isSaved = savedItems().includes(id);
  const settle = isSaved
    ? editList(without, (ids) => (ids.includes(id) ? withLast(ids) : ids))
    : editList(withLast);
  void onList(async () => {
    const session = await readSession();
    return isSaved
      ? removeListItem(formOf({ ...session, d: item }), settle)
      : addListItem(formOf({ ...session, a: item }), settle);
  });
}

/** Fills or empties a heart at once. The service hears of it when its turn comes. */
export function TOGGLE_WISHLIST(action: ActionRecord): void {
  try {
    const product = readProduct(action.product)?.node;
    if (!product) throw new Error('The action names no product');
    toggle(product);
  } catch (error) {
    logError('TOGGLE_WISHLIST error:', error);
  }
}
