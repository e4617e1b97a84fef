/*
 * Lets a search service answer product lists, filter groups and sort orders. Each handler first
 * tells from its parameters or context whether a search is meant, and otherwise hands on what it
 * received. Products and filters both start from getProducts and are then reshaped for the shop's
 * client. If that fails, the error is logged and the received value goes on unchanged.
 */
import { valueAt } from '@plovista/core/dataSources/values';
import type { FilterCallback } from '@plovista/core/hooks/points';
import { isRecord } from '@plovista/platform/isRecord';
import type { ProductListData } from '@plovista/shopify/data/catalogue/productList';
import { answerWith } from '@plovista/shopify/data/client/response';
import type { FilterSelection } from '@plovista/shopify/data/fields/filters';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import mapValues from 'lodash/mapValues';
import { convertProducts } from './convertProducts';
import { getProducts, type TextFacets } from './getProducts';
import { settingsSearchTap } from './settings';

interface SearchParams {
  search?: unknown;
  searchQuery?: unknown;
  showSearch?: unknown;
}

/**
 * An empty term alone is no search, but showSearch without a term is one.
 */
const isSearch = ({ search, searchQuery, showSearch }: SearchParams): boolean =>
  Boolean(search || searchQuery || showSearch);

/** The request itself carries the token, so only the message is written. */
const report = (error: unknown) => console.log(`error - ${error instanceof Error ? error.message : error}`);

/** The values that are chosen of each facet. */
export const convertFilterParams = (
  selection?: FilterSelection | null,
): Record<string, string[]> | undefined =>
  selection ? mapValues(selection, (values) => Object.keys(values ?? {})) : undefined;

/** A page of what a search has found. Whatever fails here is left to whoever else answers searches. */
export const answerProducts: FilterCallback<'shopify-custom-products-response'> = async (
  received,
  params,
  { page, filterParams } = {},
) => {
  if (!isSearch(params)) return received;
  try {
    // The shopper has at most one order. As a list it can stand before the configured ones in the
    // request.
    const { sort } = filterParams ?? {};
    const { data } = await getProducts({
      search: params.search,
      page,
      sort: sort ? [String(sort)] : [],
      filterParams: convertFilterParams(filterParams?.filter),
    });
    // Missing results take the same way out as a failed request. An empty list is truthy and
    // passes as a page on which nothing was found.
    if (!data.results) throw new Error('The search service has sent no results');
    const edges = await convertProducts(data.results, params.requireFullProductData === true);
    // A total of 0 is kept; only a missing one gives way to the number of entries on this page.
    const totalCount = data.totalHits ?? edges.length;
    return answerWith<ProductListData>({ products: { edges, totalCount } });
  } catch (error) {
    report(error);
    return received;
  }
};

const labelOf = (facet: string): string =>
  settingsSearchTap.settings?.text_facets?.find(({ key }) => key === facet)?.label || facet;

/** What was found can be narrowed by the texts that occur in it. */
export const convertFilter = (textFacets?: TextFacets): FilterGroup[] | undefined =>
  textFacets &&
  Object.entries(textFacets).map(([id, entries]) => ({
    id,
    label: labelOf(id),
    type: 'LIST',
    values: entries.map(({ label, value: count }) => ({ id: label, label, count })),
  }));

const answerGroups = (filters: FilterGroup[] = []) => answerWith({ collection: { products: { filters } } });

export const answerFilters: FilterCallback<'shopify-custom-filters-response'> = async (
  received,
  params,
  context,
) => {
  const { pageData = {}, search, searchQuery, showSearch } = params;
  if (!isSearch(pageData) && !isSearch({ searchQuery, showSearch })) return received;
  // The term in the page state comes before those in the parameters, and empty ones are passed
  // over.
  const term = valueAt(context, 'pageState.searchQuery') || search || searchQuery || pageData.search;
  // A search page that has no term yet gets an empty list of groups, and the service is not asked.
  if (!term || typeof term !== 'string') return answerGroups();
  try {
    // Neither page nor chosen values are sent, so the groups belong to the term as a whole and do
    // not shrink with each choice.
    const { data } = await getProducts({ search: term });
    return answerGroups(convertFilter(data.textFacets));
  } catch (error) {
    report(error);
    return received;
  }
};

/** Only a search has orders of the service's own. */
export const answerSortOptions: FilterCallback<'shopify-custom-sort-options'> = (options, context) =>
  isRecord(context) && context.type === 'search' ? (settingsSearchTap.settings?.sort_values ?? []) : options;
