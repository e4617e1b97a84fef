import { logError } from '@plovista/core/log/developerLog';
import { isCartLine } from '@plovista/core/state/storedBags';
import { isRecord } from '@plovista/platform/isRecord';
import type { ShopifyCart } from '../../client/documents/types';

/** A cart as the shop answers it, without lines that can't be read: they would hide all others. */
export function soundCart<Cart extends ShopifyCart | null | undefined>(cart: Cart): Cart {
  if (!cart) return cart;
  const answered: unknown = cart.lines?.nodes;
  const nodes = Array.isArray(answered) ? answered.filter((line) => isRecord(line) && isCartLine(line)) : [];
  if (Array.isArray(answered) && nodes.length === answered.length) return cart;
  logError('[Shopify] The cart has lines that can’t be read - ', answered);
  return { ...cart, lines: { ...cart.lines, nodes } };
}
