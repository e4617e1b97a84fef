import { readPatience } from '@plovista/platform/http';
import { shop } from '@plovista/platform/shop';
import { mutate } from '../client/mutate';
import type { StorefrontClient } from '../client/StorefrontClient';
import { leaves } from '../fields/common';
import { variable } from '../fields/fieldTree';
import { accessTokenRecord, customerErrors } from './selections';

/** A login that was given up can be asked for again. */
const options = { patience: readPatience };

/** What the caller leaves empty comes from the shop's settings. */
function customerAccessTokenCreate(
  client: StorefrontClient,
  { email, password }: { email?: string; password?: string } = {},
) {
  const input = {
    email: email || shop.fallbackLogin.email,
    password: password || shop.fallbackLogin.password,
  };
  const args = { input: variable('CustomerAccessTokenCreateInput!', input) };
  return mutate(
    client,
    'customerAccessTokenCreate',
    args,
    { ...accessTokenRecord, ...customerErrors },
    options,
  );
}

function customerAccessTokenRenew(
  client: StorefrontClient,
  { accessToken = '' }: { accessToken?: string } = {},
) {
  const args = { customerAccessToken: variable('String!', accessToken) };
  const answer = { ...accessTokenRecord, userErrors: leaves('field', 'message') };
  return mutate(client, 'customerAccessTokenRenew', args, answer);
}

function customerAccessTokenCreateWithMultipass(
  client: StorefrontClient,
  { token }: { token?: string } = {},
) {
  const args = { multipassToken: variable('String!', token) };
  const answer = { ...accessTokenRecord, ...customerErrors };
  return mutate(client, 'customerAccessTokenCreateWithMultipass', args, answer, options);
}

export const loginMethods = {
  customerAccessTokenCreate,
  customerAccessTokenRenew,
  customerAccessTokenCreateWithMultipass,
};
