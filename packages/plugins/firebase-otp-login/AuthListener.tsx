import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { type FirebaseUser, firebaseAuth } from '@plovista/platform/firebaseAuth';
import { useEffect, useEffectEvent } from 'react';

/** Completes the login where Firebase needs no typed code, since the phone has read the message. Draws nothing. */
export function AuthListener({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const report = useEffectEvent(async (user: FirebaseUser | null) => {
    if (!user?.phoneNumber) return;
    try {
      const firebase_token = await firebaseAuth.getIdToken();
      const params = { firebase_token, phone: user.phoneNumber };
      if (firebase_token) await onAction?.({ action: 'AUTO_CUSTOM_VERIFY_OTP', params });
    } catch (error) {
      logError('The sign-in by phone led nowhere', error);
    }
  });

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isGone = false;
    // Whoever was signed in before has nothing to do with this login.
    const listen = async () => {
      await firebaseAuth.signOut();
      if (!isGone) stop = firebaseAuth.onUserChange((user) => void report(user));
    };
    listen().catch((error) => logError('Sign-ins by phone stay unheard', error));
    return () => {
      isGone = true;
      stop?.();
    };
  }, []);
  return null;
}
