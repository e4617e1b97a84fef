import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import { type FirebaseSignIn, firebaseAuth } from '@plovista/platform/firebaseAuth';
import { googleSignIn } from '@plovista/platform/googleSignIn';
import { exchangeToken } from '../socialLogin/exchangeToken';
import { whileLoading } from '../socialLogin/whileLoading';

declare module '@plovista/core/hooks/points' {
  interface Events {
    GoogleLogin: (event: object) => void;
  }
}

/** Google would take the account of last time without asking. */
async function forgetAccount(): Promise<void> {
  try {
    if (googleSignIn.isSignedIn()) await googleSignIn.signOut();
  } catch (error) {
    logError('The earlier Google account stays signed in', error);
  }
}

async function signIn(): Promise<FirebaseSignIn> {
  await forgetAccount();
  const token = await googleSignIn.signIn();
  emitEvent('GoogleLogin', {});
  return firebaseAuth.signInWith('google', token);
}

async function logIn(deps: ActionDeps): Promise<void> {
  const { user, profile = {} } = await signIn();
  const idToken = await firebaseAuth.getIdToken({ fresh: true });
  const [firstName, lastName, displayName, email] = [
    profile.given_name,
    profile.family_name,
    profile.name,
    profile.email,
  ].map((value) => (typeof value === 'string' ? value : undefined));
  const multipassToken = await exchangeToken(idToken, email, deps);
  if (!multipassToken) return;
  const multipassUserData = { firstName, lastName, email, phone: user.phoneNumber, displayName };
  const params = { multipassToken, method: 'google', multipassUserData };
  await deps.handleAction({ action: 'LOGIN_USER_MULTIPASS', params }, deps);
}

export const loginUserViaGoogle = whileLoading('googleLoginLoading', logIn);
