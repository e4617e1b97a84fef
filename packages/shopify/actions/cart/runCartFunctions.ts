import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import { cartHelpers } from '../../data/shop/cartHelpers';

type Trigger = 'manage-cart-before-update' | 'manage-cart-after-response' | 'cart-after-response';

/** Lets plug-ins and themes have their say. One that fails, or answers nothing, changes nothing. */
export async function runCartFunctions<T extends object>(
  trigger: Trigger,
  value: T,
  deps: Partial<ActionDeps>,
): Promise<T> {
  try {
    const answer = await plovistaFunctions.runPlovistaFunction<T | undefined>(trigger, value, {
      ...deps,
      cartHelpers,
    });
    return answer ?? value;
  } catch (error) {
    logError(trigger, error);
    return value;
  }
}
