import { secureStore } from '@plovista/platform/secureStore';
import type { Vault } from './persist';
import { readPatiently } from './readPatiently';

const secretKey = 'shopper-access-token';
const mark = '__secured';

/** What the vault knows of the record. */
interface HoldsToken {
  user?: { accessToken?: string; id?: string } | null;
  formerCustomerId?: string | null;
  isBagNew?: boolean;
}

/** Without its token a login is over: a shopper who seemed logged in could neither see orders nor log in again. */
const withoutLogin = <T extends HoldsToken>(record: T): T => ({
  ...record,
  user: {},
  formerCustomerId: record.user?.id,
  isBagNew: false,
});

/**
 * Keeps the shopper's access token out of the plain record: the secure store holds it, a mark stands in its place.
 * Only where the mark stands is the secret read back, since a phone's secure store can outlive the app.
 */
export function createAccessTokenVault<Stored extends HoldsToken>(): Vault<Stored> {
  let secured: string | undefined;
  /** The customer whose token the phone has not given at this start. The next one asks for it again. */
  let unread: Stored['user'];

  /** A secure store that fails costs a login after the next start, never the rest of the record. */
  const secure = async (token: string | undefined) => {
    if (token === secured) return;
    try {
      if (token) await secureStore.set(secretKey, token);
      else await secureStore.remove(secretKey);
      secured = token;
    } catch (error) {
      console.error('The access token could not be secured', error);
    }
  };

  return {
    async hide(record) {
      const token = record.user?.accessToken;
      if (typeof token !== 'string' || !token) {
        if (unread && record.formerCustomerId === unread.id)
          return { ...record, user: unread, formerCustomerId: null };
        await secure(undefined);
        return record;
      }
      unread = undefined;
      await secure(token);
      // The secure store may still hold the token of another customer.
      if (secured !== token) return withoutLogin(record);
      return { ...record, user: { ...record.user, accessToken: mark } };
    },

    async reveal(stored) {
      if (stored.user?.accessToken !== mark) return stored;
      const token = await readPatiently(() => secureStore.get(secretKey)).catch((error) => {
        console.error('The access token could not be read', error);
        unread = stored.user;
        return null;
      });
      secured = token ?? undefined;
      return token ? { ...stored, user: { ...stored.user, accessToken: token } } : withoutLogin(stored);
    },
  };
}
