import { sameData } from '@plovista/core/dataSources/values';
import { useAppStorage } from '@plovista/core/state/appStorage';
import partition from 'lodash/partition';
import { hasPieces } from '../../data/cart/hasGoods';
import { cartOf } from '../../data/cart/stored/storedCart';
import type { ShopifyCart, ShopifyCartLine } from '../../data/client/documents/types';

interface LineQuery {
  variantId?: string;
  /** Looked for when no variant is named. */
  productId?: string;
}

export function findCartLine(
  cart: ShopifyCart | null | undefined,
  { variantId, productId }: LineQuery,
): ShopifyCartLine | undefined {
  // One that has sold out can stand beside one that has not.
  const lines = partition(cart?.lines?.nodes, hasPieces).flat();
  if (variantId) return lines.find(({ merchandise }) => merchandise.id === variantId);
  return productId ? lines.find(({ merchandise }) => merchandise.product.id === productId) : undefined;
}

/** How many of a variant, or of a product, its first line in the bag holds, and that line. */
export function useProductCartQuantity(query: LineQuery): [quantity: number, line?: ShopifyCartLine] {
  // Each answer of the shop is a new cart. Only who shows a line that has really changed draws again.
  const line = useAppStorage((state) => findCartLine(cartOf(state), query), sameData);
  return [line?.quantity ?? 0, line];
}
