import { type Call, jsonOf, type Reply } from '../http';
import { readIdToken } from '../idToken';
import { change, faultsOf, openAccount } from '../shopify/customers/account';
import type { Customer } from '../shopify/customers/customer';
import { issuePass } from '../shopify/customers/multipass';
import type { Shop } from '../shopify/shop';

/** Numbers that a till has noted with an e-mail address. Their owners get an account when they first come. */
const notedAtTills: Record<string, string> = { '+919000000007': 'till-guest@halvorn.example' };

const hasPhone = (customer: Customer, phone: string) =>
  customer.addresses.some((address) => address.phone === phone);

const namesOf = ({ firstName, lastName }: Customer) => ({ first_name: firstName, last_name: lastName });

const letIn = (status: string, { email }: Customer) => ({ status, multipassToken: issuePass({ email }) });

/** Finds out who comes with a number. */
function recognise(shop: Shop, phone: string) {
  const owner = shop.customers.find((customer) => customer.phone === phone);
  if (owner?.email) return letIn('phone-and-email-exist-in-single-profile', owner);
  if (owner) return { status: 'phone-exist-in-profile-email-not-exist', ...namesOf(owner) };

  const [reached, ...others] = shop.customers.filter((customer) => hasPhone(customer, phone));
  if (reached && others.length === 0) return letIn('phone-exists-in-addresses-email-in-profile', reached);
  if (reached) {
    const profiles = [reached, ...others].map((customer) => ({
      email: customer.email,
      ...namesOf(customer),
    }));
    return { status: 'phone-exists-in-multiple-addresses-not-in-profile', profile_list: profiles };
  }

  const email = notedAtTills[phone];
  if (email) return letIn('phone-not-exist-email-auto-created', openAccount(shop, { email, phone }));
  return { status: 'phone-not-exist' };
}

/** Gives the account with this address to the number, or a new one. */
function link(shop: Shop, phone: string, email: string, names: { firstName?: string; lastName?: string }) {
  const known = shop.customers.find((customer) => customer.email === email.toLowerCase());
  // A number opens the account of somebody else only where they have given it themselves.
  if (known && known.phone !== phone && !hasPhone(known, phone)) {
    return { status: false, error: 'There is an account with this e-mail address.' };
  }
  const account = known ?? shop.customers.find((customer) => customer.phone === phone);
  const details = { email, phone, ...names };
  const [fault] = faultsOf(shop, details, 'customer', account);
  if (fault) return { status: false, error: fault.message };
  if (account) change(account, details);
  return { response: letIn('linked', account ?? openAccount(shop, details)) };
}

/** Logs in whom Firebase has signed in by a phone number, which the shop may know in several ways. */
export function logInByPhone(shop: Shop, call: Call): Reply {
  const { firebase_token, email, first_name, last_name } = jsonOf(call) ?? {};
  const phone = readIdToken(firebase_token)?.phone_number;
  if (!phone) return { status: 401, body: { error: 'Nobody is signed in.' } };
  if (email === undefined) return { body: { response: recognise(shop, phone) } };
  const names = { firstName: String(first_name ?? ''), lastName: String(last_name ?? '') };
  return { body: link(shop, phone, String(email), names) };
}
