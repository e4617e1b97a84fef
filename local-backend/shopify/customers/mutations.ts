/*
 * Answers the mutations by which customers open and change accounts and sign in or out. Input is
 * checked with `faultsOf` before `openAccount` or `change` touches the shop, and faults are
 * returned as data instead of thrown. The ways of signing in all end in `signIn`, which stores a
 * session under an access token; mutations for signed-in customers are wrapped in `signed`, which
 * turns that token back into the customer.
 */
import type {
  CustomerAccessTokenCreateInput,
  CustomerCreateInput,
  CustomerUpdateInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import { demoShopper } from '../../plovista/serverActions';
import type { Context } from '../shop';
import { change, faultsOf, openAccount } from './account';
import { addressMutations } from './addressBook';
import { answer, refuse, signed } from './answer';
import { linkMutations } from './links';
import { takePass } from './multipass';
import { isPassword } from './passwords';
import { isDemoPass, signIn, signOutEverywhere } from './sessions';

function create(_root: unknown, { input }: { input: CustomerCreateInput }, { shop }: Context) {
  const faults = faultsOf(shop, input, 'input');
  return faults.length ? answer({}, faults) : answer({ customer: openAccount(shop, input) });
}

const update = signed<{ customer: CustomerUpdateInput }>((customer, { customer: given }, shop) => {
  // The customer is passed along so that their own e-mail address and phone number do not count as
  // taken.
  const faults = faultsOf(shop, given, 'customer', customer);
  if (faults.length) return answer({}, faults);
  change(customer, given);
  // Without a new password the sessions stay open, and the caller goes on using the token it has.
  if (given.password == null) return answer({ customer });
  // A new password ends every session, this one too, and opens a new one.
  signOutEverywhere(shop, customer);
  return answer({ customer, customerAccessToken: signIn(shop, customer) });
});

function signInWithPassword(
  _root: unknown,
  { input }: { input: CustomerAccessTokenCreateInput },
  { shop }: Context,
) {
  const customer = shop.customers.find(({ email }) => email === input.email.trim().toLowerCase());
  // An invited customer without a password fails here before any digest is compared, and gets the
  // same refusal as an unknown address or a wrong password.
  return customer?.password && isPassword(input.password, customer.password)
    ? answer({ customerAccessToken: signIn(shop, customer) })
    : refuse('UNIDENTIFIED_CUSTOMER', null, 'Nobody is known by this e-mail address and password.');
}

const demoPass = {
  email: demoShopper.email,
  first_name: demoShopper.firstName,
  last_name: demoShopper.lastName,
  phone: demoShopper.phone,
};

/** Another service of the shop vouches for someone, who gets an account if there is none. */
function signInWithPass(_root: unknown, { multipassToken }: { multipassToken: string }, { shop }: Context) {
  const isDemo = isDemoPass(multipassToken);
  // The demo pass skips `takePass`, which accepts a token only once, so it can be used again and
  // again.
  const pass = isDemo ? demoPass : takePass(multipassToken);
  if (!pass)
    return refuse('INVALID_MULTIPASS_REQUEST', ['multipassToken'], 'This pass is not valid any more.');
  const email = pass.email.toLowerCase();
  // The demo's shopper is sought by id first, then anyone by e-mail address; an account is opened
  // only when both searches find nobody.
  const customer =
    // The demo's shopper may have changed her address.
    shop.customers.find(({ id }) => isDemo && id === demoShopper.id) ??
    shop.customers.find((known) => known.email === email) ??
    openAccount(shop, { email, firstName: pass.first_name, lastName: pass.last_name, phone: pass.phone });
  // For the demo the pass itself becomes the access token, so signing in again renews the same
  // session. Otherwise undefined makes `signIn` draw a new key.
  return answer({ customerAccessToken: signIn(shop, customer, isDemo ? multipassToken : undefined) });
}

export const customerMutations = {
  customerCreate: create,
  customerUpdate: update,
  customerAccessTokenCreate: signInWithPassword,
  customerAccessTokenCreateWithMultipass: signInWithPass,
  customerAccessTokenRenew: signed((customer, _args, shop) =>
    answer({ customerAccessToken: signIn(shop, customer) }),
  ),
  customerAccessTokenDelete: signed((_customer, { customerAccessToken: token }, shop) => {
    // Only the session of the token that was sent is ended; the customer's other sessions stay
    // open.
    shop.sessions.delete(token);
    return answer({ deletedAccessToken: token, deletedCustomerAccessTokenId: token });
  }),
  ...linkMutations,
  ...addressMutations,
};
