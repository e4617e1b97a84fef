import { addFilter } from '@plovista/core/hooks/bus';
import { toList } from '@plovista/core/template/toList';
import { type CollectionFilterDescription, convertFilterParams } from '../fields/filters';

interface Context {
  filters?: CollectionFilterDescription[];
}

/** Turns the filters that an action describes into a selection. A search plug-in may do it its own way. */
export function registerActionFilters(): void {
  addFilter(
    'shopify-collection-filter-params',
    'shopify-collection-filter-params-native',
    (_: unknown, { filters }: Context) => convertFilterParams(toList(filters)),
  );
}
