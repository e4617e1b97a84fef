import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { logError } from '@plovista/core/log/developerLog';

/** Lets plug-ins and themes have their say. One that fails, or answers nothing, changes nothing. */
export async function runFunctions<T extends object>(trigger: string, value: T, deps: object): Promise<T> {
  try {
    const answer = await plovistaFunctions.runPlovistaFunction<T | undefined>(trigger, value, deps);
    return answer ?? value;
  } catch (error) {
    logError(trigger, error);
    return value;
  }
}
