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

const providers = { google: GoogleAuthProvider, facebook: FacebookAuthProvider };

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
  signInWithPhone: async (phone: string): Promise<PhoneConfirmation> =>
    signInWithPhoneNumber(getAuth(), phone),

  /** Signs in whom Google or Facebook vouches for by this token. */
  async signInWith(provider: keyof typeof providers, token: string): Promise<FirebaseSignIn> {
    const credential = await signInWithCredential(getAuth(), providers[provider].credential(token));
    return { user: describe(credential.user), profile: getAdditionalUserInfo(credential)?.profile };
  },

  /** What proves to other services who is signed in; nothing when nobody is. */
  async getIdToken({ fresh = false } = {}): Promise<string | undefined> {
    const user = getAuth().currentUser;
    return user ? getIdToken(user, fresh) : undefined;
  },

  /** Tells who is signed in, now and at each change. Gives what ends that. */
  onUserChange: (listener: (user: FirebaseUser | null) => void): (() => void) =>
    onAuthStateChanged(getAuth(), (user) => listener(user && describe(user))),

  /** Does nothing when nobody is signed in, or the build has no such service. */
  async signOut(): Promise<void> {
    try {
      await signOut(getAuth());
    } catch {
      // Nobody was signed in.
    }
  },
};
