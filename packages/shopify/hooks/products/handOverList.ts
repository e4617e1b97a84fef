import { getDataSourceQueryKey } from '@plovista/core/dataSources/queries';
import { queryClient } from '@plovista/core/services/queryClient';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { hashKey, type InfiniteData, type QueryKey } from '@tanstack/react-query';
import maxBy from 'lodash/maxBy';

/** Equal for requests that the shop answers alike: where a collection is shown is for reports, and its id names it. */
function askedFor(queryKey: QueryKey): string {
  const { params, filterParams } = queryKey.at(-1) as { params: UnknownRecord; filterParams: unknown };
  const { surface, collectionHandle, ...others } = params;
  return hashKey([others, filterParams]);
}

interface SwipedList {
  listDataSource?: DataSourceRecord;
  filterParams?: UnknownRecord;
}

/** Has the swipe through a collection begin with the answer that its list was drawn from, which stays as old as it is. */
export function handOverList({ listDataSource: dataSource, filterParams }: SwipedList): void {
  const queryKey = getDataSourceQueryKey({ dataSource, params: dataSource?.params, filterParams });
  if (!queryKey || !dataSource?.params?.collectionId) return;
  const asked = askedFor(queryKey);
  const shown = queryClient
    .getQueryCache()
    .findAll({ queryKey: queryKey.slice(0, 3), predicate: (query) => askedFor(query.queryKey) === asked });
  const newest = maxBy(shown, ({ state }) => state.dataUpdatedAt)?.state;
  const answer = newest?.data as InfiniteData<unknown> | undefined;
  if (answer?.pages) queryClient.setQueryData(queryKey, answer, { updatedAt: newest?.dataUpdatedAt });
}
