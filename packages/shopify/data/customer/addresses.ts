/*
 * Reads and changes a customer's addresses. Creating and updating depend on the access token: with
 * one, the address is cut down to the fields that the API takes and sent to the shop; without one,
 * it is stored on the phone as the form gave it. Listing, deleting and choosing the default go to
 * the shop in either case.
 */
import type { Customer, MailingAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import pick from 'lodash/pick';
import { mutate } from '../client/mutate';
import { query } from '../client/operation';
import type { StorefrontClient } from '../client/StorefrontClient';
import { leaves } from '../fields/common';
import { variable } from '../fields/fieldTree';
import { getLocalAddress, setLocalAddress } from './guestAddress';
import { customerErrors } from './selections';

/** An address as forms hold it: with its id in the address book, and with fields of their own. */
export interface FormAddress extends MailingAddressInput {
  id?: string;
  /**
   * Lets a form pass its own fields, such as `email` or `formatted`, which `mailingAddress`
   * removes before sending.
   */
  [field: string]: unknown;
}

interface AddressParams {
  accessToken?: string;
  address?: FormAddress;
}

/** What the API takes of an address. It refuses one that holds anything else. */
export const addressFields = [
  'address1',
  'address2',
  'city',
  'company',
  'country',
  'firstName',
  'lastName',
  'phone',
  'province',
  'zip',
] as const;

/**
 * `pick` copies the fields that are there, even empty ones, so '' clears a line while an absent
 * field is not sent. The id is dropped too, which is why an update passes it separately.
 */
export const mailingAddress = (address: FormAddress = {}): MailingAddressInput =>
  pick(address, addressFields);

/** Takes the stored user, which is null after a logout. */
function customerAddressList(client: StorefrontClient, user?: { accessToken?: unknown } | null) {
  const entry = {
    ...leaves('id', 'firstName', 'lastName', 'address1', 'address2', 'city', 'province', 'provinceCode'),
    ...leaves('company', 'country', 'countryCodeV2', 'phone', 'zip', 'formatted'),
  };
  // Asks for the first 100 addresses and for no page information, so any beyond that do not show.
  // The default address comes as an id alone, to be matched with an entry of the list.
  const fields = {
    customer: {
      __args: { customerAccessToken: variable('String!', user?.accessToken) },
      defaultAddress: leaves('id'),
      addresses: { __args: { first: 100 }, edges: { node: entry } },
    },
  };
  return client.gqlQuery<{ customer: Pick<Customer, 'defaultAddress' | 'addresses'> | null }>(
    query({ fields }),
  );
}

/** Someone who is not logged in has one address, on the phone. */
async function customerAddressCreate(client: StorefrontClient, { accessToken, address }: AddressParams = {}) {
  // An empty token counts as none. The whole form is kept, with its extra fields, so that it can
  // be filled in again from `getLocalAddress`.
  if (!accessToken) return setLocalAddress(address);
  const args = {
    address: variable('MailingAddressInput!', mailingAddress(address)),
    customerAccessToken: variable('String!', accessToken),
  };
  const answer = { customerAddress: leaves('id', 'address1'), ...customerErrors };
  return mutate(client, 'customerAddressCreate', args, answer);
}

async function customerAddressUpdate(client: StorefrontClient, { accessToken, address }: AddressParams = {}) {
  // For a guest this is the same as creating: the new address replaces the old one, and no id is
  // needed.
  if (!accessToken) return setLocalAddress(address);
  const args = {
    customerAccessToken: variable('String!', accessToken),
    id: variable('ID!', address?.id),
    address: variable('MailingAddressInput!', mailingAddress(address)),
  };
  const answer = { customerAddress: leaves('address1'), ...customerErrors };
  return mutate(client, 'customerAddressUpdate', args, answer);
}

/**
 * Has no branch for guests, so the address on the phone is not touched here.
 */
function customerAddressDelete(
  client: StorefrontClient,
  { accessToken, id }: { accessToken?: string; id?: string } = {},
) {
  const args = { customerAccessToken: variable('String!', accessToken), id: variable('ID!', id) };
  const answer = { ...customerErrors, deletedCustomerAddressId: true };
  return mutate(client, 'customerAddressDelete', args, answer);
}

/**
 * The token is named `customerAccessToken` here, not `accessToken` as in the methods above.
 * Passing the other name would send the request without a token.
 */
function customerDefaultAddressUpdate(
  client: StorefrontClient,
  { customerAccessToken, addressId }: { customerAccessToken?: string; addressId?: string } = {},
) {
  const args = {
    customerAccessToken: variable('String!', customerAccessToken),
    addressId: variable('ID!', addressId),
  };
  return mutate(client, 'customerDefaultAddressUpdate', args, { ...customerErrors, customer: leaves('id') });
}

export const addressMethods = {
  customerAddressList,
  // Wrapped in `node` to match an edge of the shop's address list; `node` is null while nothing is
  // stored.
  getLocalAddress: async () => ({ node: await getLocalAddress() }),
  customerAddressCreate,
  customerAddressUpdate,
  customerAddressDelete,
  customerDefaultAddressUpdate,
};
