/*
 * Ends a customer's session on request, at once or after a question, depending on a shop setting.
 * Either way the order is fixed: plug-ins finish what needs the login, the customer is checked to
 * be the same still, the logout is reported, and then storage is emptied and the app moves on.
 * Reporting has to come before the emptying, since it reads the customer from storage.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { readRecord } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOne } from '@plovista/core/switches';
import type { ActionDeps, ActionHandler, ActionRecord, GivenAction } from '@plovista/core/types';
import { clearCookies } from '@plovista/platform/cookies';
import { firebaseAuth } from '@plovista/platform/firebaseAuth';
import omit from 'lodash/omit';
import { watchShopper } from '../../data/customer/watchShopper';
import { shopifyIdHelper } from '../../data/format/shopifyId';
import { storageOf } from '../shopper';
import { showMessage } from '../showMessage';
import { forgetCustomer } from './forgetCustomer';
import { prepareLeaving } from './formerCustomer';

function trackLogout(deps: ActionDeps): void {
  // The whole customer record goes into the report, so the access token is taken out first.
  const customer = omit(storageOf(deps).user, 'accessToken');
  const { email, displayName: name, id, phone } = customer;
  analytics.track('user_logout', { email, name, id: shopifyIdHelper(id), phone }, { customer });
}

async function leave(redirectAction: ActionRecord | undefined, { handleAction }: ActionDeps): Promise<void> {
  if (!redirectAction) {
    await handleAction({ action: 'GO_TO_HOME' });
    return;
  }
  await handleAction({ action: 'GO_BACK' });
  await handleAction(redirectAction);
}

declare module '@plovista/core/hooks/points' {
  interface Events {
    /** The id is that of a deleted account. */
    'user.logout': (event: { isAccountDeleted?: boolean; customerId?: string }) => void;
  }
}

async function logOut({ params }: GivenAction<'LOGOUT'>, deps: ActionDeps, message?: string): Promise<void> {
  // Comes before the message and the navigation, so that a failure in either leaves nobody half
  // logged in.
  forgetCustomer();
  try {
    if (message) await showMessage(message, deps);
    await leave(readRecord(params?.redirectAction), deps);
  } catch (error) {
    logError('The way on after the logout failed', error);
  }
  // Not awaited: the event below goes out without waiting for Firebase.
  void firebaseAuth.signOut();
  emitEvent('user.logout', {});
}

function asksFirst(): boolean {
  return isOne(getExtensionSettings('shopify')?.show_modal_on_logout);
}

/** Logs the customer out, after a question where the shop wants one. Their bag leaves the phone with them. */
export const logout: ActionHandler<'LOGOUT'> = async (action, deps) => {
  // Taken before any waiting, so that it stands for the customer who tapped, even if the answer to
  // the question comes much later.
  const isStillHere = watchShopper();
  if (!asksFirst()) {
    await prepareLeaving();
    // A second tap while that lasts has nobody left to log out.
    if (!isStillHere()) return;
    trackLogout(deps);
    await logOut(action, deps);
    return;
  }
  // The button's own run ended with the question.
  const showBusy = (value: boolean) =>
    deps.coreDispatch?.({ type: 'SET_VALUE', name: 'loadingButton', value });
  const confirm = async () => {
    showBusy(true);
    // The finally ends the spinner even when a plug-in's preparation fails.
    await prepareLeaving().finally(() => showBusy(false));
    if (!isStillHere()) return;
    trackLogout(deps);
    // Not awaited, as the spinner has already stopped; logOut catches its own navigation errors.
    void logOut(action, deps, 'You have been logged out successfully');
  };
  void clearCookies();
  await deps.handleAction({
    action: 'SHOW_ALERT',
    params: {
      title: 'Logout',
      message: 'Are you sure you want to log out?',
      buttons: [
        { text: 'Yes', onPress: confirm },
        { text: 'Cancel', style: 'cancel' },
      ],
      options: { cancelable: true },
    },
  });
};
