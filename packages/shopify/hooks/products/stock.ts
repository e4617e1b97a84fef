import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord } from '@plovista/core/types';
import { bagMessage } from '../../actions/cart/changeBag';
import { countInBag } from '../../data/cart/shown/restocked';
import type { VariantEdge } from '../../data/catalogue/productRecord';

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
