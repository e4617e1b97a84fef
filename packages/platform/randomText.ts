import * as Crypto from 'expo-crypto';

const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Letters and digits that nobody can guess. */
export function randomText(length: number): string {
  let text = '';
  while (text.length < length) {
    // Of the 256 values only the first 248 are shared out evenly.
    for (const byte of Crypto.getRandomBytes(length)) {
      if (byte < 248 && text.length < length) text += characters[byte % characters.length];
    }
  }
  return text;
}
