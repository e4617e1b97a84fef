import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { encode, fromUint8Array, toUint8Array } from 'js-base64';

const lifetime = 600;

const segment = (content: object) => encode(JSON.stringify(content), true);

/** A web token by which the service knows the shop, good for ten minutes. The secret is base64, whatever it looks like. */
export function signRequestToken(key: string | undefined, secret: string | undefined): string {
  if (!secret) throw new Error('The one-time-code service has no secret to sign with');
  const iat = Math.floor(Date.now() / 1000);
  const signed = `${segment({ alg: 'HS256' })}.${segment({ iss: key, iat, exp: iat + lifetime })}`;
  const signature = hmac(sha256, toUint8Array(secret), new TextEncoder().encode(signed));
  return `${signed}.${fromUint8Array(signature, true)}`;
}
