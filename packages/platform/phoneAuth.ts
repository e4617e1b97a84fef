import { getAuth, signOut } from '@react-native-firebase/auth';

/** Logins by phone number, which the phone's own service remembers. */
export const phoneAuth = {
  /** Does nothing when nobody is signed in, or the build has no such service. */
  async signOut(): Promise<void> {
    try {
      await signOut(getAuth());
    } catch {
      // Nobody was signed in.
    }
  },
};
