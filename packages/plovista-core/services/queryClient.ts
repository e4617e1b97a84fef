import type { HttpError } from '@plovista/platform/http';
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

/** Who has waited for an answer in vain is told so, and not kept waiting for three more. */
const retry = (failures: number, error: Partial<HttpError>): boolean => failures < 3 && !error.isLate;

/** The one query cache of the app. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { networkMode, retry, refetchOnReconnect: true, staleTime: goodFor(0) },
    mutations: { networkMode },
  },
});
