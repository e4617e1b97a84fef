import { appStorageApi } from '@plovista/core/state/appStorage';
import { clearCookies } from '@plovista/platform/cookies';

/**
 * Web pages know a customer by their cookies, and would take the next one for him. So these go with him, whichever way he
 * leaves: a logout, a deleted account, a login that has run out, or somebody else's.
 */
export function tieCookiesToCustomer(): void {
  appStorageApi().subscribe(({ user }, { user: former }) => {
    if (former?.id && former.id !== user?.id) void clearCookies();
  });
}
