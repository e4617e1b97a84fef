/*
 * Asks the filter service what a list can be narrowed by and turns the answer into the app's
 * filter groups. For that, answerFilters gathers the collection's number and the selection,
 * getFilters sends them, and convertFilter reshapes what comes back. answerFilterParams works
 * ahead of this: it makes a selection out of the tags in an action, in the shape that
 * answerFilters accepts among its filters.
 */
import { translate } from '@plovista/app/theme/translations';
import type { FilterCallback } from '@plovista/core/hooks/points';
import { answerWith } from '@plovista/shopify/data/client/response';
import type { CollectionFilterDescription, FilterSelection } from '@plovista/shopify/data/fields/filters';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { convertEach } from '../foundProducts';
import { collectionScope } from './collectionScope';
import { boostGetWithFilters, isFilled, type Parameters } from './requests';
import { describeSelection } from './selection';

interface FilterOptionValue {
  /**
   * Becomes the value's id, and its label too when there is no other.
   */
  key: string;
  label?: string;
  doc_count?: number;
  /** The bounds of a range. */
  from?: number | null;
  to?: number | null;
}

/** One thing that a list can be narrowed by. */
export interface FilterOption {
  filterOptionId: string;
  label: string;
  filterType?: string;
  selectType?: string;
  values?: FilterOptionValue[] | null;
}

interface FilterTree {
  filter?: { options?: FilterOption[] };
  total_product?: number;
}

interface FiltersRequest {
  collection_scope?: string;
  search?: unknown;
  extraParams?: Parameters;
  /** The selection, as parts of the query. */
  filter?: string[];
}

export function getFilters({ collection_scope, search, extraParams, filter = [] }: FiltersRequest) {
  // A filled search changes the path and adds q, so 'shirt' goes to /bc-sf-filter/search.
  // extraParams come last and win over the fixed parameters of the same name.
  const isSearch = isFilled(search);
  return boostGetWithFilters<FilterTree>(
    `/bc-sf-filter/${isSearch ? 'search' : 'filter'}`,
    {
      build_filter_tree: true,
      limit: 50,
      product_available: true,
      variant_available: true,
      collection_scope,
      ...(isSearch && { q: search }),
      ...extraParams,
    },
    filter,
  );
}

/** As in "10% - 30%", "Above 30%" and "Below 10%". */
function discountLabel({ from, to }: FilterOptionValue): string | undefined {
  // A bound of 0 counts as none, so 0 to 10 reads "Below 10%". With neither bound the result is
  // undefined, and convertFilter goes on to the label and then the key.
  if (from && to) return `${from}% - ${to}%`;
  if (from) return `${translate('Above')} ${from}%`;
  return to ? `${translate('Below')} ${to}%` : undefined;
}

/**
 * An option whose values are null stays as a group without values.
 */
export const convertFilter = (options: FilterOption[]): FilterGroup[] =>
  convertEach(options, ({ filterOptionId: id, label, filterType, selectType, values }) => ({
    id,
    label,
    upper_case: true,
    type: 'LIST',
    values: (values ?? []).map((value) => ({
      id: value.key,
      label: (filterType === 'percent_sale' && discountLabel(value)) || value.label || value.key,
      count: value.doc_count,
      selectType,
    })),
  }));

/** What a list can still be narrowed by, with what is selected already in force. */
export const answerFilters: FilterCallback<'shopify-custom-filters-response'> = async (_received, params) => {
  const { collectionId, id, collectionHandle, handle, pageData } = params;
  // Where both hold the same group, the one in filters replaces the other whole; their values are
  // not merged.
  const { pairs, parameters } = describeSelection({ ...params.selectedFilters, ...params.filters }, '[]');
  // The scope is awaited first, as a handle without an id may need a request to the shop.
  const { filter, total_product } = await getFilters({
    collection_scope: await collectionScope(collectionId || id, collectionHandle || handle),
    search: params.searchQuery || params.search || pageData?.search,
    extraParams: parameters,
    filter: pairs,
  });
  // An answer without options gives no groups, not an error.
  const filters = convertFilter(filter?.options ?? []);
  return answerWith({ collection: { products: { filters }, totalCount: total_product ?? filters.length } });
};

/**
 * One pair for a tag and none for other types, so flatMap leaves those out.
 */
const tagIn = ({ type, value }: CollectionFilterDescription) =>
  type === 'tag' ? [[String(value), { id: String(value), label: String(value) }]] : [];

/** Of the filters that an action describes, the service knows the tags. */
export const answerFilterParams: FilterCallback<'shopify-collection-filter-params'> = (
  _received,
  { filters },
): FilterSelection => {
  // A tag described twice ends up as one entry, and without tags the selection has no tag group at
  // all.
  const tags = filters.flatMap(tagIn);
  return tags.length > 0 ? { tag: Object.fromEntries(tags) } : {};
};
