import type { Shop } from '../shop';
import { daysFrom, moment } from '../time';
import type { Customer } from './customer';

export function signIn(shop: Shop, customer: Customer, accessToken = shop.newKey('access')) {
  const session = { customer, expiresAt: moment(daysFrom(new Date(), 30)) };
  shop.sessions.set(accessToken, session);
  return { accessToken, expiresAt: session.expiresAt };
}

/** The customer whom an access token stands for; nobody once it has expired. */
export function customerOf(shop: Shop, accessToken: string): Customer | undefined {
  const session = shop.sessions.get(accessToken);
  return session && Date.parse(session.expiresAt) > Date.now() ? session.customer : undefined;
}

export function signOutEverywhere(shop: Shop, customer: Customer) {
  for (const [token, session] of shop.sessions)
    if (session.customer === customer) shop.sessions.delete(token);
}
