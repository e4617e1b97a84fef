import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { getAppState, setAppState } from '@plovista/core/state/appState';
import type { ActionDeps, ActionRecord } from '@plovista/core/types';
import { withStorageOfNow } from '../links/laterDeps';

export interface Redirect {
  redirectAction?: ActionRecord;
  /** Home, when no action says where to. */
  shouldGoBack?: boolean;
}

/**
 * Leads a shopper on who has just logged in: to where the login was asked for, else where the login itself leads,
 * else home. The login holds, whatever becomes of that.
 */
export async function redirectAfterLogin(
  { redirectAction, shouldGoBack = true }: Redirect,
  deps: ActionDeps,
): Promise<void> {
  // The caller's storage is from before the login. What asks for a customer would see a guest.
  const customerDeps = withStorageOfNow(deps);
  const asked = getAppState('loginRedirectAction') as ActionRecord | null | undefined;
  // Forgotten first, so that it runs once even if it fails, and may itself ask for another login.
  if (asked) setAppState('loginRedirectAction', null);
  // Where a login has ended, its customer may have been writing. Nobody else is led there.
  const isOthers = asked?.customerId && asked.customerId !== getUser()?.id;
  try {
    if (asked && !isOthers) {
      await deps.handleAction(asked, customerDeps);
    } else if (redirectAction && !isOthers) {
      await deps.handleAction(redirectAction, customerDeps);
    } else if (shouldGoBack || isOthers) {
      await deps.handleAction({ action: 'GO_TO_HOME' });
      await deps.handleAction({ action: 'OPEN_HOME', params: { replacePage: true } });
    }
  } catch (error) {
    logError('The way on after the login failed', error);
  }
}
