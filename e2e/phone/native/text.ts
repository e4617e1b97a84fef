export const toBytes = (text: string): Uint8Array =>
  Uint8Array.from(unescape(encodeURIComponent(text)), (letter) => letter.charCodeAt(0));

export const toText = (bytes: Uint8Array): string =>
  decodeURIComponent(escape(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')));

/** The phones' engine writes UTF-8; reading it is left to the app's libraries. */
export class TextEncoder {
  encode(text = ''): Uint8Array {
    return toBytes(String(text));
  }
}
