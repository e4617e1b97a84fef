import { logError } from '@plovista/core/log/developerLog';
import { getCart, shopifyCartToLegacyCart } from '../../data/cart/storedCart';
import type { ShopifyCartLine } from '../../data/client/documents/types';
import type { CartChangeRequest, CartRule } from './cartChangeRequest';

/** The change with one more rule, which is asked after those that it has. */
export const addRule = (change: CartChangeRequest, rule: CartRule): CartChangeRequest => ({
  ...change,
  rules: [...(change.rules ?? []), rule],
});

/** What its rules make of a change. One that fails has no say. */
export function applyRules({ rules = [], ...request }: CartChangeRequest, lines: ShopifyCartLine[]) {
  return rules.reduce<CartChangeRequest>((change, rule) => {
    try {
      return rule(change, lines);
    } catch (error) {
      logError('[Shopify] A rule for the bag failed - ', error);
      return change;
    }
  }, request);
}

/** Whether a request would change anything of the bag as it is now. */
export function asksForMore(request: CartChangeRequest): boolean {
  const currentCart = shopifyCartToLegacyCart();
  const wanted = applyRules({ ...request, currentCart }, getCart()?.lines.nodes ?? []);
  const { lineItemsToAdd, lineItemsToUpdate, lineItemsToRemove, cartCustomAttributes } = wanted;
  return [lineItemsToAdd, lineItemsToUpdate, lineItemsToRemove, cartCustomAttributes].some(
    (list) => list?.length,
  );
}
