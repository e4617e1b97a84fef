/*
 * Signs the shopper in with Facebook, exchanges the result for a Firebase user and hands that user
 * to a filter, where a bridge can take over. Each step needs what the one before it returned, so a
 * failure ends the login there.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps } from '@plovista/core/types';
import { facebookSignIn } from '@plovista/platform/facebookSignIn';
import { firebaseAuth } from '@plovista/platform/firebaseAuth';
import type { SocialAuthRecord } from '../socialLogin/bridge';
import { whileLoading } from '../socialLogin/whileLoading';

declare module '@plovista/core/hooks/points' {
  interface Events {
    FacebookLogin: (event: object) => void;
  }
}

async function logIn(deps: ActionDeps): Promise<void> {
  const { appState, handleAction, runDataSource, coreDispatch, navigationRoute } = deps;
  const { token, nonce } = await facebookSignIn.signIn();
  // Sent as soon as Facebook has agreed, so it also counts logins that fail at Firebase or at the
  // shop afterwards.
  emitEvent('FacebookLogin', {});
  const { user } = await firebaseAuth.signInWith('facebook', token, nonce);
  // The token and the user id in here are Firebase's, not Facebook's.
  const signIn: SocialAuthRecord = {
    authResponse: {
      access_token: await firebaseAuth.getIdToken({ fresh: true }),
      first_name: user.displayName,
      email: user.email,
      image: user.photoURL,
      user_id: user.uid,
    },
    cart: appStorageApi().getState().cart,
    appId: appState?.appId,
    runDataSource,
    handleAction,
    coreDispatch,
    navigationRoute,
  };
  // Facebook logins use this filter too, despite its name. Awaiting it keeps logIn pending until
  // the bridges are done.
  await applyFilters('on-google-auth', signIn);
}

/** Whichever bridge is active logs the customer in to the shop. */
export const loginUserViaFacebook = whileLoading('facebookLoginLoading', logIn);
