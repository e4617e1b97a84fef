import { logError } from '@plovista/core/log/developerLog';
import { isRecord } from '@plovista/platform/isRecord';
import type { ShopifyCart } from '../client/documents/types';

const isList = (value: unknown) => Array.isArray(value);

/** What everybody relies on who walks through the lines: screens, figures, the rules of offers. */
function isSound(line: unknown): boolean {
  if (!isRecord(line) || typeof line.quantity !== 'number' || !isRecord(line.merchandise)) return false;
  const { product } = line.merchandise;
  return (
    isRecord(product) &&
    isRecord(product.variants) &&
    isList(product.variants.edges) &&
    isList(line.attributes)
  );
}

/** A cart as the shop answers it, without lines that can't be read: they would hide all others. */
export function soundCart<Cart extends ShopifyCart | null | undefined>(cart: Cart): Cart {
  if (!cart) return cart;
  const answered: unknown = cart.lines?.nodes;
  const nodes = Array.isArray(answered) ? answered.filter(isSound) : [];
  if (Array.isArray(answered) && nodes.length === answered.length) return cart;
  logError('[Shopify] The cart has lines that can’t be read - ', answered);
  return { ...cart, lines: { ...cart.lines, nodes } };
}
