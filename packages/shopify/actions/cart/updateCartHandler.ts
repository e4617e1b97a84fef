import { analytics } from '@plovista/core/analytics/analytics';
import type { ActionDeps } from '@plovista/core/types';
import cloneDeep from 'lodash/cloneDeep';
import { asWhole } from '../../data/cart/change/cartQueue';
import { toAttributes } from '../../data/cart/change/changeRecord';
import { watchWish } from '../../data/cart/change/watchWish';
import { getCart, shopifyCartToLegacyCart, updateCartPageState } from '../../data/cart/stored/storedCart';
import { attributeChanges, changeAttributes, platformAttributes } from './cartAttributes';
import type { CartChangeRequest } from './cartChangeRequest';
import { keepBag } from './keepBag';
import { runCartFunctions } from './runCartFunctions';
import { reportChange, sendChange, type UpdateResult } from './sendChange';

interface Way {
  /** Asks no function before the change. */
  skipFunctions?: boolean;
  /** Leaves the bag's attributes as they are, and asks no function afterwards. */
  isBatch?: boolean;
}

async function makeChange(
  request: CartChangeRequest,
  deps: Partial<ActionDeps>,
  { skipFunctions, isBatch }: Way,
): Promise<UpdateResult> {
  const isWanted = watchWish();
  const stored = getCart();
  const changes = [...(request.cartCustomAttributes ?? []), ...platformAttributes()];
  const attributes = changeAttributes(toAttributes(stored?.attributes), changes);
  const own = { cartCustomAttributes: [...attributes], currentCart: shopifyCartToLegacyCart(stored) };
  // Cart functions change lists in place.
  const proposed: CartChangeRequest = { ...cloneDeep(request), ...(!isBatch && own) };
  const working = skipFunctions
    ? proposed
    : await runCartFunctions('manage-cart-before-update', proposed, deps);
  const wanted = [...changes, ...attributeChanges(attributes, working.cartCustomAttributes)];
  const sent = { ...working, cartCustomAttributes: isBatch ? undefined : wanted };

  const { before, result } = await sendChange(request, sent, isWanted);
  if (!result) return false;
  const { cart, errors } = result;
  reportChange(result, before, isBatch ? undefined : { cart: shopifyCartToLegacyCart(cart) });
  if (!cart?.id) return result;
  const later = await keepBag({ cart, isWanted, deps: isBatch ? undefined : deps, cause: request });
  if (!isBatch) await runCartFunctions('cart-after-response', working, deps);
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
  skipFunctions = false,
): Promise<UpdateResult> =>
  asWhole(makeChange({ ...request, cartNoteToUpdate: undefined }, deps, { skipFunctions }));

/** The same for several changes at once, and for the note. */
export async function manageCartHandler(
  request: CartChangeRequest,
  deps: Partial<ActionDeps> = {},
  skipFunctions = false,
  { updateCartPageStateRequired = false } = {},
): Promise<UpdateResult> {
  const result = await asWhole(makeChange(request, deps, { skipFunctions, isBatch: true }));
  if (result && !result.errors) analytics.track('update_cart_multiple', {}, { ...request });
  if (result && updateCartPageStateRequired) updateCartPageState(result.cart);
  return result;
}
