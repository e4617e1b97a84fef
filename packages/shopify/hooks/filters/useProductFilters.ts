import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import type { UnknownRecord } from '@plovista/core/types';
import pick from 'lodash/pick';
import { useState } from 'react';
import type { FilterSelection } from '../../data/fields/filters';
import { ShopifyDataSourceConfig } from '../../data/requests/ShopifyDataSourceConfig';
import { soundGroups } from './soundGroups';
import type { FilterGroup } from './types';

/** What names a product list. An empty value counts as well. */
const listNames = ['collectionId', 'collectionHandle', 'searchQuery'];

interface ProductFiltersProps {
  query?: UnknownRecord;
  preSelectedFilters?: FilterSelection | null;
}

/** The filters that a product list offers within a selection of its own. */
export function useProductFilters({ query, preSelectedFilters = null }: ProductFiltersProps) {
  const [selectedFilters, setSelectedFilters] = useState(preSelectedFilters);
  const list = pick(query, listNames);
  const [state, { item }] = useDataSourceV2<FilterGroup[]>({
    dataSource: ShopifyDataSourceConfig.ProductFiltersNext({
      ...list,
      ...pick(query, 'filters'),
      ...(selectedFilters && { selectedFilters }),
    }),
    enabled: Object.keys(list).length > 0,
  });
  const filters = soundGroups(item);

  return {
    ...state,
    filters,
    setSelectedFilters,
    getSingleFilter: ({ filterKey }: { filterKey: string }) => filters.find(({ id }) => id === filterKey),
  };
}

export interface SortOption {
  label: string;
  value: unknown;
}

/** The orders in which a product list, or a search, can be shown. */
export function useProductSort({ searchQuery }: { searchQuery?: string } = {}) {
  const [state, { item: sort }] = useDataSourceV2<SortOption[]>({
    dataSource: ShopifyDataSourceConfig.ProductSort(searchQuery ? { search: searchQuery } : {}),
    enabled: true,
  });
  return { ...state, sort };
}
