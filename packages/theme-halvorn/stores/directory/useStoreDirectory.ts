/*
 * Loads the stores through React Query and copies each loaded list into the page's state as
 * `storeList`, where other parts of the page can read it. Callers share one query under the key
 * `stores`, so the answer of one also serves the others.
 */
import { logError } from '@plovista/core/log/developerLog';
import { goodFor, retryUpTo } from '@plovista/core/services/queryClient';
import { usePageState } from '@plovista/core/state/pageState';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { fetchMetaObjectsStores } from './storeDirectory';

async function load() {
  try {
    // Without `await` a failed request would pass by the `catch` and go unlogged.
    return await fetchMetaObjectsStores();
  } catch (error) {
    logError('The stores could not be loaded', error);
    // Thrown again so that the query learns of the failure and can retry.
    throw error;
  }
}

/** All stores, which the page's state holds from then on. They are asked for anew once `staleTime` has passed. */
export function useStoreDirectory({ staleTime = 0 } = {}) {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const { data, isError, refetch } = useQuery({
    queryKey: ['stores'],
    queryFn: load,
    staleTime: goodFor(staleTime),
    retry: retryUpTo(1),
  });
  useEffect(() => {
    // An empty list is truthy, so it is stored too.
    if (data) setPageStateVar('storeList', data);
  }, [data, setPageStateVar]);
  // React Query keeps the old stores when a later load fails, so this tells of a failure only
  // while there are none to show.
  return { stores: data, hasFailed: isError && !data, reload: () => void refetch() };
}

export type StoreDirectory = ReturnType<typeof useStoreDirectory>;
