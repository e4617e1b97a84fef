import type { ActionDeps } from '@plovista/core/types';
import cloneDeep from 'lodash/cloneDeep';
import { toAttributes } from '../../data/cart/cartChange';
import { asWhole } from '../../data/cart/cartQueue';
import { getCart, shopifyCartToLegacyCart } from '../../data/cart/storedCart';
import { watchWish } from '../../data/cart/watchWish';
import { attributeChanges, changeAttributes, platformAttributes } from './cartAttributes';
import type { CartChangeRequest } from './cartChangeRequest';
import { keepBag } from './keepBag';
import { runCartFunctions } from './runCartFunctions';
import { reportChange, sendChange, type UpdateResult } from './sendChange';

async function makeChange(
  request: CartChangeRequest,
  deps: Partial<ActionDeps>,
  skipFunctions: boolean,
): Promise<UpdateResult> {
  const isWanted = watchWish();
  const stored = getCart();
  const changes = [...(request.cartCustomAttributes ?? []), ...platformAttributes()];
  const attributes = changeAttributes(toAttributes(stored?.attributes), changes);
  // Cart functions change lists in place.
  const proposed: CartChangeRequest = {
    ...cloneDeep({ ...request, cartCustomAttributes: attributes }),
    currentCart: shopifyCartToLegacyCart(stored),
  };
  const working = skipFunctions
    ? proposed
    : await runCartFunctions('manage-cart-before-update', proposed, deps);
  const cartCustomAttributes = [...changes, ...attributeChanges(attributes, working.cartCustomAttributes)];
  const sent = { ...working, cartCustomAttributes, cartNoteToUpdate: undefined };

  const { before, result } = await sendChange(request, sent, isWanted);
  if (!result) return false;
  const { cart, errors } = result;
  reportChange(result, before, { cart: shopifyCartToLegacyCart(cart) });
  if (!cart?.id) return result;
  const later = await keepBag({ cart, isWanted, deps, cause: request });
  await runCartFunctions('cart-after-response', working, deps);
  return later ? { ...later, errors: errors ?? later.errors } : result;
}

/**
 * Changes the bag: tells the shop which app it comes from, lets cart functions rewrite the change, and makes what
 * they and the bag's rules want afterwards, such as a gift. A change of theirs that fails takes nothing from the shopper's
 * own. Until all of it is made, no checkout opens.
 */
export const updateCartHandler = (
  request: CartChangeRequest,
  deps: Partial<ActionDeps> = {},
  skipBeforeUpdate = false,
): Promise<UpdateResult> => asWhole(makeChange(request, deps, skipBeforeUpdate));
