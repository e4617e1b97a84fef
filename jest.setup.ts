declare global {
  var nodeFetch: typeof fetch;
}

Object.defineProperty(globalThis, 'fetch', { value: nodeFetch, writable: true, configurable: true });

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-async-storage/async-storage', () => {
  const storage = require('@react-native-async-storage/async-storage/jest/async-storage-mock');
  const { unlessLocked } = require('@plovista/platform/testing/phoneLock');
  for (const name of ['multiGet', 'multiSet', 'multiRemove'])
    storage[name] = unlessLocked('Failed to read storage file.', storage[name]);
  return storage;
});

// Others may be using the machine too. What never comes is given up before the test is.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 60_000 });
  return library;
});

const mockKeychain = new Map<string, string>();
jest.mock('expo-secure-store', () => {
  const { phoneLock, unlessLocked } = require('@plovista/platform/testing/phoneLock');
  const refusal = 'User interaction is not allowed.';
  return {
    getItemAsync: unlessLocked(refusal, async (key: string) => mockKeychain.get(key) ?? null),
    setItemAsync: unlessLocked(
      refusal,
      async (key: string, secret: string) => void mockKeychain.set(key, secret),
    ),
    // It doesn't tell that it has failed.
    deleteItemAsync: async (key: string) => void (phoneLock.isLocked || mockKeychain.delete(key)),
  };
});

// Its SDKs need a phone.
jest.mock('@plovista/platform/monitoring', () => ({
  monitoring: {
    log: jest.fn(),
    recordError: jest.fn(),
    setUserId: jest.fn(),
    setAttribute: jest.fn(),
    startTrace: () => ({ putAttribute: jest.fn(), stop: jest.fn() }),
  },
}));

// Tests have a build with Firebase's files, and its answers from here.
jest.mock('@react-native-firebase/app', () => ({ getApps: () => [{}] }));
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  getAppInstanceId: jest.fn(async () => null),
  logEvent: jest.fn(),
  setUserId: jest.fn(),
  setUserProperty: jest.fn(),
}));
jest.mock('@react-native-firebase/installations', () => ({
  getInstallations: jest.fn(),
  getId: jest.fn(async () => 'installation-1'),
}));
jest.mock('@preeternal/react-native-cookie-manager', () => ({ clearAllStores: async () => true }));
jest.mock('klaviyo-react-native-sdk', () => ({
  Klaviyo: { initialize: jest.fn(), setProfile: jest.fn(), createEvent: jest.fn() },
}));

// Push messages, logins by other services and the checkout sheet need a phone as well. A test that has some puts its own
// recorder in this place.
jest.mock('@plovista/platform/push', () => jest.requireActual('@plovista/platform/push.web'));
jest.mock('@plovista/platform/firebaseAuth', () => jest.requireActual('@plovista/platform/firebaseAuth.web'));
jest.mock('@plovista/platform/facebook', () => jest.requireActual('@plovista/platform/facebook.web'));
jest.mock('@plovista/platform/remoteConfig', () => jest.requireActual('@plovista/platform/remoteConfig.web'));
jest.mock('@plovista/platform/storeReview', () => jest.requireActual('@plovista/platform/storeReview.web'));
jest.mock('@plovista/platform/trackingConsent', () =>
  jest.requireActual('@plovista/platform/trackingConsent.web'),
);
jest.mock('@plovista/platform/googleSignIn', () => jest.requireActual('@plovista/platform/googleSignIn.web'));
jest.mock('@plovista/platform/facebookSignIn', () =>
  jest.requireActual('@plovista/platform/facebookSignIn.web'),
);
jest.mock('@plovista/platform/checkoutSheet', () =>
  jest.requireActual('@plovista/platform/checkoutSheet.web'),
);

// A test plays the page in a web view with `webPage` of this module. The library's own JavaScript runs above it.
jest.mock('react-native-webview', () => jest.requireActual('@plovista/platform/testing/webView').library);
jest.mock(
  'react-native-webview/lib/RNCWebViewNativeComponent',
  () => jest.requireActual('@plovista/platform/testing/webView').nativeView,
);
jest.mock(
  'react-native-webview/lib/NativeRNCWebViewModule',
  () => jest.requireActual('@plovista/platform/testing/webView').nativeModule,
);

// Icons draw at once, as they do in the app, whose font is part of it.
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), isLoaded: () => true }));

jest.mock('expo-crypto', () => ({
  randomUUID: () => require('node:crypto').randomUUID(),
  getRandomBytes: (count: number) => require('node:crypto').randomBytes(count),
}));

jest.mock('expo-video', () => ({
  useVideoPlayer: () => ({ play: jest.fn(), pause: jest.fn() }),
  VideoView: () => null,
}));

export {};
