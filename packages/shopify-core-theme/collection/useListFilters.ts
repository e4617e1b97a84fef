import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { isEmpty, valueAt } from '@plovista/core/dataSources/values';
import type { UnknownRecord } from '@plovista/core/types';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { useState } from 'react';

interface ListedWith {
  params: UnknownRecord;
  filterParams: UnknownRecord;
  /** The first answer of the product list. */
  firstPage: unknown;
}

/**
 * What a list can be filtered by. Some search services say so with the products; else the shop is asked. While the
 * answer to a new choice is on its way, what was offered before stays.
 */
export function useListFilters({ params, filterParams, firstPage }: ListedWith): FilterGroup[] | undefined {
  const brought = valueAt(firstPage, 'data.data.products.filters') as FilterGroup[] | null | undefined;
  const isBare = isEmpty(brought);
  const [, { item: asked }] = useDataSourceV2<FilterGroup[]>({
    dataSource: ShopifyDataSourceConfig.ProductFilters(params),
    enabled: firstPage !== undefined && isBare,
    filterParams,
  });
  const filters = (isBare ? asked : brought) ?? undefined;
  const [latest, setLatest] = useState(filters);
  if (filters && filters !== latest) setLatest(filters);
  return filters ?? latest;
}
