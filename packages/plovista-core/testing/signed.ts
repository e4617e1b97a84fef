import { createPrivateKey, sign } from 'node:crypto';
import type { SignedCode } from '../types';

/** The published test key whose public half the demo shop's settings hold. */
const seed = '9d61b19deffd5a60ba844af492ec2cc44449c5697b326919703bac031cae7f60';

const key = createPrivateKey({
  key: Buffer.from(`302e020100300506032b657004220420${seed}`, 'hex'),
  format: 'der',
  type: 'pkcs8',
});

/** A code text as the platform's backend would send it. */
export const signed = (code: string): Required<SignedCode> => ({
  code,
  signature: sign(null, Buffer.from(code), key).toString('base64'),
});
