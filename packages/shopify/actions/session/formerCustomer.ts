import { emitEvent } from '@plovista/core/hooks/events';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { forgetCustomer } from './forgetCustomer';

/** Notes whose bag is on the phone when the shop has ended a login. Who logs in again finds it as it was. */
export const keepFormerCustomer = (formerCustomerId: string | null | undefined): void =>
  appStorageApi().setState({ formerCustomerId, isBagNew: false });

/** Before a customer logs in: what is still there of another one, who may even be logged in, leaves the phone. */
export function partFromFormer(customerId: string): void {
  const { formerCustomerId, isBagNew } = appStorageApi().getState();
  const current = getUser()?.id;
  const former = current ?? formerCustomerId;
  if (!former) return;
  keepFormerCustomer(null);
  if (former === customerId) return;
  if (current || !isBagNew) forgetCustomer();
  emitEvent('user.logout', {});
}
