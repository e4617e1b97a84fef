import type { Metaobject, PageInfo } from '@shopify/hydrogen-react/storefront-api-types';
import type { MethodContext } from '../client/methods';
import { cursorAfter } from '../client/paging';
import { answerWith, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { getMetaObjectQuery, type MetaObjectQueryOptions } from '../fields/metaObjects';

interface Params extends MetaObjectQueryOptions {
  perPage?: number;
}

type Data = {
  metaobjects: { pageInfo: Partial<PageInfo>; nodes: Metaobject[] };
};

/** The shop's own records of a type. `registerMetaObjectQuery` has said what is read of them, or the call does. */
export async function metaObjects(
  client: StorefrontClient,
  { perPage, ...options }: Params,
  { prevRawResponse }: MethodContext = {},
) {
  const previous = prevRawResponse as StorefrontResponse<Data> | undefined;
  const after = previous && cursorAfter(previous.data.data?.metaobjects);
  if (previous && !after) {
    return answerWith<Data>({
      metaobjects: { pageInfo: { endCursor: null, hasNextPage: false }, nodes: [] },
    });
  }
  const variables = { type: options.type, perPage: Number(perPage) || 10, after };
  return client.gqlQuery<Data>({ query: getMetaObjectQuery(options), variables });
}
