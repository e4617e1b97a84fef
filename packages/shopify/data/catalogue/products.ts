import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import { cursorAfter } from '../client/paging';
import type { StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { variable } from '../fields/fieldTree';
import { productFragment } from '../fields/product';
import { convertResponse, handlesToQuery } from '../fields/productLists';
import {
  collectionIdOf,
  noProducts,
  type ProductListData,
  type ProductListParams,
  pageSize,
} from './productList';
import { readAll, readByIds, readCollection, readSearch } from './productReads';
import { reportSearch } from './reportSearch';

type Response = StorefrontResponse<ProductListData>;

/** The parameters that count, with the text to search for wherever the page has put it. */
function effectiveParams(params: ProductListParams, { filterParams }: MethodContext): ProductListParams {
  const asked = params.pageData ?? params;
  const search = asked.search || filterParams?.searchQuery || asked.searchQuery;
  return { ...asked, search, headless: params.headless };
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For search services, which answer in the shop's place. */
    'shopify-custom-products-response': AsyncFilter<
      Response | null,
      [params: ProductListParams, context?: MethodContext]
    >;
  }
}

async function askSearchServices(
  client: StorefrontClient,
  params: ProductListParams,
  context: MethodContext,
): Promise<Response | null> {
  const answer = await applyFilters('shopify-custom-products-response', null, params, context);
  if (!answer || (context.page ?? 1) > 1 || params.headless) return answer;
  const { search, searchResult } = params;
  if (search && searchResult) reportSearch(client, search, answer.data.data?.products.edges ?? []);
  applyFilters('shopify-custom-product-response-analytics', answer, params, context);
  return answer;
}

/**
 * The paged list behind collections, searches, wishlists and scrollers: the products of the given ids, else what a
 * search finds, else a collection's, else all of the shop's.
 */
async function products(
  client: StorefrontClient,
  given: ProductListParams = {},
  context: MethodContext = {},
): Promise<Response> {
  const params = effectiveParams(given, context);
  const { ids, search, collectionHandle } = params;
  const { page = 1, prevRawResponse } = context;
  if (ids && page > 1) return noProducts();

  if (params.collectionId || search || collectionHandle || params.isSearch) {
    const answer = await askSearchServices(client, params, context);
    if (answer) return answer;
  }

  const previous = page > 1 ? (prevRawResponse as Response | undefined) : undefined;
  const after = previous ? cursorAfter(previous.data.data?.products) : params.endCursor;
  const pageArgs = { first: variable('Int', pageSize(params)), after: variable('String', after) };
  const request = { params, context, pageArgs };
  if (ids) return readByIds(client, request);
  if (previous && !after) return noProducts();
  if (search) return readSearch(client, search, request);
  const collectionId = collectionIdOf(params, context);
  if (collectionId || collectionHandle) return readCollection(client, collectionId, request);
  return readAll(client, request);
}

const searchProduct = (client: StorefrontClient, search?: string, context?: MethodContext) =>
  products(client, { search }, context);

const searchProductV2 = (
  client: StorefrontClient,
  { query: search, limit }: { query?: string; limit?: number } = {},
  context?: MethodContext,
) => products(client, { search, productsLimit: limit }, context);

async function productsByHandles(
  client: StorefrontClient,
  { handles = [] }: { handles?: string[] | Record<string, string> } = {},
  { page = 1 }: MethodContext = {},
) {
  const fields = handlesToQuery(handles);
  if (page > 1 || Object.keys(fields).length === 0) return noProducts();
  const body = query({ country: client.country, fields, fragments: [productFragment('productFields')] });
  return client.gqlQuery<ProductListData>(body, { transformFn: convertResponse });
}

export const productListMethods = { products, searchProduct, searchProductV2, productsByHandles };
