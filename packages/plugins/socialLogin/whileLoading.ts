import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';

type LoadingFlag = 'googleLoginLoading' | 'facebookLoginLoading';

const flags: LoadingFlag[] = ['googleLoginLoading', 'facebookLoginLoading'];

/**
 * A login whose buttons spin while a flag of the page is set. Meanwhile no login of this kind can be started, or the one
 * that ends last would replace the other's customer. Every end clears the flag. Most failures are the shopper's own
 * choice, so they show nothing.
 */
export const whileLoading =
  (flag: LoadingFlag, logIn: (deps: ActionDeps) => Promise<void>): ActionHandler =>
  async (_action, deps) => {
    if (flags.some((name) => deps.pageState?.[name])) return;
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
