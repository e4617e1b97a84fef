import { onEvent } from '@plovista/core/hooks/events';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';

/** A list of what shoppers save. */
export interface OwnedList {
  handTo(customerId: string | null): void;
  leave(isAccountDeleted?: boolean): void;
}

const lists = new Set<OwnedList>();

/** Whose login has run out is still there. */
const ownerNow = (): string | null => getUser()?.id ?? appStorageApi().getState().formerCustomerId ?? null;

function follow(): void {
  let customerId = getUser()?.id;
  appStorageApi().subscribe(({ user }) => {
    if (user?.id === customerId) return;
    customerId = user?.id;
    if (customerId) for (const list of lists) list.handTo(customerId);
  });
  onEvent('user.logout', ({ isAccountDeleted }) => {
    // It is told late, and the next customer has got the lists by then.
    if (getUser()?.id) return;
    for (const list of lists) list.leave(isAccountDeleted);
  });
}

/** Has a list be that of the customer who is logged in, from now on. The app may have ended before a logout was through. */
export function followOwner(list: OwnedList): void {
  if (lists.size === 0) follow();
  lists.add(list);
  list.handTo(ownerNow());
}
