import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { quietly } from './quietly';

let isConfigured = false;

/** Google's own choice of an account. */
export const googleSignIn = {
  configure(webClientId: string): void {
    isConfigured = true;
    quietly(() => GoogleSignin.configure({ webClientId }));
  },

  isSignedIn: (): boolean => GoogleSignin.hasPreviousSignIn(),

  async signOut(): Promise<void> {
    await GoogleSignin.signOut();
  },

  /** Gives the token that says who was chosen. Fails when nobody was. */
  async signIn(): Promise<string> {
    // An iPhone would end the app, out of reach of a `catch`.
    if (!isConfigured) throw new Error('The login by Google is not switched on');
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const { type, data } = await GoogleSignin.signIn();
    if (type === 'cancelled') throw new Error('The shopper chose no Google account');
    if (!data.idToken) throw new Error('Google gave no token');
    return data.idToken;
  },
};
