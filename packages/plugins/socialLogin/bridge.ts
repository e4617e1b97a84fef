import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionDeps } from '@plovista/core/types';

/** Somebody whom another service has signed in, and whom the shop still has to log in. */
export interface SocialAuthRecord
  extends Pick<ActionDeps, 'handleAction' | 'runDataSource' | 'coreDispatch' | 'navigationRoute'> {
  authResponse: {
    /** Firebase's proof of who it is. */
    access_token?: string;
    first_name?: string | null;
    email?: string | null;
    image?: string | null;
    user_id?: string;
  };
  /** The cart that an earlier login of this kind left behind. */
  cart?: { id?: string } | null;
  appId?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** A bridge leaves its login in the sign-in's place. */
    'on-google-auth': (signIn: SocialAuthRecord | Promise<void>) => SocialAuthRecord | Promise<void>;
  }
}

/** Logs in whom a social login brings. Of several bridges only the first gets the sign-in. */
export function bridgeSignIns(logIn: (signIn: SocialAuthRecord) => Promise<void>): void {
  addFilter('on-google-auth', 'google-login', (signIn) =>
    'authResponse' in signIn ? logIn(signIn) : signIn,
  );
}
