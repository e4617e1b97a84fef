import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { encode, fromUint8Array, toUint8Array } from 'js-base64';

const lifetime = 600;

const segment = (content: object) => encode(JSON.stringify(content), true);

/** A web token by which the service knows the shop, good for ten minutes. The secret is base64, whatever it looks like. */
export function signRequestToken(
  key: string | undefined,
  secret: string | undefined,
  now = Date.now(),
): string {
  if (!secret) throw new Error('The one-time-code service has no secret to sign with');
  const iat = Math.floor(now / 1000);
  const signed = `${segment({ alg: 'HS256' })}.${segment({ iss: key, iat, exp: iat + lifetime })}`;
  const signature = hmac(sha256, toUint8Array(secret), new TextEncoder().encode(signed));
  return `${signed}.${fromUint8Array(signature, true)}`;
}

/** Milliseconds. Clocks that differ by less are no reason for a refusal. */
const tolerance = 60_000;

/**
 * The time by the clock of a service that has refused a token, where the phone's is wrong. Anything that is no date gives
 * nothing: a token without an end would be good for ever.
 */
export function readOtherTime(date: string | undefined): number | undefined {
  const time = Date.parse(date ?? '');
  return Math.abs(time - Date.now()) > tolerance ? time : undefined;
}
