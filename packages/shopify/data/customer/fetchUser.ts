import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type {
  Customer,
  HasMetafieldsIdentifier,
  Metafield,
} from '@shopify/hydrogen-react/storefront-api-types';
import { query } from '../client/operation';
import { runTanstackQuery } from '../client/requests';
import { leaves } from '../fields/common';
import { type FieldTree, variable } from '../fields/fieldTree';

type ProfileField =
  | 'id'
  | 'displayName'
  | 'email'
  | 'firstName'
  | 'lastName'
  | 'phone'
  | 'tags'
  | 'numberOfOrders'
  | 'defaultAddress';

export interface FetchedUser extends Partial<Pick<Customer, ProfileField>> {
  /** One for each that was asked for, in that order; null where the customer has none. */
  metafields?: (Pick<Metafield, 'value' | 'key' | 'namespace'> | null)[];
}

function customerFields(accessToken: string, metafields?: HasMetafieldsIdentifier[]): FieldTree {
  return {
    __args: { customerAccessToken: variable('String!', accessToken) },
    ...leaves('id', 'displayName', 'email', 'firstName', 'lastName', 'phone', 'tags', 'numberOfOrders'),
    defaultAddress: leaves('address1', 'address2', 'city', 'country', 'phone', 'province', 'zip'),
    ...(metafields && {
      metafields: {
        __args: { identifiers: variable('[HasMetafieldsIdentifier!]!', metafields) },
        ...leaves('value', 'key', 'namespace'),
      },
    }),
  };
}

/**
 * Loads the customer who is logged in. Completes with nothing when nobody is or when the request fails, and with an
 * empty record when the login is not valid any more.
 */
export async function fetchUser({
  metafields,
  patience,
}: {
  metafields?: HasMetafieldsIdentifier[];
  /** Milliseconds, for who can't wait as long as others. */
  patience?: number;
} = {}): Promise<FetchedUser | undefined> {
  const accessToken = getUser()?.accessToken;
  if (!accessToken) return undefined;
  const { query: document, variables } = query({
    name: 'GetUser',
    fields: { customer: customerFields(accessToken, metafields) },
  });
  // Who asks for other metafields must not get the answer of a request under way.
  const key = [`GetUser-${accessToken}`, ...(metafields ? [metafields] : [])];
  try {
    const data = await runTanstackQuery<{ customer: FetchedUser | null }>(document, variables, key, patience);
    return { ...data?.customer };
  } catch (error) {
    logError('The customer could not be loaded', error);
    return undefined;
  }
}
