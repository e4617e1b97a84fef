import { isRecord } from '@plovista/platform/isRecord';
import { convertLineItems } from '@plovista/shopify/data/cart/shown/legacyCart';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';

const isCartLine = (node: object): node is ShopifyCartLine =>
  'merchandise' in node && isRecord(node.merchandise);

/** A line of a bag in the shape of the older checkout, whichever shape the page has it in. */
export function toOlderLine(data: unknown): object | undefined {
  const node = isRecord(data) ? (data.node ?? data) : undefined;
  if (!isRecord(node)) return undefined;
  if (isCartLine(node)) return convertLineItems(node);
  return isRecord(node.variant) ? { node } : undefined;
}
