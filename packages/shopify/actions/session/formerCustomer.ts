import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { forgetCustomer } from './forgetCustomer';

/** Notes whose bag is on the phone when the shop has ended a login. Who logs in again finds it as it was. */
export const keepFormerCustomer = (formerCustomerId: string | null | undefined): void =>
  appStorageApi().setState({ formerCustomerId, isBagNew: false });

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /**
     * The customer is about to leave this phone, with all that is theirs. What needs them is done first, as far as they are
     * still logged in: their login may have run out.
     */
    'customer-leaves': AsyncFilter<void>;
  }
}

/** Whoever logs a customer out waits for this. */
export const prepareLeaving = async (): Promise<void> => applyFilters('customer-leaves', undefined);

/** Before a customer logs in: what is still there of another one, who may even be logged in, leaves the phone. */
export async function partFromFormer(customerId: string): Promise<void> {
  const { formerCustomerId, isBagNew } = appStorageApi().getState();
  const current = getUser()?.id;
  const former = current ?? formerCustomerId;
  if (!former) return;
  const takesBagAlong = former !== customerId && (Boolean(current) || !isBagNew);
  if (takesBagAlong) await prepareLeaving();
  keepFormerCustomer(null);
  if (former === customerId) return;
  if (takesBagAlong) forgetCustomer();
  emitEvent('user.logout', {});
}
