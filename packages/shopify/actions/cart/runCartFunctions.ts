import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { ActionDeps } from '@plovista/core/types';
import { cartHelpers } from '../../data/shop/cartHelpers';
import { orUnchanged } from '../orUnchanged';
import type { CartChangeRequest } from './cartChangeRequest';

type Trigger = 'manage-cart-before-update' | 'manage-cart-after-response' | 'cart-after-response';

/** Changes what is asked of the bag. It may change the lists that it gets in place. */
type CartFunction = AsyncFilter<
  CartChangeRequest,
  [deps: Partial<ActionDeps> & { cartHelpers: typeof cartHelpers }]
>;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'manage-cart-before-update': CartFunction;
    /** Gets the new bag as `currentCart`, and returns what it wants besides. */
    'manage-cart-after-response': CartFunction;
    'cart-after-response': CartFunction;
  }
}

/** The functions that have a say in the bag also get what they calculate it with. */
export const runCartFunctions = (
  trigger: Trigger,
  request: CartChangeRequest,
  deps: Partial<ActionDeps>,
): Promise<CartChangeRequest> =>
  orUnchanged(request, plovistaFunctions.runPlovistaFunction(trigger, request, { ...deps, cartHelpers }));
