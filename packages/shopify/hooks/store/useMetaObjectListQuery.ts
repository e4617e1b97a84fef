import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import type { UnknownRecord } from '@plovista/core/types';

const dataAt = (path: string) => (response: unknown) => valueAt(response, `data.data.metaobjects.${path}`);

/** The shop's own records of a type, page after page, beside the state of the query. */
export function useMetaObjectListQuery<Item = UnknownRecord>(params: { type: string; perPage?: number }) {
  const [query, items] = useInfiniteDataSource<Item>({
    dataSource: { source: 'shopify', methodName: 'metaObjects', params, dataExtractor: dataAt('nodes') },
    pageInfoExtractor: (response) => dataAt('pageInfo')(response) as { hasNextPage?: boolean } | undefined,
    enabled: true,
    filterParams: {},
  });
  return { ...query, items };
}
