import type { ActionDeps } from '@plovista/core/types';
import { cartHelpers } from '../../data/shop/cartHelpers';
import { runFunctions } from '../runFunctions';

type Trigger = 'manage-cart-before-update' | 'manage-cart-after-response' | 'cart-after-response';

/** The functions that have a say in the bag also get what they calculate it with. */
export const runCartFunctions = <T extends object>(
  trigger: Trigger,
  value: T,
  deps: Partial<ActionDeps>,
): Promise<T> => runFunctions(trigger, value, { ...deps, cartHelpers });
