/*
 * Takes a request through three steps: cart functions may rewrite it, `sendChange` sends it, and
 * `keepBag` then applies the rules to the bag that came back. The answer joins the last two steps,
 * and is `false` when sending gave no result.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import type { ActionDeps } from '@plovista/core/types';
import cloneDeep from 'lodash/cloneDeep';
import { asWhole } from '../../data/cart/cartQueue';
import { updateCartPageState } from '../../data/cart/storedCart';
import { watchWish } from '../../data/cart/watchWish';
import type { CartChangeRequest } from './cartChangeRequest';
import { keepBag } from './keepBag';
import { runCartFunctions } from './runCartFunctions';
import { reportChange, sendChange, type UpdateResult } from './sendChange';

async function makeChanges(
  request: CartChangeRequest,
  deps: Partial<ActionDeps>,
  skipBeforeUpdate: boolean,
  { updateCartPageStateRequired = false },
): Promise<UpdateResult> {
  const isWanted = watchWish();
  // Cart functions work on a deep copy, so `request` stays as the caller made it for `sendChange`,
  // the analytics and `cause`.
  const working = skipBeforeUpdate
    ? request
    : await runCartFunctions('manage-cart-before-update', cloneDeep(request), deps);
  const sent = { ...working, cartCustomAttributes: undefined };
  const { before, result } = await sendChange(request, sent, isWanted);
  if (!result) return false;
  if (!result.errors) analytics.track('update_cart_multiple', {}, { ...request });
  reportChange(result, before);
  const later = result.cart?.id ? await keepBag({ cart: result.cart, isWanted, cause: request }) : undefined;
  // The later cart replaces the first, but errors of the requested change go before those of the
  // upkeep.
  const last = later ? { ...later, errors: result.errors ?? later.errors } : result;
  if (updateCartPageStateRequired) updateCartPageState(last.cart);
  return last;
}

/** Makes several changes of the bag at once. Its attributes stay, and cart functions ask for no more afterwards. */
export const manageCartHandler = (
  request: CartChangeRequest,
  deps: Partial<ActionDeps> = {},
  skipBeforeUpdate = false,
  options: { updateCartPageStateRequired?: boolean } = {},
): Promise<UpdateResult> => asWhole(makeChanges(request, deps, skipBeforeUpdate, options));
