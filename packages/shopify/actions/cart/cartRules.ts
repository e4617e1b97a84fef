import { logError } from '@plovista/core/log/developerLog';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { toAttributes } from '../../data/cart/cartChange';
import { getCart, shopifyCartToLegacyCart } from '../../data/cart/storedCart';
import type { ShopifyCartLine } from '../../data/client/documents/types';
import type { CartChangeRequest, CartRule } from './cartChangeRequest';

/** The change with one more rule, which is asked after those that it has. */
export const addRule = (change: CartChangeRequest, rule: CartRule): CartChangeRequest => ({
  ...change,
  rules: [...(change.rules ?? []), rule],
});

/** With one that is asked before all others: limits and offers judge a change with what it does to further lines. */
export const addFirstRule = (change: CartChangeRequest, rule: CartRule): CartChangeRequest => ({
  ...change,
  rules: [rule, ...(change.rules ?? [])],
});

/** Has an update of a line build on the attributes that the line has by then, in place of replacing them unseen. */
export const editAttributes =
  (id: string, edit: (own: AttributeInput[]) => AttributeInput[]): CartRule =>
  (change, lines) => {
    const own = lines.find((line) => line.id === id);
    if (!own) return change;
    const customAttributes = edit(toAttributes(own.attributes));
    return {
      ...change,
      lineItemsToUpdate: change.lineItemsToUpdate?.map((update) =>
        update.id === id ? { ...update, customAttributes } : update,
      ),
    };
  };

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
