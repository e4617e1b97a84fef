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

/**
 * Before a customer logs in: what is still there of another one, who may even be logged in, leaves the phone. Tells whether the
 * bag is theirs already.
 */
export async function partFromFormer(customerId: string): Promise<boolean> {
  const { formerCustomerId, isBagNew } = appStorageApi().getState();
  const current = getUser()?.id;
  const former = current ?? formerCustomerId;
  if (!former) return false;
  const isBagOfFormer = Boolean(current) || !isBagNew;
  const isSame = former === customerId;
  if (isBagOfFormer && !isSame) await prepareLeaving();
  keepFormerCustomer(null);
  if (isSame) return isBagOfFormer;
  if (isBagOfFormer) forgetCustomer();
  emitEvent('user.logout', {});
  return false;
}
