import { createPrivateKey, sign as signBytes } from 'node:crypto';
import type { SignedCode } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';

/**
 * The demo shop signs with the first test key pair of RFC 8032, which everybody knows, so its signatures protect
 * nothing. A real shop's platform keeps a key of its own; an app trusts the one whose public half its `shop.json`
 * holds.
 */
const testSeed = '9d61b19deffd5a60ba844af492ec2cc44449c5697b326919703bac031cae7f60';

const base64url = (text: string, encoding: 'hex' | 'base64') =>
  Buffer.from(text, encoding).toString('base64url');

const key = createPrivateKey({
  format: 'jwk',
  key: {
    kty: 'OKP',
    crv: 'Ed25519',
    d: base64url(testSeed, 'hex'),
    x: base64url(shop.codePublicKey, 'base64'),
  },
});

/** The Ed25519 signature of the text's UTF-8 bytes, in base64. */
export const sign = (code: string): string =>
  signBytes(null, Buffer.from(code, 'utf8'), key).toString('base64');

export const signed = (code: string): Required<SignedCode> => ({ code, signature: sign(code) });
