import { AccessToken, LoginManager } from 'react-native-fbsdk-next';
import { shop } from './shop';

/** Facebook's own question whether the app may know the shopper. */
export const facebookSignIn = {
  /** Gives the token that says who has agreed. Fails when nobody has. */
  async signIn(): Promise<string> {
    // The SDK's native side would end the app, out of reach of a `catch`.
    if (!shop.facebook.appId) throw new Error('This build has no keys for Facebook');
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) throw new Error('The shopper did not agree to the Facebook login');
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) throw new Error('Facebook gave no token');
    return token.accessToken;
  },
};
