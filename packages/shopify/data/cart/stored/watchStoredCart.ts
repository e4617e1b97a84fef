import type { ShopifyCart } from '../../client/documents/types';
import { getCart } from './storedCart';

/**
 * Call it as a request about a cart leaves. Its result tells whether a cart that was answered is news: the stored cart
 * is still that one, and no newer.
 */
export function watchStoredCart(cartId: string): (answered: ShopifyCart) => boolean {
  const before = getCart();
  return ({ updatedAt }) => {
    const stored = getCart();
    if (stored?.id !== cartId) return false;
    // The shop's clock counts seconds. Within one, what came meanwhile stays, for the queue's answers have the lines.
    return stored === before ? updatedAt >= stored.updatedAt : updatedAt > stored.updatedAt;
  };
}
