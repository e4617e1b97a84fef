/*
 * Tests the Facebook and Google logins with both SDKs faked, so that the answers of the phone are
 * fixed. The first test goes from missing keys to working logins, the second takes Facebook's
 * other way, where there is no access token.
 */
import { createHash } from 'node:crypto';
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AccessToken, LoginManager } from 'react-native-fbsdk-next';
import { shop } from './shop';

jest.mock('react-native-fbsdk-next', () => ({
  LoginManager: { logInWithPermissions: jest.fn(async () => ({ isCancelled: false })) },
  AccessToken: { getCurrentAccessToken: jest.fn(async () => ({ accessToken: 'of-facebook' })) },
  AuthenticationToken: { getAuthenticationTokenIOS: async () => ({ authenticationToken: 'of-iphone' }) },
}));
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: jest.fn(),
    hasPlayServices: async () => true,
    signIn: jest.fn(async () => ({ type: 'success', data: { idToken: 'of-google' } })),
  },
}));

/**
 * The real modules are loaded even where a mock is registered for them, as these logins are what
 * is tested.
 */
const { facebookSignIn } = jest.requireActual<typeof import('./facebookSignIn')>('./facebookSignIn');
const { googleSignIn } = jest.requireActual<typeof import('./googleSignIn')>('./googleSignIn');

test('a build without keys fails at a login, and does not reach the phone, which would end the app', async () => {
  jest.replaceProperty(shop, 'facebook', { appId: '', clientToken: '' });
  await expect(facebookSignIn.signIn()).rejects.toThrow('no keys');
  await expect(googleSignIn.signIn()).rejects.toThrow('not switched on');
  expect(LoginManager.logInWithPermissions).not.toHaveBeenCalled();
  expect(GoogleSignin.signIn).not.toHaveBeenCalled();

  // Puts the shop's own Facebook keys back, without which the login below would still be turned
  // down.
  jest.restoreAllMocks();
  // Google's login rejects until it has been given a client id, so this has to come before
  // signIn().
  googleSignIn.configure('web-client');
  await expect(googleSignIn.signIn()).resolves.toBe('of-google');
  await expect(facebookSignIn.signIn()).resolves.toEqual({ token: 'of-facebook' });
});

test('who has not allowed tracking on an iPhone is known by a token that holds the hash of its nonce', async () => {
  // Without an access token the login falls back on the authentication token, which comes with a
  // nonce.
  jest.mocked(AccessToken.getCurrentAccessToken).mockResolvedValueOnce(null);
  const { token, nonce = '' } = await facebookSignIn.signIn();
  expect(token).toBe('of-iphone');
  expect(nonce).toHaveLength(32);
  const hash = createHash('sha256').update(nonce).digest('hex');
  // Facebook's login gets only the SHA-256 hash as its third argument, while the caller gets the
  // nonce itself and can prove that the two belong together.
  expect(jest.mocked(LoginManager.logInWithPermissions).mock.lastCall?.[2]).toBe(hash);
});
