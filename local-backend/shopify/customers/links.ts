/*
 * Lets customers set a password through a link sent by letter, both for a reset and for a first
 * activation. `sendLink` stores a token in `shop.links` and puts the letter in `shop.outbox`;
 * `setPassword` later looks the token up, checks the password and uses the link up. The mutations
 * differ only in how they get the customer's number and token, either from separate inputs or from
 * a whole URL, and all end in `setPassword`.
 */
import type { CustomerActivateInput, CustomerResetInput } from '@shopify/hydrogen-react/storefront-api-types';
import { numberIn } from '../ids';
import type { Context, Shop } from '../shop';
import { change, faultsOf } from './account';
import { answer, refuse } from './answer';
import type { Customer } from './customer';
import { signIn, signOutEverywhere } from './sessions';

const subjects = { reset: 'Choose a new password', activate: 'Come in: choose a password' };

/** Writes a letter with a link by which its reader sets a password. */
export function sendLink(shop: Shop, customer: Customer, purpose: keyof typeof subjects) {
  const token = shop.newKey(purpose);
  shop.links.set(token, customer);
  const path = `/account/${purpose}/${numberIn(customer.id)}/${token}`;
  shop.outbox.push({ to: customer.email, subject: subjects[purpose], path });
}

function recover(_root: unknown, { email }: { email: string }, { shop }: Context) {
  // Stored addresses are in lower case, so the typed one is trimmed and lowercased before
  // comparing.
  const customer = shop.customers.find((known) => known.email === email.trim().toLowerCase());
  if (!customer) return refuse('UNIDENTIFIED_CUSTOMER', ['email'], 'Nobody is known by this e-mail address.');
  sendLink(shop, customer, 'reset');
  return answer({});
}

/** Sets the password of someone who came by a link; it works once, and ends what was open under the old password. */
export function setPassword(shop: Shop, number = '', token = '', password = '') {
  const customer = shop.links.get(token);
  // The number in the link must belong to the customer whom the token stands for; a known token
  // with another number is refused too.
  if (!customer || numberIn(customer.id) !== number) {
    return refuse('TOKEN_INVALID', null, 'This link has been used or has expired.');
  }
  const faults = faultsOf(shop, { password }, 'input', customer);
  if (faults.length) return answer({}, faults);
  // The link is used up only after the password has passed the checks, so someone whose password
  // was too short can try again with the same link.
  shop.links.delete(token);
  change(customer, { password });
  // Signing out has to come before `signIn`, or the session opened for the answer would be deleted
  // with the old ones.
  signOutEverywhere(shop, customer);
  return answer({ customer, customerAccessToken: signIn(shop, customer) });
}

const byToken =
  <Input extends { password: string }>(tokenIn: (input: Input) => string) =>
  (_root: unknown, { id, input }: { id: string; input: Input }, { shop }: Context) =>
    setPassword(shop, numberIn(id), tokenIn(input), input.password);

function byUrl(shop: Shop, url: string, password: string) {
  // `/account/reset/42/abc?x=1` gives number `42` and token `abc`, as the token stops at a slash,
  // question mark or hash. A URL of another form leaves both undefined, and the defaults of
  // `setPassword` apply.
  const [, number, token] = /\/account\/(?:reset|activate)\/([^/]+)\/([^/?#]+)/.exec(url) ?? [];
  return setPassword(shop, number, token, password);
}

export const linkMutations = {
  customerRecover: recover,
  customerReset: byToken(({ resetToken }: CustomerResetInput) => resetToken),
  customerActivate: byToken(({ activationToken }: CustomerActivateInput) => activationToken),
  customerResetByUrl: (_root: unknown, args: { resetUrl: string; password: string }, { shop }: Context) =>
    byUrl(shop, args.resetUrl, args.password),
  customerActivateByUrl: (
    _root: unknown,
    args: { activationUrl: string; password: string },
    { shop }: Context,
  ) => byUrl(shop, args.activationUrl, args.password),
};
