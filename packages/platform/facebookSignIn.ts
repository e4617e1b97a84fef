import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { AccessToken, AuthenticationToken, LoginManager } from 'react-native-fbsdk-next';
import { randomText } from './randomText';
import { shop } from './shop';

/** Who has agreed. The nonce is there where the token holds its hash, and proves that it was made for this login. */
export interface FacebookProof {
  token: string;
  nonce?: string;
}

/** Facebook's own question whether the app may know the shopper. */
export const facebookSignIn = {
  /** Fails when nobody has agreed. */
  async signIn(): Promise<FacebookProof> {
    // The SDK's native side would end the app, out of reach of a `catch`.
    if (!shop.facebook.appId) throw new Error('This build has no keys for Facebook');
    const nonce = randomText(32);
    const { isCancelled } = await LoginManager.logInWithPermissions(
      ['public_profile', 'email'],
      'enabled',
      bytesToHex(sha256(utf8ToBytes(nonce))),
    );
    if (isCancelled) throw new Error('The shopper did not agree to the Facebook login');
    const access = await AccessToken.getCurrentAccessToken();
    if (access) return { token: access.accessToken };
    // All that an iPhone gets for whoever has not allowed tracking.
    const identity = await AuthenticationToken.getAuthenticationTokenIOS();
    if (!identity) throw new Error('Facebook gave no token');
    return { token: identity.authenticationToken, nonce };
  },
};
