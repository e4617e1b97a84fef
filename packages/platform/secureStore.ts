import * as SecureStore from 'expo-secure-store';

/** Short secrets, kept in the phone's keychain or keystore. */
export const secureStore = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, secret: string): Promise<void> => SecureStore.setItemAsync(key, secret),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
