/*
 * Lets signed-in customers add, change, remove and prefer the addresses in their own book. Each
 * handler is wrapped in `signed`, so it runs only once the access token has led to a customer, and
 * it looks up ids in that customer's list alone. The handlers also keep `defaultAddressId` in step
 * with the list as entries come and go.
 */
import type { MailingAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import { gid } from '../ids';
import { type Address, addressFrom, type MailingAddress } from './address';
import { answer, refuse, signed } from './answer';

const unknownAddress = () => refuse('NOT_FOUND', ['id'], 'This address is not in your address book.');

const elsewhere = ({ country }: MailingAddressInput) =>
  refuse('INVALID', ['address', 'country'], `We do not deliver to ${country}.`);

/**
 * `addressFrom` turns an unknown country into a null code, so a country that was given but left no
 * code is one the shop does not know. A missing or empty country passes.
 */
const isElsewhere = (given: MailingAddressInput, address: Address) =>
  Boolean(given.country) && !address.countryCode;

const add = signed<{ address: MailingAddressInput }>((customer, { address: given }, shop) => {
  const address = addressFrom(given);
  if (isElsewhere(given, address)) return elsewhere(given);
  const id = gid('MailingAddress', shop.newKey('address'));
  const entry: MailingAddress = { __typename: 'MailingAddress', id, ...address };
  customer.addresses.push(entry);
  // Only a customer without a default gets one here, so later additions leave the choice alone.
  customer.defaultAddressId ??= id;
  return answer({ customerAddress: entry });
});

const update = signed<{ id: string; address: MailingAddressInput }>((customer, { id, address: given }) => {
  const entry = customer.addresses.find((known) => known.id === id);
  if (!entry) return unknownAddress();
  const address = addressFrom(given, entry);
  // The country is tested before anything is written, so a refused change leaves the entry as it
  // was. `Object.assign` then alters the entry in place, and it keeps its id.
  return isElsewhere(given, address)
    ? elsewhere(given)
    : answer({ customerAddress: Object.assign(entry, address) });
});

const remove = signed<{ id: string }>((customer, { id }) => {
  if (!customer.addresses.some((known) => known.id === id)) return unknownAddress();
  customer.addresses = customer.addresses.filter((known) => known.id !== id);
  // When the default is removed, the first remaining address takes over, or undefined if the book
  // is now empty.
  if (customer.defaultAddressId === id) customer.defaultAddressId = customer.addresses[0]?.id;
  return answer({ deletedCustomerAddressId: id });
});

const prefer = signed<{ addressId: string }>((customer, { addressId }) => {
  if (!customer.addresses.some(({ id }) => id === addressId)) return unknownAddress();
  customer.defaultAddressId = addressId;
  return answer({ customer });
});

export const addressMutations = {
  customerAddressCreate: add,
  customerAddressUpdate: update,
  customerAddressDelete: remove,
  customerDefaultAddressUpdate: prefer,
};
