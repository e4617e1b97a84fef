import { emitEvent } from '@plovista/core/hooks/events';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { forgetCustomer } from './forgetCustomer';

/** Notes whose bag is on the phone when the shop has ended a login. Who logs in again finds it as it was. */
export const keepFormerCustomer = (customerId: string | null | undefined): void =>
  appStorageApi().getState().setkeyValue('formerCustomerId', customerId);

/** Before a customer logs in: what is still there of another one, who may even be logged in, leaves the phone. */
export function partFromFormer(customerId: string): void {
  const { formerCustomerId } = appStorageApi().getState();
  const former = getUser()?.id ?? formerCustomerId;
  if (!former) return;
  keepFormerCustomer(null);
  if (former === customerId) return;
  forgetCustomer();
  emitEvent('user.logout', {});
}
