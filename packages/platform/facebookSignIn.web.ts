import type { facebookSignIn as phone } from './facebookSignIn';

/** In a browser the call shows on the console, and the shopper always agrees. */
export const facebookSignIn: typeof phone = {
  async signIn() {
    console.log('Facebook logInWithPermissions', ['public_profile', 'email']);
    return { token: 'demo' };
  },
};
