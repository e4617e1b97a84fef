import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';

/**
 * A login whose buttons spin while a flag of the page is set. Meanwhile it cannot be started again, and every end of it
 * clears the flag. Most failures are the shopper's own choice, so they show nothing.
 */
export const whileLoading =
  (flag: string, logIn: (deps: ActionDeps) => Promise<void>): ActionHandler =>
  async (_action, deps) => {
    if (deps.pageState?.[flag]) return;
    const setFlag = (value: boolean) => deps.coreDispatch?.({ type: 'SET_PAGE_VAR', name: flag, value });
    setFlag(true);
    try {
      await logIn(deps);
    } catch (error) {
      logError('The login by another service came to no end', error);
    } finally {
      setFlag(false);
    }
  };
