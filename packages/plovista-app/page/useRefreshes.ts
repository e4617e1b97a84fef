import { RefreshesContext } from '@plovista/core/dataSources/RefreshesContext';
import { onLateReturn } from '@plovista/core/services/lateReturn';
import { queryClient } from '@plovista/core/services/queryClient';
import { useContext, useEffect, useReducer } from 'react';

/**
 * Whoever pulls a page down wants what its blocks show anew, and not only the description of the page. Gives what the
 * blocks learn it by, and what the list does when it is pulled. The blocks learn it also when the shopper comes back to
 * the app after long.
 */
export function useRefreshes(onRefresh: (() => void) | undefined): [refreshes: number, onPull?: () => void] {
  const around = useContext(RefreshesContext);
  const [refreshes, countRefresh] = useReducer((count: number) => count + 1, 0);
  const canPull = onRefresh !== undefined;
  useEffect(() => {
    // The query cache notices by itself.
    if (canPull) return onLateReturn(countRefresh);
  }, [canPull]);

  const onPull = () => {
    onRefresh?.();
    void queryClient.invalidateQueries();
    countRefresh();
  };
  return [around + refreshes, canPull ? onPull : undefined];
}
