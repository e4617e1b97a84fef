import { isRecord } from '@plovista/platform/isRecord';
import { decode } from 'js-base64';

const parts = (token: string) =>
  token
    .split('.')
    .slice(0, 2)
    .map((part): unknown => JSON.parse(decode(part)));

/** What a web token says. Its signature is for the shop to check, to which its content goes. */
export function decodeJWT(token: string): { header: unknown; payload: unknown } {
  const [header, payload] = parts(token);
  return { header, payload };
}

function textAfter(mark: string, url: string): string {
  const start = url.indexOf(mark);
  const text = start < 0 ? '' : url.slice(start + mark.length);
  if (!text) throw new Error(`The one-time-code service gave an address without "${mark}"`);
  return text;
}

/** What the shop lets the customer in by, from the address that the service gives. */
export const readMultipassToken = (url: string): string => textAfter('multipass/', url);

/** The customer's e-mail address and password, from the address that the service gives in place of a pass. */
export function readCredentials(url: string): { username: string; password: string } {
  const [token = ''] = textAfter('logintoken=', url).split('&');
  const { payload } = decodeJWT(token);
  const { jti, iss } = isRecord(payload) ? payload : {};
  if (typeof jti !== 'string' || typeof iss !== 'string') throw new Error('The login token names nobody');
  return { username: jti, password: iss };
}
