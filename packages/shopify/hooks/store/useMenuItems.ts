import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';

/** The shop's navigation menu, beside the state of the query. */
export function useMenuItems() {
  const [query] = useDataSourceV2({
    dataSource: { source: 'shopify', methodName: 'getNavigationMenu', params: {} },
    enabled: true,
  });
  return { ...query, blocks: valueAt(query.data, 'data.blocks') };
}
