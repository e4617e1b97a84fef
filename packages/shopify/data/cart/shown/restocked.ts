import type { VariantEdge } from '../../catalogue/productRecord';
import type { ShopifyCartLine } from '../../client/documents/types';
import { allSoldOut } from '../../format/failureText';
import { countVariant, hasPieces } from '../hasGoods';
import { getCart } from '../stored/storedCart';
import type { CartLike } from './legacyCart';

export const countInBag = (variantId: string): number => countVariant(getCart(), variantId);

type Stock = Pick<VariantEdge['node'], 'id' | 'availableForSale' | 'quantityAvailable'>;

/** Whether the shop has more of a variant than the bag. What is sewn when it is ordered is for sale without being in stock. */
export function hasMore({ id, availableForSale, quantityAvailable }: Stock): boolean {
  const left = quantityAvailable ?? 0;
  return availableForSale === true && (left <= 0 || countInBag(id) < left);
}

/** Whether a line of the bag had sold out, and can be had again. */
export const isBack = (line: Pick<ShopifyCartLine, 'quantity' | 'merchandise'>): boolean =>
  !hasPieces(line) && hasMore(line.merchandise);

export const backInStock = 'Something in your bag is back in stock. Please add it again';

/** Why a bag without goods can't be paid. */
export const nothingToPay = ({ lines }: Pick<CartLike, 'lines'>): string =>
  lines?.nodes.some(isBack) ? backInStock : allSoldOut;
