import { logError } from '@plovista/core/log/developerLog';

/** An address as it is compared: decoded, and without its fragment. */
export function readableAddress(url: string): string {
  let address = url;
  try {
    address = decodeURIComponent(url);
  } catch (error) {
    logError('Error in decoding url', error);
  }
  return address.replace(/#.*/s, '');
}

/** In the app's own scheme, as in "halvorn-com://cart", what looks like a host belongs to the path. */
export function splitAddress(address: string): { isWeb: boolean; path: string } {
  const [, protocol = '', rest = ''] = /^([a-z][a-z\d+.-]*:)?([^?#]*)/i.exec(address) ?? [];
  const isWeb = /^https?:$/i.test(protocol);
  const path = isWeb ? rest.replace(/^\/\/[^/]*/, '') : rest.replace(/^\/+/, '/');
  return { isWeb, path: path || '/' };
}

/** "products/" and the product's handle, anywhere in an address. */
export const regexProduct = /products\/([^/?^\r\n]+)/;

/** "collections/", the collection's handle, and where there is one the tag that narrows it. */
export const regexCollection = /collections\/([^/?]+)(?:\/([^/?]+))?/;
