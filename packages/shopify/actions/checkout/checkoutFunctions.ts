import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';

/** Lets plug-ins and themes have their say in a checkout. One that fails, or answers nothing, changes nothing. */
export async function runCheckoutFunctions<T extends object>(
  trigger: 'validate-checkout' | 'before-open-checkout',
  value: T,
  deps: ActionDeps,
): Promise<T> {
  try {
    const answer = await plovistaFunctions.runPlovistaFunction<T | undefined>(trigger, value, deps);
    return answer ?? value;
  } catch (error) {
    logError(trigger, error);
    return value;
  }
}
