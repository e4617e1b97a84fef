import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { forgetCustomer } from './forgetCustomer';

const key = 'formerCustomerId';

/** Notes whose bag is on the phone when the shop has ended a login. Who logs in again finds it as it was. */
export const keepFormerCustomer = (customerId: unknown): void =>
  appStorageApi().getState().setkeyValue(key, customerId);

/** Before a customer logs in: what is still there of another one leaves the phone. */
export function partFromFormer(customerId: string): void {
  const former = appStorageApi().getState()[key];
  if (!former) return;
  keepFormerCustomer(null);
  if (former === customerId) return;
  forgetCustomer();
  emitEvent('user.logout', {});
}
