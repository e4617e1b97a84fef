import AsyncStorage from '@react-native-async-storage/async-storage';

/** The phone's key-value storage of texts; in a browser, its local storage. */
export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  /** All at once, by their keys. */
  setAll: (texts: Record<string, string>): Promise<void> => AsyncStorage.multiSet(Object.entries(texts)),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
