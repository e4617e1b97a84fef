import AsyncStorage from '@react-native-async-storage/async-storage';

/**
 * Android writes texts of any length, and never gives back one of more than 2 MB. That counts as none, or whoever waits for it
 * could not write its key again. Android 8 and older tell of it in other words.
 */
const isOutOfReach = (error: unknown) =>
  /too big to fit into CursorWindow|Couldn't read row \d+, col \d+ from CursorWindow/.test(String(error));

async function get(key: string): Promise<string | null> {
  try {
    return await AsyncStorage.getItem(key);
  } catch (error) {
    if (isOutOfReach(error)) return null;
    throw error;
  }
}

/** The phone's key-value storage of texts; in a browser, its local storage. `get` fails while the phone doesn't let it be read. */
export const storage = {
  get,
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  /** All at once, by their keys. */
  setAll: (texts: Record<string, string>): Promise<void> => AsyncStorage.multiSet(Object.entries(texts)),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
