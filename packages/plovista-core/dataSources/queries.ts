import {
  type InfiniteData,
  type UseInfiniteQueryResult,
  type UseQueryResult,
  useInfiniteQuery,
  useQuery,
} from '@tanstack/react-query';
import { useEffect } from 'react';
import { goodFor } from '../services/queryClient';
import type { DataSourceRecord } from '../types';
import { mapResult } from './mapResult';
import { runDataSourceV2 } from './runDataSource';
import { isEmpty } from './values';

export type DataSourceQueryKey = readonly [
  'datasource',
  source: string | undefined,
  methodName: string | undefined,
  { params: unknown; filterParams: unknown },
];

interface PageParam {
  lastPageResponse?: unknown;
  nextPage?: number;
}

interface KeyParts {
  dataSource?: DataSourceRecord | null;
  params?: unknown;
  filterParams?: unknown;
}

/** Blocks that ask for the same thing share one cached result under this key. */
export function getDataSourceQueryKey({ dataSource, ...parts }: KeyParts): DataSourceQueryKey | undefined {
  return dataSource ? keyOf(dataSource, parts) : undefined;
}

const keyOf = (
  { source, methodName }: DataSourceRecord,
  { params = {}, filterParams = {} }: Omit<KeyParts, 'dataSource'>,
): DataSourceQueryKey => ['datasource', source, methodName, { params, filterParams }];

/** The cache refuses to hold nothing at all, so a source that gives nothing is held as null. */
export async function runDataSourceQueryFn({
  queryKey,
  pageParam,
}: {
  queryKey: DataSourceQueryKey;
  pageParam?: unknown;
}): Promise<unknown> {
  const [, source, methodName, { params, filterParams }] = queryKey;
  const { lastPageResponse, nextPage } = (pageParam ?? {}) as PageParam;
  const [result] = await runDataSourceV2({
    dataSource: { source },
    attributes: { methodName, params },
    prevRawResponse: lastPageResponse,
    filterParams,
    page: nextPage,
  });
  return result ?? null;
}

/** The `staleTime` of lists: one that is opened again so soon need not load all its pages anew. */
export const listLife = goodFor(5 * 60_000);

export interface DataSourceQueryOptions {
  dataSource?: DataSourceRecord | null;
  enabled?: boolean;
  filterParams?: unknown;
  /** How long an answer that is at hand is good enough. By default, each view asks anew. */
  staleTime?: ReturnType<typeof goodFor>;
}

/** Reads one thing through the query cache. `item` is absent until the first answer. */
export function useDataSourceV2<Item = unknown>({
  dataSource,
  enabled,
  filterParams,
  staleTime = goodFor(0),
}: DataSourceQueryOptions): [query: UseQueryResult<unknown>, { item: Item | undefined }] {
  const query = useQuery({
    queryKey: keyOf(dataSource ?? {}, { params: dataSource?.params, filterParams }),
    queryFn: runDataSourceQueryFn,
    enabled: dataSource ? enabled : false,
    staleTime,
  });
  const data = query.data ?? undefined;
  const extract = dataSource?.dataExtractor;
  const item = extract && data !== undefined ? extract(data) : data;
  return [query, { item: item as Item | undefined }];
}

/** The items of one page, without the empty ones. */
function itemsOf({ dataExtractor, mapping }: DataSourceRecord, page: unknown): unknown[] {
  if (page === null) return [];
  const items = dataExtractor ? dataExtractor(page) : mapResult(mapping, page);
  return (Array.isArray(items) ? items : [items]).filter((item) => !isEmpty(item));
}

/** So many pages in a row with nothing to show end a list, whatever the shop promises. */
export const mostBarePages = 10;

/** Reads a paged list through the query cache. `list` is absent until the first page is there. */
export function useInfiniteDataSource<Item = unknown>({
  dataSource,
  enabled,
  filterParams,
  pageInfoExtractor,
  staleTime = goodFor(0),
}: DataSourceQueryOptions & Pick<DataSourceRecord, 'pageInfoExtractor'>): [
  query: UseInfiniteQueryResult<InfiniteData<unknown>>,
  { list: Item[] | undefined },
] {
  const record = dataSource ?? {};
  const readPageInfo = pageInfoExtractor ?? record.pageInfoExtractor;

  /** An empty page ends the list, unless the page information says that there is a next one. */
  const hasNextPage = (page: unknown, pageCount: number): boolean =>
    readPageInfo?.(page, pageCount)?.hasNextPage ?? itemsOf(record, page).length > 0;

  const countBare = (pages: unknown[]): number =>
    pages.length - 1 - pages.findLastIndex((page) => itemsOf(record, page).length > 0);

  const query = useInfiniteQuery({
    queryKey: keyOf(record, { params: record.params, filterParams }),
    queryFn: runDataSourceQueryFn,
    enabled: enabled === true && !isEmpty(record),
    staleTime,
    initialPageParam: {} as PageParam,
    getNextPageParam: (lastPage, pages): PageParam | undefined =>
      hasNextPage(lastPage, pages.length) && countBare(pages) < mostBarePages
        ? { lastPageResponse: lastPage, nextPage: pages.length + 1 }
        : undefined,
  });
  const pages = query.data?.pages;

  // Plug-ins take out what the shop hides, which may be all of a page. No list ends where nothing is shown.
  const barePages = countBare(pages ?? []);
  const { fetchNextPage, isFetching, isError } = query;
  const shouldGoOn = barePages > 0 && query.hasNextPage && !isFetching && !isError;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each bare page is a reason of its own to go on
  useEffect(() => {
    if (shouldGoOn) void fetchNextPage();
  }, [shouldGoOn, barePages, fetchNextPage]);

  const list = pages?.flatMap((page) => itemsOf(record, page));
  return [query, { list: list as Item[] | undefined }];
}
