import { createContext, type Dispatch, useContext } from 'react';
import type { ListMessage, ListState } from '../list/reducer';

/** The list state of a block, which those share that are drawn inside it with `BlockItem`. */
export const BlockStateContext = createContext<ListState | null>(null);
/** Apart from the state, so that whoever only dispatches is not drawn again when the state changes. */
export const BlockDispatchContext = createContext<Dispatch<ListMessage> | null>(null);

export function useContextState(): ListState {
  const state = useContext(BlockStateContext);
  if (!state) throw new Error('useContextState must be used within a ContextProvider');
  return state;
}

export function useContextDispatch(): Dispatch<ListMessage> {
  const dispatch = useContext(BlockDispatchContext);
  if (!dispatch) throw new Error('useContextDispatch must be used within a ContextProvider');
  return dispatch;
}
