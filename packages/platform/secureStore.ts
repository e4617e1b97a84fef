import * as SecureStore from 'expo-secure-store';

/** A push message may start the app while the phone is locked. */
const readable = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** Short secrets, kept in the phone's keychain or keystore. */
export const secureStore = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, secret: string): Promise<void> => SecureStore.setItemAsync(key, secret, readable),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
