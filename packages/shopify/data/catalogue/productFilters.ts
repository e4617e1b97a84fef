import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { Filter, FilterValue } from '@shopify/hydrogen-react/storefront-api-types';
import isEmpty from 'lodash/isEmpty';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import { payloadOf, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { filterFragment } from '../fields/collection';
import { idOrHandle } from '../fields/common';
import { variable } from '../fields/fieldTree';
import { type FilterSelection, getFilterString, type ProductFilter } from '../fields/filters';

interface FilterParams {
  collectionId?: string;
  collectionHandle?: string;
  /** A collection's own record may stand in for the two above. */
  id?: string;
  handle?: string;
  /** What the page itself narrows the list by. */
  filters?: FilterSelection | null;
  params?: { search?: string };
}

interface NextFilterParams extends FilterParams {
  searchQuery?: string;
  selectedFilters?: FilterSelection | null;
}

/** A search's filters stand in the same place as a collection's. */
interface FilterData {
  collection: { products: { filters: Filter[] } } | null;
}

interface Request {
  method: string;
  search?: string;
  /** What the list is narrowed by already. */
  filters?: ProductFilter[];
}

const offered = { __all_on: ['FilterFragment'] };
const fragments = [filterFragment];

function filtersOfCollection(
  client: StorefrontClient,
  { collectionId, id, collectionHandle, handle }: FilterParams,
  { method, filters }: Request,
) {
  const products = {
    __args: { first: 10, filters: variable('[ProductFilter!]', filters) },
    filters: offered,
  };
  const fields = {
    collection: { __args: idOrHandle(collectionId || id, collectionHandle || handle), products },
  };
  const body = query({ name: 'MyQuery', country: client.country, fields, fragments });
  return client.gqlQuery<FilterData>(body, { isShared: true, method });
}

function filtersOfSearch(client: StorefrontClient, { method, search, filters }: Request) {
  const args = {
    query: variable('String!', search),
    first: 10,
    productFilters: variable('[ProductFilter!]', filters),
  };
  const fields = { search: { __args: args, productFilters: offered } };
  const body = query({ name: 'SearchFilters', fields, fragments });
  return client.gqlQuery<FilterData & { search: { productFilters: Filter[] } }>(body, {
    isShared: true,
    method,
    transformFn(response) {
      const { productFilters: filters } = payloadOf(response).search;
      return { ...response, data: { data: { collection: { products: { filters } } } } };
    },
  });
}

/** Search services know no filters of the API's: each of their values goes by its id. */
interface ServiceFilter extends Partial<Pick<Filter, 'id' | 'label'>> {
  values: Partial<Pick<FilterValue, 'id' | 'label' | 'count' | 'input'>>[];
}

interface ServiceFilterData {
  collection: { products: { filters: ServiceFilter[] }; totalCount?: number };
}

/** A search may be told in several ways. */
interface SearchParams {
  search?: unknown;
  searchQuery?: string;
  showSearch?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For search services, which answer in the shop's place. */
    'shopify-custom-filters-response': AsyncFilter<
      StorefrontResponse<ServiceFilterData> | null,
      [
        params: NextFilterParams & SearchParams & { pageData?: SearchParams; from?: 'new' },
        context: MethodContext,
      ]
    >;
  }
}

/** What a list can be narrowed by. */
async function productFilters(
  client: StorefrontClient,
  params: FilterParams = {},
  context: MethodContext = {},
) {
  const answer = await applyFilters('shopify-custom-filters-response', null, params, context);
  if (answer) return answer;
  const request = {
    method: 'productFilters',
    search: params.params?.search,
    filters: getFilterString(params.filters),
  };
  return request.search ? filtersOfSearch(client, request) : filtersOfCollection(client, params, request);
}

/** What a list can still be narrowed by, with what is selected already in force. */
async function productFiltersNext(
  client: StorefrontClient,
  params: NextFilterParams = {},
  context: MethodContext = {},
) {
  const answer = await applyFilters(
    'shopify-custom-filters-response',
    null,
    { ...params, from: 'new' },
    context,
  );
  if (answer) return answer;
  const request = {
    method: 'productFiltersNext',
    search: params.params?.search || params.searchQuery,
    // As in the list itself, the shopper's choice takes the place of the page's.
    filters: getFilterString(isEmpty(params.selectedFilters) ? params.filters : params.selectedFilters),
  };
  return request.search ? filtersOfSearch(client, request) : filtersOfCollection(client, params, request);
}

export const filterMethods = { productFilters, productFiltersNext };
