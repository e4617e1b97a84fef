/*
 * Checks and applies the details of a customer account. `faultsOf` only reads and reports, while
 * `change` writes onto the customer without checking anything, so code that takes a shopper's
 * input has to call `faultsOf` first and stop when it returns faults. `openAccount` builds an
 * empty customer, lets `change` fill it and adds it to `shop.customers`, the same list that the
 * checks for taken e-mail addresses and phone numbers search.
 */
import type { CustomerErrorCode, CustomerUpdateInput } from '@shopify/hydrogen-react/storefront-api-types';
import { gid } from '../ids';
import type { Shop } from '../shop';
import { moment } from '../time';
import type { Customer } from './customer';
import { hashed } from './passwords';

export interface Fault {
  code: CustomerErrorCode;
  field: readonly string[] | null;
  message: string;
}

const emailForm = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
const phoneForm = /^\+\d{8,15}$/;

/** What is wrong with an account's details, each fault told at its field below `root`. */
export function faultsOf(shop: Shop, given: CustomerUpdateInput, root: string, own?: Customer): Fault[] {
  const { email, phone, password } = given;
  // An update passes the customer as `own`, who is left out by object identity; otherwise keeping
  // one's own e-mail address would count as TAKEN.
  const others = shop.customers.filter((customer) => customer !== own);
  const faults: Fault[] = [];
  const check = (holds: boolean, code: CustomerErrorCode, name: string, message: string) => {
    // Only the first fault of a field is kept, so the order of the checks matters: an e-mail of
    // one space fails both BLANK and INVALID, and only BLANK is reported.
    const isFirst = !faults.some(({ field }) => field?.[1] === name);
    if (holds && isFirst) faults.push({ code, field: [root, name], message });
  };
  if (email != null) {
    check(!email.trim(), 'BLANK', 'email', 'Please enter an e-mail address.');
    check(!emailForm.test(email), 'INVALID', 'email', 'This is not an e-mail address.');
    const isTaken = others.some((other) => other.email === email.toLowerCase());
    check(isTaken, 'TAKEN', 'email', 'There is an account with this e-mail address.');
  }
  if (phone) {
    check(!phoneForm.test(phone), 'INVALID', 'phone', 'Please enter the phone number with its country code.');
    const isTaken = others.some((other) => other.phone === phone);
    check(isTaken, 'TAKEN', 'phone', 'There is an account with this phone number.');
  }
  if (password != null) {
    const hasBlanks = password !== password.trim();
    check(
      hasBlanks,
      'PASSWORD_STARTS_OR_ENDS_WITH_WHITESPACE',
      'password',
      'A password must not begin or end with a blank.',
    );
    check(password.length < 5, 'TOO_SHORT', 'password', 'A password needs at least five characters.');
  }
  return faults;
}

/** Takes over what was given; what was not stays. */
export function change(customer: Customer, given: CustomerUpdateInput) {
  const { email, password, firstName, lastName, phone, acceptsMarketing } = given;
  // The address is stored in lower case because the lookups by e-mail compare with a lowercased
  // one. Null and undefined both keep the old address.
  customer.email = email?.toLowerCase() ?? customer.email;
  customer.password = password == null ? customer.password : hashed(password);
  customer.firstName = firstName === undefined ? customer.firstName : firstName;
  customer.lastName = lastName === undefined ? customer.lastName : lastName;
  // Undefined keeps the number, but null or an empty text clears it to null, which is why
  // `faultsOf` skips an empty phone.
  customer.phone = phone === undefined ? customer.phone : phone || null;
  customer.acceptsMarketing = acceptsMarketing ?? customer.acceptsMarketing;
  customer.updatedAt = moment();
}

export function openAccount(shop: Shop, details: CustomerUpdateInput): Customer {
  const customer: Customer = {
    __typename: 'Customer',
    id: gid('Customer', 7_200_000_000_001 + shop.accountsOpened++),
    email: '',
    password: undefined,
    firstName: null,
    lastName: null,
    phone: null,
    tags: [],
    note: '',
    acceptsMarketing: false,
    addresses: [],
    defaultAddressId: undefined,
    metafields: {},
    createdAt: moment(),
    updatedAt: moment(),
  };
  change(customer, details);
  shop.customers.push(customer);
  return customer;
}
