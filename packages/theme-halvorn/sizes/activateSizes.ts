import { forgetReads } from '@plovista/core/services/sharedReads';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { setSizoraResponse } from '../cache';

/** Forgets a customer's sizes when they leave the phone. */
export function activateSizes(): void {
  let customerId = getUser()?.id;
  appStorageApi().subscribe(({ user }) => {
    if (user?.id === customerId) return;
    if (customerId) {
      setSizoraResponse(null);
      // Whoever logs in again a moment later has their sizes read again.
      forgetReads();
    }
    customerId = user?.id;
  });
}
