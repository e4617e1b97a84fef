import type { googleSignIn as phone } from './googleSignIn';

/** In a browser each call shows on the console, and somebody is always chosen. */
export const googleSignIn: typeof phone = {
  configure: (webClientId) => console.log('Google configure', webClientId),
  isSignedIn: () => false,
  signOut: async () => console.log('Google signOut'),
  async signIn() {
    console.log('Google signIn');
    return 'demo';
  },
};
