/*
 * Holds the calls that create, change, recover, read and delete a customer's account. Most build
 * typed variables and a selection and pass them to `mutate`; reading goes through `gqlQuery`, and
 * two calls go to the platform's services instead of the shop's API. Parameters default to an
 * empty object, so a call without them still gets as far as the request or the check. None of them
 * stores the tokens that come back; that is left to the caller.
 */
import type { Customer, CustomerUpdateInput } from '@shopify/hydrogen-react/storefront-api-types';
import pickBy from 'lodash/pickBy';
import { mutate } from '../client/mutate';
import { mutation, query } from '../client/operation';
import type { StorefrontClient } from '../client/StorefrontClient';
import { storeToken } from '../client/storefrontAccess';
import { leaves } from '../fields/common';
import { type Arguments, variable } from '../fields/fieldTree';
import { deleteAccount } from './deleteAccount';
import { accessTokenRecord, customerErrors, customerRecord } from './selections';

interface Profile {
  email?: string;
  password?: string;
  firstName?: string;
  lastName?: string;
  phone?: string;
}

interface NewProfile extends Profile {
  acceptsMarketing?: boolean;
}

function customerCreate(
  client: StorefrontClient,
  { email, password, firstName, lastName, phone, acceptsMarketing }: NewProfile = {},
) {
  // Email and password stay outside `pickBy`, so they are part of the input even when empty and
  // the shop can answer with an error about them. A `phone` of '' is dropped, and so is an
  // `acceptsMarketing` of false, which is then the same as not given.
  const input = { ...pickBy({ firstName, lastName, phone, acceptsMarketing }, Boolean), email, password };
  const args = { input: variable('CustomerCreateInput!', input) };
  return mutate(client, 'customerCreate', args, { ...customerRecord, ...customerErrors });
}

/** What is empty stays as it is. A new password ends the session, and the answer brings the next one's token. */
function customerUpdate(
  client: StorefrontClient,
  { accessToken, email, password, firstName, lastName, phone }: Profile & { accessToken?: string } = {},
) {
  // `Boolean` drops '' as well as undefined, so this method cannot clear a name or a phone number
  // once it is set.
  const customer: CustomerUpdateInput = pickBy({ firstName, lastName, phone, email, password }, Boolean);
  const args = {
    customer: variable('CustomerUpdateInput!', customer),
    customerAccessToken: variable('String!', accessToken),
  };
  return mutate(client, 'customerUpdate', args, {
    ...customerRecord,
    ...accessTokenRecord,
    ...customerErrors,
  });
}

/** Sends the letter with the link that `resetPassword` gets its id and token from. */
const customerRecover = (client: StorefrontClient, { email }: { email?: string } = {}) =>
  mutate(client, 'customerRecover', { email: variable('String!', email) }, customerErrors);

function resetPassword(
  client: StorefrontClient,
  { id, resetToken, password }: { id?: string; resetToken?: string; password?: string } = {},
) {
  const args = {
    id: variable('ID!', id),
    input: variable('CustomerResetInput!', { resetToken, password }),
  };
  return mutate(client, 'customerReset', args, {
    ...customerRecord,
    ...accessTokenRecord,
    ...customerErrors,
  });
}

/**
 * `customer` can be null in the answer, so callers have to check it before reading a field.
 */
function getCustomerInfo(client: StorefrontClient, { accessToken }: { accessToken?: string } = {}) {
  const fields = {
    customer: {
      __args: { customerAccessToken: variable('String!', accessToken) },
      ...leaves('email', 'firstName', 'lastName', 'id', 'tags', 'displayName', 'phone'),
      ...leaves('createdAt', 'numberOfOrders', 'updatedAt'),
      defaultAddress: {
        ...leaves('id', 'address1', 'address2', 'city', 'country', 'company', 'countryCode'),
        ...leaves('firstName', 'lastName', 'province', 'provinceCode', 'zip', 'phone'),
      },
    },
  };
  return client.gqlQuery<{ customer: Customer | null }>(query({ fields }));
}

/**
 * Rejects only when both values are missing. With just one of them the call goes on to
 * `deleteAccount`, which answers with an `error` and sends nothing.
 */
async function deleteUserAccount(
  client: StorefrontClient,
  { email, accessToken }: { email?: string; accessToken?: string } = {},
) {
  // The failure is this text itself, not an error that holds it.
  if (!email && !accessToken) throw 'Email or Access Token is required';
  const storeAccessToken = storeToken(client.config);
  return deleteAccount({ email, accessToken, storeUrl: client.baseUrl, storeAccessToken });
}

interface Notes {
  customerAccessToken?: string;
  tags?: string[];
  note?: string;
  metafields?: Arguments[];
}

/** Changes what the shop's own API does not let a customer change. */
function updateCustomerViaMicroservice(
  client: StorefrontClient,
  { customerAccessToken, tags, note, metafields }: Notes = {},
) {
  // Lists and text both have a length, so one test covers all three. With `tags: []` and `note:
  // ''` neither is sent and the stored ones stay, which also means that this call cannot empty
  // them.
  const customer = pickBy({ tags, note, metafields }, (value) => value && value.length > 0);
  const fields = { customerUpdate: { __args: { customerAccessToken, customer }, id: true } };
  return client.microserviceGqlQuery(mutation({ fields }));
}

/**
 * Each of these takes the client as its first argument; callers use them as methods of the client
 * and leave it out.
 */
export const accountMethods = {
  customerCreate,
  customerUpdate,
  customerRecover,
  resetPassword,
  getCustomerInfo,
  deleteUserAccount,
  updateCustomerViaMicroservice,
};
