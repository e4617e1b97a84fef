/*
 * Runs the query hooks against a data source that serves pages from `stock` and notes each request
 * in `asked`. A test fills `stock`, renders a hook with a fresh query client, and then compares
 * the list with the requests it took. The tests on paging show when a list ends, when it goes on
 * by itself and when it gives up.
 */
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { dataSourceConfig, dataStore } from '../registries/dataSources';
import type { DataSourceRecord, UnknownRecord } from '../types';
import { useDataSourceV2, useInfiniteDataSource } from './queries';

jest.mock('../config/appConfig', () => ({}));

interface Page {
  edges: (string | null)[];
  hasNextPage?: boolean;
}

/**
 * Emptied before each test, so its length is the number of requests in that test.
 */
const asked: unknown[] = [];
let stock: Page[] = [];

class Pages {
  /**
   * The first request carries no page number, hence the default of 1. Page 1 is `stock[0]`.
   */
  async getData(_params: unknown, { page = 1, prevRawResponse, filterParams }: UnknownRecord) {
    asked.push([page, prevRawResponse, filterParams]);
    return stock[Number(page) - 1];
  }
}

beforeAll(() => {
  // By default a screen hears of an answer a moment after the test has gone on.
  notifyManager.setScheduler(queueMicrotask);
  dataStore.registerDataSourceClass('Pages', Pages);
  dataSourceConfig.registerDataSource('pages', { source: 'Pages' });
});

beforeEach(() => {
  asked.length = 0;
});

function createWrapper() {
  // A client of its own keeps answers of one test out of the next. Without retries a failure shows
  // at once, and the endless `gcTime` keeps an answer after its view is unmounted, which the clock
  // test needs.
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY, retry: false } },
  });
  return ({ children }: { children?: ReactNode }) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
}

const source: DataSourceRecord = { source: 'pages', dataExtractor: (page) => (page as Page).edges };
const withPageInfo: DataSourceRecord = { ...source, pageInfoExtractor: (page) => page as Page };

// In the first case the third page has no items and no page information, so the list ends there
// and "d" is never shown. In the second, `hasNextPage: true` outweighs the empty first page, and
// the hook fetches the second by itself.
test.each<[string, DataSourceRecord, Page[], string[]]>([
  [
    'an empty page',
    source,
    [{ edges: ['a', null] }, { edges: ['b'] }, { edges: [] }, { edges: ['d'] }],
    ['a', 'b'],
  ],
  [
    'the page information, past an empty page',
    withPageInfo,
    [{ edges: [], hasNextPage: true }, { edges: ['b'], hasNextPage: false }, { edges: ['c'] }],
    ['b'],
  ],
  [
    'a mapped page that is empty',
    { source: 'pages', mapping: { items: 'edges' } },
    [{ edges: ['a'] }, { edges: [] }],
    ['a'],
  ],
])('a paged list ends with %s', async (_name, dataSource, pages, list) => {
  stock = pages;
  const { result } = renderHook(
    () => useInfiniteDataSource({ dataSource, enabled: true, filterParams: { sort: 'price' } }),
    { wrapper: createWrapper() },
  );
  await waitFor(() => expect(result.current[1].list).toBeDefined());
  // The limit of five keeps a list that never ends from hanging the test. The expectation after
  // the loop then fails instead.
  for (let left = 5; left > 0 && result.current[0].hasNextPage; left -= 1) {
    await act(async () => void (await result.current[0].fetchNextPage()));
  }
  expect(result.current[0].hasNextPage).toBe(false);
  expect(result.current[1].list).toEqual(list);
  // The second request gets the first page as it was answered, before any extraction, as its
  // previous response.
  expect(asked.slice(0, 2)).toEqual([
    [1, undefined, { sort: 'price' }],
    [2, pages[0], { sort: 'price' }],
  ]);
});

test('a list goes past a page with nothing to show, and then waits to be asked', async () => {
  stock = [
    { edges: [null], hasNextPage: true },
    { edges: ['b'], hasNextPage: true },
    { edges: ['c'], hasNextPage: false },
  ];
  const { result } = renderHook(() => useInfiniteDataSource({ dataSource: withPageInfo, enabled: true }), {
    wrapper: createWrapper(),
  });
  // The null in the first page is filtered out, which makes it a bare page, so the second is
  // fetched unasked. That one shows "b", and the hook stops although a third is promised.
  await waitFor(() => expect(result.current[1].list).toEqual(['b']));
  // Gives a third request the chance to show up before they are counted.
  await act(async () => {});
  expect(asked).toHaveLength(2);
});

test('a shop that promises more and has nothing to show is left alone in the end', async () => {
  // More pages than `mostBarePages`, so that the limit ends the requests and not the end of the
  // stock.
  stock = Array.from({ length: 40 }, () => ({ edges: [], hasNextPage: true }));
  renderHook(() => useInfiniteDataSource({ dataSource: withPageInfo, enabled: true }), {
    wrapper: createWrapper(),
  });
  await waitFor(() => expect(asked.length).toBeGreaterThan(9));
  // Ten requests have been made by now. The pause would reveal an eleventh.
  await act(() => new Promise<void>((resolve) => setTimeout(resolve, 50)));
  expect(asked).toHaveLength(10);
});

test('a single query gives the extracted result, and asks nothing without a data source', async () => {
  stock = [{ edges: ['a'] }];
  const { result, rerender } = renderHook(
    (dataSource: DataSourceRecord | undefined) => useDataSourceV2({ dataSource, enabled: true }),
    { wrapper: createWrapper(), initialProps: undefined as DataSourceRecord | undefined },
  );
  // Without a data source the query is disabled, whatever `enabled` says.
  expect(result.current[0].fetchStatus).toBe('idle');
  rerender(source);
  expect(result.current[1].item).toBeUndefined();
  await waitFor(() => expect(result.current[1].item).toEqual(['a']));
  // The cache holds the raw page. Only `item` has gone through the extractor.
  expect(result.current[0].data).toEqual(stock[0]);
});

test.each([
  ['a single query', () => void useDataSourceV2({ dataSource: source, enabled: true })],
  ['a list', () => void useInfiniteDataSource({ dataSource: withPageInfo, enabled: true })],
])('%s is asked anew after the clock was set back', async (_name, useQuery) => {
  stock = [{ edges: ['a'], hasNextPage: false }];
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-01-09'));
  const wrapper = createWrapper();
  // Unmounted right away, but the request goes on and its answer is cached with the time of the
  // mocked clock.
  renderHook(useQuery, { wrapper }).unmount();
  await waitFor(() => expect(asked).toHaveLength(1));
  await act(async () => {});
  // The cached answer now dates from a day ahead. Judged only by its time against the clock, it
  // would count as fresh until the clock has caught up.
  clock.mockReturnValue(Date.parse('2026-01-08'));
  renderHook(useQuery, { wrapper });
  await waitFor(() => expect(asked).toHaveLength(2));
  clock.mockRestore();
});
