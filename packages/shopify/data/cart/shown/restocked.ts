import sumBy from 'lodash/sumBy';
import type { VariantEdge } from '../../catalogue/productRecord';
import type { ShopifyCartLine } from '../../client/documents/types';
import { allSoldOut } from '../../format/failureText';
import { hasPieces } from '../hasGoods';
import { getCart } from '../stored/storedCart';
import type { CartLike } from './legacyCart';

/** A variant stands on several lines when the shopper chose different things for each. */
export const countInBag = (variantId: string): number =>
  sumBy(getCart()?.lines?.nodes, ({ merchandise, quantity }) =>
    merchandise.id === variantId ? quantity : 0,
  );

type Stock = Pick<VariantEdge['node'], 'id' | 'availableForSale' | 'quantityAvailable'>;

/** Whether the shop has more of a variant than the bag. What is sewn when it is ordered is for sale without being in stock. */
export function hasMore({ id, availableForSale, quantityAvailable }: Stock): boolean {
  const left = quantityAvailable ?? 0;
  return availableForSale === true && (left <= 0 || countInBag(id) < left);
}

/** Whether a line of the bag had sold out, and can be had again. */
export const isBack = (line: Pick<ShopifyCartLine, 'quantity' | 'merchandise'>): boolean =>
  !hasPieces(line) && hasMore(line.merchandise);

/** Why a bag without goods can't be paid. */
export const nothingToPay = ({ lines }: Pick<CartLike, 'lines'>): string =>
  lines?.nodes.some(isBack) ? 'Add again what is back in stock' : allSoldOut;
