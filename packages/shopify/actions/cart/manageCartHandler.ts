import { analytics } from '@plovista/core/analytics/analytics';
import type { ActionDeps } from '@plovista/core/types';
import cloneDeep from 'lodash/cloneDeep';
import { asWhole } from '../../data/cart/cartQueue';
import { updateCartPageState } from '../../data/cart/storedCart';
import { watchWish } from '../../data/cart/watchWish';
import type { CartChangeRequest } from './cartChangeRequest';
import { runCartFunctions } from './runCartFunctions';
import { reportChange, sendChange, type UpdateResult } from './sendChange';

async function makeChanges(
  request: CartChangeRequest,
  deps: Partial<ActionDeps>,
  skipBeforeUpdate: boolean,
  { updateCartPageStateRequired = false },
): Promise<UpdateResult> {
  const isOwn = watchWish();
  const working = skipBeforeUpdate
    ? request
    : await runCartFunctions('manage-cart-before-update', cloneDeep(request), deps);
  const { before, result } = await sendChange(request, working, isOwn);
  if (!result) return false;
  if (!result.errors) analytics.track('update_cart_multiple', {}, { ...request });
  reportChange(result, before);
  if (updateCartPageStateRequired) updateCartPageState(result.cart);
  return result;
}

/** Makes several changes of the bag at once. Its attributes stay, and no cart function asks for more afterwards. */
export const manageCartHandler = (
  request: CartChangeRequest,
  deps: Partial<ActionDeps> = {},
  skipBeforeUpdate = false,
  options: { updateCartPageStateRequired?: boolean } = {},
): Promise<UpdateResult> => asWhole(makeChanges(request, deps, skipBeforeUpdate, options));
