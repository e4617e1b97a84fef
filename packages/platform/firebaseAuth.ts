import {
  FacebookAuthProvider,
  type FirebaseAuthTypes,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  getAuth,
  getIdToken,
  onAuthStateChanged,
  signInWithCredential,
  signInWithPhoneNumber,
  signOut,
} from '@react-native-firebase/auth';
import { askFirebase, tellFirebase } from './firebase';

/** Somebody whom Firebase has signed in. The shop does not know them by that. */
export interface FirebaseUser {
  uid: string;
  displayName?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
  photoURL?: string | null;
}

export interface FirebaseSignIn {
  user: FirebaseUser;
  /** What the provider tells of the person, under the provider's own names. */
  profile?: Record<string, unknown>;
}

/** A code on its way to a phone. The right one signs its reader in, once. */
export interface PhoneConfirmation {
  confirm(code: string): Promise<unknown>;
}

const credentials = {
  google: (token: string) => GoogleAuthProvider.credential(token),
  facebook: (token: string, nonce?: string) => FacebookAuthProvider.credential(token, nonce),
};

const describe = ({ uid, displayName, email, phoneNumber, photoURL }: FirebaseAuthTypes.User) => ({
  uid,
  displayName,
  email,
  phoneNumber,
  photoURL,
});

/** Firebase Authentication. A build without its keys fails at each call. */
export const firebaseAuth = {
  /** Sends a code to a number with its country code. */
  signInWithPhone: (phone: string): Promise<PhoneConfirmation> =>
    askFirebase(() => signInWithPhoneNumber(getAuth(), phone)),

  /** Signs in whom Google or Facebook vouches for by this token, some of which come with a nonce. */
  signInWith: (provider: keyof typeof credentials, token: string, nonce?: string): Promise<FirebaseSignIn> =>
    askFirebase(async () => {
      const credential = await signInWithCredential(getAuth(), credentials[provider](token, nonce));
      return { user: describe(credential.user), profile: getAdditionalUserInfo(credential)?.profile };
    }),

  /** What proves to other services who is signed in; nothing when nobody is. */
  getIdToken: ({ fresh = false } = {}): Promise<string | undefined> =>
    askFirebase(() => {
      const user = getAuth().currentUser;
      return user ? getIdToken(user, fresh) : undefined;
    }),

  /** Tells who is signed in, now and at each change. Gives what ends that. */
  onUserChange: (listener: (user: FirebaseUser | null) => void): (() => void) =>
    tellFirebase(() => onAuthStateChanged(getAuth(), (user) => listener(user && describe(user)))) ??
    (() => {}),

  /** Does nothing when nobody is signed in, or the build has no such service. */
  signOut: (): Promise<void> => askFirebase(() => signOut(getAuth())).catch(() => {}),
};
