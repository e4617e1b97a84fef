import { valueAt } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { toList } from '@plovista/core/template/toList';
import type { Collection, PageInfo } from '@shopify/hydrogen-react/storefront-api-types';
import isEmpty from 'lodash/isEmpty';
import type { MethodContext } from '../client/methods';
import { answerWith } from '../client/response';
import {
  type CollectionFilterDescription,
  type FilterSelection,
  getFilterString,
  type ProductFilter,
} from '../fields/filters';
import type { ProductRecord } from './productRecord';
import { readSort, type Sort } from './sorting';

export interface ListedProduct {
  node: ProductRecord;
  cursor?: string;
}

/** Search services of plug-ins answer in the same shape, and may leave out all but the edges. */
export interface ProductList {
  edges: ListedProduct[];
  pageInfo?: Partial<PageInfo>;
  /** How many products a search has found in all. */
  totalCount?: number;
}

export type ProductListData = {
  products: ProductList;
  /** The collection whose products these are. */
  collection?: (Collection & { products: ProductList }) | null;
};

/** What a page asks a product list with. Plug-ins get the members that are not named here too. */
export interface ProductListParams {
  /** Takes the place of all other members except `headless`. */
  pageData?: ProductListParams;
  /** Keeps the list out of the reports. */
  headless?: boolean;
  ids?: string[] | Record<string, string>;
  collectionId?: string;
  collectionHandle?: string;
  search?: string;
  searchQuery?: string;
  /** Marks a search also while it has no text. */
  isSearch?: boolean;
  /** Has a search reported that a plug-in answers. */
  searchResult?: boolean;
  productsLimit?: number;
  /** Filters as an action describes them. */
  appliedFilters?: CollectionFilterDescription[] | Record<string, CollectionFilterDescription>;
  filters?: FilterSelection;
  sort?: { value?: unknown };
  /** Where the first page begins. */
  endCursor?: string;
  [name: string]: unknown;
}

export const noProducts = () => answerWith<ProductListData>({ products: { edges: [] } });

/** The shop may say how many products a page has. */
export function pageSize({ productsLimit }: ProductListParams): number {
  const settings = getExtensionSettings('shopify');
  const isConfigured = Number(settings?.configure_number_of_products_in_plp) === 1;
  const configured = isConfigured && Number.parseInt(String(settings?.number_of_products_in_plp), 10);
  return Number(productsLimit) || configured || 20;
}

export const collectionIdOf = (
  { collectionId }: ProductListParams,
  context: MethodContext,
): string | undefined =>
  (valueAt(context, 'blockItem.sub_collection.id') as string | undefined) || collectionId;

type DescribedFilters = NonNullable<ProductListParams['appliedFilters']>;

interface ListToFilter {
  filters: CollectionFilterDescription[];
  collectionId?: unknown;
  collectionHandle?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Makes a selection of the filters that an action describes. */
    'shopify-collection-filter-params': (
      filters: DescribedFilters | FilterSelection,
      about: ListToFilter,
    ) => DescribedFilters | FilterSelection;
  }
}

/** The first of these that is not empty: the shopper's own choice, the page's, and that of the action before it. */
export function chosenFilters(
  { filters, appliedFilters }: ProductListParams,
  { filterParams }: MethodContext,
): ProductFilter[] | undefined {
  const described =
    appliedFilters &&
    applyFilters('shopify-collection-filter-params', appliedFilters, {
      filters: toList(appliedFilters),
    });
  const selections = [filterParams?.filter, filters, described as FilterSelection | undefined];
  return getFilterString(selections.find((selection) => !isEmpty(selection)));
}

export function chosenSort({ sort }: ProductListParams, { filterParams }: MethodContext): Sort {
  const value = typeof filterParams?.sort === 'string' ? filterParams.sort : sort?.value;
  return readSort(value);
}
