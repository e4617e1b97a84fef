import { demoShopper } from '../../plovista/serverActions';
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
  const isOpen = session && Date.parse(session.expiresAt) > Date.now();
  return isOpen && shop.customers.includes(session.customer) ? session.customer : undefined;
}

/** With this one, the demo's own pages sign in again and again. It ends only with the account. */
export const isDemoPass = (accessToken: string) => accessToken === demoShopper.accessToken;

export function signOutEverywhere(shop: Shop, customer: Customer) {
  for (const [token, session] of shop.sessions)
    if (session.customer === customer && !isDemoPass(token)) shop.sessions.delete(token);
}
