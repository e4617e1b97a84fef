import { createHmac } from 'node:crypto';
import type { Call, Reply } from '../../http';
import { readIdToken } from '../../idToken';
import type { Shop } from '../shop';
import { change, openAccount } from './account';

/** The loyalty service has a password of its own for each customer whom it lets in. */
const passwordFor = (email: string) => createHmac('sha256', 'demo-growave').update(email).digest('hex');

const sentToken = /name="access_token"(?:\r\n[^\r\n]+)*\r\n\r\n([^\r\n]*)/;

/** Lets in whom Firebase has signed in by an e-mail address, by the customer's new password. */
export function growaveLogin(shop: Shop, { body }: Call): Reply {
  const { email } = readIdToken(sentToken.exec(body)?.[1]) ?? {};
  if (!email) return { status: 401, body: { error: 'This sign-in does not prove who it is.' } };
  const customer = shop.customers.find((known) => known.email === email) ?? openAccount(shop, { email });
  const password = passwordFor(email);
  change(customer, { password });
  return { body: { email, password } };
}
