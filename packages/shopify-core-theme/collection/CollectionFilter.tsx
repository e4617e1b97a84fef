import type { BlockViewProps } from '@plovista/app/types';
import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { usePageState } from '@plovista/core/state/pageState';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import { collectionNames, readShownList } from '@plovista/shopify/hooks/filters/shownList';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import pick from 'lodash/pick';
import { useEffect } from 'react';
import { shallow } from 'zustand/shallow';

/** The bar to filter and sort by, for pages that draw their products themselves. */
export function CollectionFilter({ BlockItemRender, onAction }: BlockViewProps) {
  const list = usePageState(readShownList, shallow);
  const searchQuery = usePageState((state) => state.searchQuery);
  const [{ isError, refetch }, { item: filters }] = useDataSourceV2<FilterGroup[]>({
    dataSource: ShopifyDataSourceConfig.ProductFilters({
      ...pick(list, collectionNames, 'filters'),
      searchQuery,
      // Where the shop's own search looks for it.
      ...(searchQuery ? { params: { search: searchQuery } } : {}),
    }),
    // Without either, they would be those of the whole shop.
    enabled: Boolean(searchQuery) || collectionNames.some((name) => list[name]),
  });
  // Nothing shows without them, so there is nothing to press for another try.
  useEffect(() => {
    if (!isError) return;
    const timer = setTimeout(() => void refetch(), 10_000);
    return () => clearTimeout(timer);
  }, [isError, refetch]);
  return (
    <BlockItemRender
      block={{ name: 'shopify/collection-filter', attributes: { show_filter: true, show_sort: true } }}
      blockData={filters}
      onAction={onAction}
    />
  );
}
