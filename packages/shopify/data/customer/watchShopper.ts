import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';

/** Counts the customers who have left this phone, from the first time that somebody asks. */
const departures = { count: 0, isCounted: false };

function countDepartures(): void {
  if (departures.isCounted) return;
  departures.isCounted = true;
  let customerId = getUser()?.id;
  appStorageApi().subscribe(({ user }) => {
    if (user?.id === customerId) return;
    if (customerId) departures.count += 1;
    customerId = user?.id;
  });
}

/**
 * Call it when a shopper asks for something. Its result tells whether the phone is still theirs: a guest who logs in
 * stays the same shopper, whoever comes after a logout is another one.
 */
export function watchShopper(): () => boolean {
  countDepartures();
  const { count } = departures;
  return () => departures.count === count;
}
