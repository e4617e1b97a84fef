import { QueryClient } from '@tanstack/react-query';

// Else requests are held back while a browser thinks that it is offline, and screens wait without a word.
const networkMode = 'always';

/** The one query cache of the app. */
export const queryClient = new QueryClient({
  defaultOptions: { queries: { networkMode, refetchOnReconnect: true }, mutations: { networkMode } },
});
