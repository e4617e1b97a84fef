import {
  createCipheriv,
  createDecipheriv,
  createHash,
  createHmac,
  randomBytes,
  timingSafeEqual,
} from 'node:crypto';

/** What another service of the shop says of someone whom it has signed in. */
export interface Pass {
  email: string;
  created_at: string;
  first_name?: string;
  last_name?: string;
  phone?: string;
  tag_string?: string;
}

/** The secret that the shop shares with the services that sign customers in; the demo shop's, unless one is set. */
const secret = process.env.MULTIPASS_SECRET ?? 'demo-multipass-secret-of-halvorn';

const key = createHash('sha256').update(secret).digest();
const cipherKey = key.subarray(0, 16);
const signatureOf = (text: Buffer) => createHmac('sha256', key.subarray(16)).update(text).digest();

const validFor = 15 * 60_000;

export function issuePass(pass: Omit<Pass, 'created_at'>): string {
  const start = randomBytes(16);
  const cipher = createCipheriv('aes-128-cbc', cipherKey, start);
  const content = JSON.stringify({ ...pass, created_at: new Date().toISOString() });
  const text = Buffer.concat([start, cipher.update(content, 'utf8'), cipher.final()]);
  return Buffer.concat([text, signatureOf(text)]).toString('base64url');
}

const used = new Set<string>();

/** Each pass lets in only once. */
export function takePass(token: string): Pass | undefined {
  const pass = used.has(token) ? undefined : readPass(token);
  if (pass) used.add(token);
  return pass;
}

/** What a pass says, when it was signed with the shop's secret and is fresh. */
export function readPass(token: string): Pass | undefined {
  const bytes = Buffer.from(token, 'base64url');
  if (bytes.length < 64) return undefined;
  const text = bytes.subarray(0, -32);
  if (!timingSafeEqual(signatureOf(text), bytes.subarray(-32))) return undefined;
  const cipher = createDecipheriv('aes-128-cbc', cipherKey, text.subarray(0, 16));
  const content = Buffer.concat([cipher.update(text.subarray(16)), cipher.final()]).toString('utf8');
  const pass = JSON.parse(content) as Pass;
  return pass.email && Date.now() - Date.parse(pass.created_at) < validFor ? pass : undefined;
}
