import { emitEvent } from '@plovista/core/hooks/events';
import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { isFromOutside } from '@plovista/core/template/outside';
import type { ActionHandler } from '@plovista/core/types';
import { askShop } from '../../data/requests/runShopifyMethod';
import { forgetCustomer } from '../session/forgetCustomer';
import { storageOf } from '../shopper';
import { showFailure, showMessage } from '../showMessage';

/** Deletes the customer's account at the shop, and what the phone knows of them once that is certain. */
export const deleteAccount: ActionHandler<'DELETE_ACCOUNT'> = async (action, deps) => {
  // A web page or a push message can't know what the customer wants.
  if (isFromOutside(action)) {
    return deps.handleAction({ action: 'OPEN_INAPP_PAGE', pageId: 'DeleteAccountConfirmation' });
  }
  if (!isLoggedIn(deps.appStorageState))
    throw new Error('Nobody is logged in whose account could be deleted');
  const { id, email, accessToken } = storageOf(deps).user ?? {};
  const { status } = await askShop('deleteUserAccount', { email, accessToken });
  if (status !== 200) {
    await showFailure(deps);
    return undefined;
  }
  // By now, someone else may have logged in.
  if (getUser()?.email === email) {
    forgetCustomer();
    emitEvent('user.logout', { isAccountDeleted: true, customerId: id });
  }
  await deps.handleAction({ action: 'GO_BACK' });
  await deps.handleAction({ action: 'GO_TO_HOME' });
  return showMessage('Account data will be permanently deleted in a week', deps);
};
