import { createHmac, timingSafeEqual } from 'node:crypto';
import values from '../../shop.json';

const key = Buffer.from(values.otp.secret, 'base64');

const signatureOf = (text: string) => createHmac('sha256', key).update(text).digest();

const read = (part: string): unknown => JSON.parse(Buffer.from(part, 'base64url').toString());

/** Whether a call comes from the shop's own app: its token was signed with the shop's secret, and is still good. */
export function isFromTheApp(authorization = ''): boolean {
  const [header = '', claims = '', signature = ''] = authorization.replace(/^Bearer /, '').split('.');
  const given = Buffer.from(signature, 'base64url');
  const expected = signatureOf(`${header}.${claims}`);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return false;
  const { alg } = read(header) as { alg?: string };
  const { iss, exp = 0 } = read(claims) as { iss?: string; exp?: number };
  return alg === 'HS256' && iss === values.otp.key && exp > Date.now() / 1000;
}
