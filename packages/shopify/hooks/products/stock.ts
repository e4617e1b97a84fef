import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord } from '@plovista/core/types';
import { bagMessage } from '../../actions/cart/changeBag';
import { getCart } from '../../data/cart/stored/storedCart';
import type { VariantEdge } from '../../data/catalogue/productRecord';

/** A variant stands on several lines when the shopper chose different things for each. */
function countInBag(variantId: string): number {
  const lines = getCart()?.lines?.nodes ?? [];
  const own = lines.filter(({ merchandise }) => merchandise.id === variantId);
  return own.reduce((count, { quantity }) => count + quantity, 0);
}

/**
 * Whether the shop has more of a variant than the bag. What is sewn when it is ordered is for sale without being in stock.
 */
export const hasMore = ({
  id,
  availableForSale,
  quantityAvailable,
}: Pick<VariantEdge['node'], 'id' | 'availableForSale' | 'quantityAvailable'>): boolean =>
  availableForSale === true && (!quantityAvailable || countInBag(id) < quantityAvailable);

/** How many of a variant the shop has, when the bag with `added` more of them would hold more than that. */
export function findShortage(variant: VariantEdge | undefined, added: number): number | undefined {
  if (!variant || !getExtensionAsBoolean('shopify', 'enable_variant_level_quantity_check')) return undefined;
  const { id, quantityAvailable } = variant.node;
  if (typeof quantityAvailable !== 'number') return undefined;
  return countInBag(id) + added > quantityAvailable ? quantityAvailable : undefined;
}

export const shortageText = (available: number): string =>
  `Not enough items available. Only ${available} left.`;

export const shortageMessage = (available: number): ActionRecord => bagMessage(shortageText(available));
