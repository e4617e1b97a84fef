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

/** A token in the secure store, and the customer whose it is. */
interface Secret {
  token?: string;
  customerId?: string;
}

const customerOf = ({ user }: HoldsToken) => (user?.id === undefined ? undefined : String(user.id));

/** Both are one text, so that none is ever written without the other. Earlier versions wrote the token alone. */
const toText = ({ token, customerId }: Secret) => [token, customerId].filter(Boolean).join(' ');

function toSecret(text: string, expected?: string): Secret {
  const [token, customerId = expected] = text.split(' ');
  return { token, customerId };
}

/**
 * Keeps the shopper's access token out of the plain record: the secure store holds it, a mark stands in its place.
 * Only where the mark stands is the secret read back, since a phone's secure store can outlive the app. Either of the two may
 * refuse what the other has taken, so a token counts only for its own customer.
 */
export function createAccessTokenVault<Stored extends HoldsToken>(): Vault<Stored> {
  /** What the secure store holds, as far as is known. */
  let held: Secret = {};
  /** The customer whose token the phone has not given at this start. The next one asks for it again. */
  let unread: Stored['user'];

  /** A secure store that fails costs at most a login after the next start, never the rest of the record. */
  const secure = async (secret: Secret) => {
    if (secret.token === held.token && secret.customerId === held.customerId) return;
    try {
      if (secret.token) await secureStore.set(secretKey, toText(secret));
      else await secureStore.remove(secretKey);
      held = secret;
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
        await secure({});
        return record;
      }
      unread = undefined;
      const customerId = customerOf(record);
      await secure({ token, customerId });
      // An earlier token of the same customer will do, too.
      const fits = held.token === token || (customerId && held.customerId === customerId);
      if (!fits) return withoutLogin(record);
      return { ...record, user: { ...record.user, accessToken: mark } };
    },

    async reveal(stored) {
      if (stored.user?.accessToken !== mark) return stored;
      const customerId = customerOf(stored);
      try {
        const text = await readPatiently(() => secureStore.get(secretKey));
        held = text ? toSecret(text, customerId) : {};
      } catch (error) {
        console.error('The access token could not be read', error);
        unread = stored.user;
        held = { customerId };
      }
      const isOwn = held.token && held.customerId === customerId;
      return isOwn ? { ...stored, user: { ...stored.user, accessToken: held.token } } : withoutLogin(stored);
    },
  };
}
