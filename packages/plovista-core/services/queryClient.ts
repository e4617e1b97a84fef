import { isLate } from '@plovista/platform/http';
import { QueryClient } from '@tanstack/react-query';

/**
 * The `staleTime` of an answer that is good for so many milliseconds. After the clock was set back, one would stay until it
 * has caught up.
 */
export const goodFor =
  (milliseconds: number) =>
  ({ state }: { state: { dataUpdatedAt: number } }): number =>
    state.dataUpdatedAt > Date.now() ? Number.NEGATIVE_INFINITY : milliseconds;

// Else requests are held back while a browser thinks that it is offline, and screens wait without a word.
const networkMode = 'always';

/**
 * The `retry` of a query that is made again at most so often. Who has waited for an answer in vain is told so, and not kept
 * waiting for the next one.
 */
export const retryUpTo =
  (most: number) =>
  (failures: number, error: Error): boolean =>
    failures < most && !isLate(error);

/** The one query cache of the app. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { networkMode, retry: retryUpTo(3), refetchOnReconnect: true, staleTime: goodFor(0) },
    mutations: { networkMode },
  },
});

// By itself the library asks again only for views. It takes a default `retry` for `fetchQuery`, too, with which handlers and
// plug-ins ask: theirs is to fail at once, so that the shopper can act on it.
const fetchQuery = queryClient.fetchQuery.bind(queryClient);
queryClient.fetchQuery = (options) => fetchQuery({ retry: false, ...options });
