import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import { whenIdle } from '@plovista/platform/idle';
import { useEffect, useRef } from 'react';
import { isPaged } from './paging';
import type { ListState } from './reducer';
import type { BlockListControl } from './useBlockListData';

/** Lets a running scroll settle before the next page is asked for. */
const settleTime = 100;

/** Whether a further page can be asked for now. One that failed is asked for again by the shopper, not by scrolling. */
export const canStep = (block: BlockRecord, state: ListState, currentAction?: ActionRecord): boolean =>
  isPaged(block, currentAction) && Boolean(state.hasMorePage) && !state.tailLoading && !state.error;

/** Gives the function that takes a list to its next page. Lists call it several times while their end is in view. */
export function usePageSteps(
  block: BlockRecord,
  state: ListState,
  { dispatch, refetch }: BlockListControl,
  currentAction?: ActionRecord,
): () => void {
  const isStepping = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const load = () => {
    isStepping.current = false;
    try {
      refetch();
    } catch (error) {
      console.error('Error in pagination:', error);
    }
  };

  return () => {
    if (isStepping.current || !canStep(block, state, currentAction)) return;
    isStepping.current = true;
    dispatch({ type: 'LOAD_NEXT_PAGE' });
    timer.current = setTimeout(() => whenIdle(load), settleTime);
  };
}
