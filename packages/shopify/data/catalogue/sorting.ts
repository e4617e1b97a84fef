import { applyFilters } from '@plovista/core/hooks/bus';
import type { StorefrontClient } from '../client/StorefrontClient';

/** One order in which a product list can be asked for. */
export interface SortOption {
  label: string;
  /** A text such as "reverse: true, sortKey: PRICE"; without a key the list keeps the shop's own order. */
  value: string;
}

const forSearches: SortOption[] = [
  { label: 'Featured', value: 'reverse: false, sortKey: RELEVANCE' },
  { label: 'Price low to high', value: 'reverse: false, sortKey: PRICE' },
  { label: 'Price high to low', value: 'reverse: true, sortKey: PRICE' },
];

const forCollections: SortOption[] = [
  { label: 'Default', value: ' ' },
  ...forSearches,
  { label: 'Best Selling', value: 'reverse: false, sortKey: BEST_SELLING' },
  { label: 'Date, Old To New', value: 'reverse: false, sortKey: CREATED' },
  { label: 'Date, New To Old', value: 'reverse: true, sortKey: CREATED' },
];

interface SortParams {
  search?: string;
  /** Tells plug-ins what kind of list is sorted. */
  context?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-custom-sort-options': (
      options: SortOption[],
      context?: unknown,
    ) => SortOption[] | null | undefined;
  }
}

/** Answers with the options themselves: nothing is asked of the shop. */
export async function productSort(_client: StorefrontClient, { search, context }: SortParams = {}) {
  const options = [...(search ? forSearches : forCollections)];
  return applyFilters('shopify-custom-sort-options', options, context) ?? options;
}

export interface Sort {
  sortKey?: string;
  reverse?: boolean;
}

/** What the value of a sort option asks of the API. */
export function readSort(value: unknown): Sort {
  const sortKey = /sortKey:\s*(\w+)/.exec(String(value))?.[1];
  return sortKey ? { sortKey, reverse: /reverse:\s*true/.test(String(value)) } : {};
}

/** A search knows two orders only, and the API refuses it with any other. */
export function searchSort(sort: Sort): Sort {
  return ['PRICE', 'RELEVANCE'].includes(sort.sortKey ?? '') ? sort : {};
}
