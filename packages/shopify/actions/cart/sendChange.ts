import { analytics } from '@plovista/core/analytics/analytics';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import pick from 'lodash/pick';
import { getCartParams } from '../../data/analytics/cartParams';
import type { CartResult } from '../../data/cart/cartAnswers';
import type { LineLists, StoredCartChange } from '../../data/cart/cartChange';
import type { LegacyCart } from '../../data/cart/legacyCart';
import { manageShopifyCartMutation } from '../../data/cart/manageShopifyCart';
import { getCart, getRestoreCart, shopifyCartToLegacyCart } from '../../data/cart/storedCart';
import type { ShopifyCartLine } from '../../data/client/documents/types';
import type { CartChangeRequest } from './cartChangeRequest';
import { applyRules } from './cartRules';
import { type Answer, findRefusals } from './refusals';

/**
 * What became of a change of the bag. `errors` says that it was not made, or not all of it, and why. False stands for
 * a request that asked for nothing.
 */
export type UpdateResult = CartResult | false;

/**
 * Sends what cart functions have made of a request, when its turn comes, and as its rules want it then. `build` gives the
 * bag its attributes, from those that it has by then; `before` is the bag that the change met. `isOwn` tells whether the
 * phone is still that of whoever asked.
 */
export async function sendChange(
  request: CartChangeRequest,
  sent: CartChangeRequest,
  isOwn: () => boolean,
  build = (current: AttributeInput[]) => current,
): Promise<{ before: Answer['before']; result: UpdateResult }> {
  const { lineItemsToAdd, lineItemsToUpdate, lineItemsToRemove, removeDiscountCode, cartNoteToUpdate } = sent;
  let before: Answer['before'];
  let settled = sent;
  const reviewLines = (lists: LineLists, lines: ShopifyCartLine[]) => {
    const currentCart = shopifyCartToLegacyCart(getCart() ?? getRestoreCart() ?? {});
    settled = applyRules({ ...sent, ...lists, currentCart }, lines);
    return pick(settled, 'lineItemsToAdd', 'lineItemsToUpdate', 'lineItemsToRemove');
  };
  const change: StoredCartChange = {
    lineItemsToAdd,
    lineItemsToUpdate,
    lineItemsToRemove,
    reviewLines: sent.rules?.length ? reviewLines : undefined,
    applyDiscountCode: sent.applyDiscountCode || undefined,
    removeDiscountCode,
    cartNoteToUpdate,
    // Asked for last, when the change's turn has come.
    cartCustomAttributes(current) {
      before = getCart();
      return build(current);
    },
  };
  const result = await manageShopifyCartMutation(change, false, isOwn);
  const errors = findRefusals(request, settled, { before, result });
  return { before, result: errors ? { ...result, errors } : (result ?? false) };
}

export function reportChange(
  result: CartResult,
  before: Answer['before'],
  context?: { cart: LegacyCart },
): void {
  const { cart, errors } = result;
  if (cart?.id) analytics.track(before?.id ? 'cart_updated' : 'cart_created', getCartParams(cart), context);
  if (!errors?.length) return;
  const details = { errorLocation: 'rootErrors', errors, cartResponse: result, currentCart: before };
  analytics.track('cart_error', details);
}
