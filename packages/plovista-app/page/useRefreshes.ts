import { RefreshesContext } from '@plovista/core/dataSources/RefreshesContext';
import { queryClient } from '@plovista/core/services/queryClient';
import { focusManager } from '@tanstack/react-query';
import { useContext, useEffect, useReducer } from 'react';

/** Milliseconds outside the app after which what it shows may be wrong: prices, say, or what is sold out. */
const longAway = 5 * 60_000;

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
    if (!canPull) return;
    let leftAt = Number.POSITIVE_INFINITY;
    return focusManager.subscribe((isInFront) => {
      // The query cache notices by itself.
      if (isInFront && Date.now() - leftAt > longAway) countRefresh();
      leftAt = isInFront ? Number.POSITIVE_INFINITY : Date.now();
    });
  }, [canPull]);

  const onPull = () => {
    onRefresh?.();
    void queryClient.invalidateQueries();
    countRefresh();
  };
  return [around + refreshes, canPull ? onPull : undefined];
}
