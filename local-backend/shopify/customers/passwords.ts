import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

// Few rounds: nothing but this machine stands behind these passwords, and tests sign in often.
const digest = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

export function hashed(password: string): string {
  const salt = randomBytes(8).toString('hex');
  return `${salt}.${digest(password, salt).toString('hex')}`;
}

export function isPassword(password: string, stored: string): boolean {
  const [salt = '', hash = ''] = stored.split('.');
  return timingSafeEqual(digest(password, salt), Buffer.from(hash, 'hex'));
}
