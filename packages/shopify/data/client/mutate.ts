import type { Mutation } from '@shopify/hydrogen-react/storefront-api-types';
import type { Arguments, FieldTree } from '../fields/fieldTree';
import { mutation } from './operation';
import type { StorefrontResponse } from './response';
import type { RequestOptions, StorefrontClient } from './StorefrontClient';

/** Sends one mutation of the API, and reads the given fields of what it answers. */
export const mutate = <Name extends keyof Mutation>(
  client: StorefrontClient,
  name: Name,
  args: Arguments,
  answer: FieldTree,
  options?: Pick<RequestOptions<object>, 'patience'>,
): Promise<StorefrontResponse<Pick<Mutation, Name>>> =>
  client.gqlQuery(mutation({ name, fields: { [name]: { __args: args, ...answer } } }), options);
