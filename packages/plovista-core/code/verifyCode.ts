import { ed25519 } from '@noble/curves/ed25519.js';
import { shop } from '@plovista/platform/shop';
import { toUint8Array } from 'js-base64';

// The library would first make a table, which pays off after many signatures. A start of the app verifies one or two.
ed25519.Point.BASE.precompute(1);

/** The code texts that were verified, by their signatures: a check takes a phone as long as two frames. */
const verified = new Map<string, string>();

/**
 * Whether a code text from the network was signed by the shop's platform: `signature` is the Ed25519 signature of
 * its UTF-8 bytes, in base64. Everything that arrives as code passes here before it runs.
 */
export function verifyCode(code: string, signature: unknown): boolean {
  if (typeof signature !== 'string' || signature === '') return false;
  if (verified.get(signature) === code) return true;
  try {
    const bytes = new TextEncoder().encode(code);
    const isSigned = ed25519.verify(toUint8Array(signature), bytes, toUint8Array(shop.codePublicKey));
    if (isSigned) verified.set(signature, code);
    return isSigned;
  } catch {
    return false;
  }
}
