/*
 * Holds one reader for each kind of product list: by ids, of a collection, of a search and of the
 * whole shop. Each turns a `ListRequest` into GraphQL arguments, sends the request and brings the
 * answer into the shape of `ProductListData`, so that callers find the list under `products`
 * whatever its source. The collection, search and whole-shop readers then let plug-ins change the
 * answer through a filter of their own. Filters and order come from `chosenFilters` and
 * `chosenSort`, which the collection and search readers share.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { toList } from '@plovista/core/template/toList';
import chunk from 'lodash/chunk';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import { pageInfoWithEnd } from '../client/paging';
import { payloadOf, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { collectionFields } from '../fields/collection';
import { idOrHandle, leaves } from '../fields/common';
import { type Arguments, type FieldTree, variable } from '../fields/fieldTree';
import { productFields } from '../fields/product';
import { convertToNodes } from '../fields/productLists';
import { isShopifyId, shopifyIdHelper } from '../format/shopifyId';
import {
  chosenFilters,
  chosenSort,
  type ProductList,
  type ProductListData,
  type ProductListParams,
} from './productList';
import { reportSearch } from './reportSearch';
import { searchSort } from './sorting';

type Response = StorefrontResponse<ProductListData>;

/** One call of `products`, as each kind of list is read with it. */
export interface ListRequest {
  params: ProductListParams;
  context: MethodContext;
  /** The size of the page, and where it begins. */
  pageArgs: Arguments;
}

/**
 * `nodes` and `search` answer with more types than products, so the fields have to stand in a
 * fragment on `Product`. Where the API gives products directly, `productFields` is used as it is.
 */
const onProduct = (): FieldTree => ({ __on: { __typeName: 'Product', ...productFields() } });

/**
 * The page's end is asked for beside the cursors of the edges, so it is still known when all edges
 * have been taken out.
 */
const listOf = (node: FieldTree): FieldTree => ({
  pageInfo: pageInfoWithEnd(),
  edges: { cursor: true, node },
});

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Also for search services, which are asked first: then there is no answer of the shop's yet. */
    'shopify-custom-collection-response': AsyncFilter<
      Response | null,
      [params: ProductListParams, context: MethodContext]
    >;
    'shopify-custom-search-response-data': AsyncFilter<
      Response,
      [params: ProductListParams, context: MethodContext]
    >;
    'shopify-custom-products-response-data': AsyncFilter<
      Response,
      [params: ProductListParams, context: MethodContext]
    >;
  }
}

/** So many ids the shop takes at once. */
const mostIds = 250;

/**
 * Takes no notice of `pageArgs`: all the ids come back as one page.
 */
export async function readByIds(client: StorefrontClient, { params }: ListRequest): Promise<Response> {
  const read = (ids: string[]) => {
    const fields = { nodes: { __args: { ids: variable('[ID!]!', ids) }, ...onProduct() } };
    const body = query({ country: client.country, fields });
    return client.gqlQuery<ProductListData>(body, { isShared: true, transformFn: convertToNodes, params });
  };
  // What is no Shopify id after the conversion is dropped here, since one such entry would make
  // the shop refuse the whole request.
  const ids = toList(params.ids)
    .map((id) => shopifyIdHelper(id))
    .filter(isShopifyId);
  // 252 ids make one chunk of 250 and one of 2. Without any id, `first` is an empty list and one
  // request still goes out, which gives the usual shape of answer.
  const [first = [], ...others] = chunk(ids, mostIds);
  // The chunks are read side by side, but `Promise.all` keeps their order, so the joined edges
  // follow the ids as asked. One rejected read rejects the whole call.
  const [response, ...further] = await Promise.all([read(first), ...others.map(read)]);
  if (further.length === 0) return response;
  const all = [response, ...further].map(payloadOf);
  const edges = all.flatMap(({ products }) => products?.edges ?? []);
  // Everything but the edges is taken from the first chunk's answer.
  return { ...response, data: { data: { ...all[0], products: { ...all[0]?.products, edges } } } };
}

export async function readCollection(
  client: StorefrontClient,
  collectionId: string | undefined,
  { params, context, pageArgs }: ListRequest,
): Promise<Response> {
  const { sortKey, reverse } = chosenSort(params, context);
  const args = {
    ...pageArgs,
    filters: variable('[ProductFilter!]', chosenFilters(params, context)),
    sortKey: variable('ProductCollectionSortKeys', sortKey),
    reverse: variable('Boolean', reverse),
  };
  const fields = {
    collection: {
      __args: idOrHandle(collectionId, params.collectionHandle),
      ...collectionFields(),
      ...leaves('id', 'title', 'handle'),
      products: { __args: args, ...listOf(productFields()) },
    },
  };
  const response = await client.gqlQuery<ProductListData>(query({ country: client.country, fields }), {
    isShared: true,
    method: 'productsByCollection',
    params: { filterParams: context.filterParams },
    // For an unknown collection the shop gives null, and `products` becomes an empty list, so
    // readers need no case of their own for it.
    transformFn(response) {
      const data = payloadOf(response);
      // The same record in both places: what thins one list thins the other.
      data.products = data.collection?.products ?? { edges: [] };
      return response;
    },
  });
  // The filter's type allows null, because it is also run before there is an answer. A null at
  // this point means no change, and the shop's response stands.
  return (await applyFilters('shopify-custom-collection-response', response, params, context)) ?? response;
}

/** Searches the whole shop, whatever collection the page shows. */
export async function readSearch(
  client: StorefrontClient,
  text: string,
  { params, context, pageArgs }: ListRequest,
): Promise<Response> {
  // Searches know fewer sort keys than collections do. An order by `PRICE` is kept, while one by
  // `CREATED` is sent with neither key nor direction.
  const { sortKey, reverse } = searchSort(chosenSort(params, context));
  const args = {
    query: variable('String!', text),
    ...pageArgs,
    productFilters: variable('[ProductFilter!]', chosenFilters(params, context)),
    sortKey: variable('SearchSortKeys', sortKey),
    reverse: variable('Boolean', reverse),
    types: variable('[SearchType!]', ['PRODUCT']),
  };
  const fields = { search: { __args: args, totalCount: true, ...listOf(onProduct()) } };
  const body = query({ country: client.country, fields });
  const response = await client.gqlQuery<ProductListData & { search: ProductList }>(body, {
    transformFn(response) {
      const { edges, pageInfo, totalCount } = payloadOf(response).search;
      // Only a page of exactly 1 is reported, so a context without a page number reports nothing.
      // The report gets the edges as the shop sent them, before the filter below can change them.
      if (context.page === 1 && !params.headless) reportSearch(client, text, edges, { totalCount });
      // Moves the result from `search` to `products`, where the other readers have it, and keeps
      // the total count.
      return { ...response, data: { data: { products: { edges, pageInfo, totalCount } } } };
    },
  });
  return applyFilters('shopify-custom-search-response-data', response, params, context);
}

export async function readAll(
  client: StorefrontClient,
  { params, context, pageArgs }: ListRequest,
): Promise<Response> {
  const fields = { products: { __args: pageArgs, ...listOf(productFields()) } };
  // The filter gets the pending request, whereas the two readers above await theirs first.
  const pending = client.gqlQuery<ProductListData>(query({ country: client.country, fields }));
  return applyFilters('shopify-custom-products-response-data', pending, params, context);
}
