import { PullsContext } from '@plovista/core/dataSources/PullsContext';
import { queryClient } from '@plovista/core/services/queryClient';
import { forgetReads } from '@plovista/core/services/sharedReads';
import { focusManager } from '@tanstack/react-query';
import { useContext, useEffect, useReducer } from 'react';

/** Milliseconds outside the app after which what it shows may be wrong: prices, say, or what is sold out. */
const longAway = 5 * 60_000;

/**
 * Whoever pulls a page down wants what its blocks show anew, and not only the description of the page. Gives what the
 * blocks learn it by, and what the list does when it is pulled. The blocks learn it also when the shopper comes back to
 * the app after long.
 */
export function usePulls(onRefresh: (() => void) | undefined): [pulls: number, onPull?: () => void] {
  const around = useContext(PullsContext);
  const [pulls, countPull] = useReducer((count: number) => count + 1, 0);
  const canPull = onRefresh !== undefined;
  useEffect(() => {
    if (!canPull) return;
    let leftAt = Number.POSITIVE_INFINITY;
    return focusManager.subscribe((isInFront) => {
      // The query cache notices by itself.
      if (isInFront && Date.now() - leftAt > longAway) countPull();
      leftAt = isInFront ? Number.POSITIVE_INFINITY : Date.now();
    });
  }, [canPull]);

  const onPull = () => {
    onRefresh?.();
    forgetReads();
    void queryClient.invalidateQueries();
    countPull();
  };
  return [around + pulls, canPull ? onPull : undefined];
}
