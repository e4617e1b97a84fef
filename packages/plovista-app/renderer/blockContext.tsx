import { createContext, type Dispatch, type ReactNode, type Reducer, useContext, useReducer } from 'react';
import type { ListMessage, ListState } from '../list/reducer';

const StateContext = createContext<ListState | null>(null);
/** Apart from the state, so that whoever only dispatches is not drawn again when the state changes. */
const DispatchContext = createContext<Dispatch<ListMessage> | null>(null);

export interface BlockContextProviderProps {
  reducer: Reducer<ListState, ListMessage>;
  initialState: ListState;
  children?: ReactNode;
}

/** Gives a block, and those drawn inside it with `BlockItem`, one list state. */
export function BlockContextProvider({
  reducer,
  initialState,
  children,
}: BlockContextProviderProps): ReactNode {
  const [state, dispatch] = useReducer(reducer, initialState);
  return (
    <DispatchContext.Provider value={dispatch}>
      <StateContext.Provider value={state}>{children}</StateContext.Provider>
    </DispatchContext.Provider>
  );
}

export function useContextState(): ListState {
  const state = useContext(StateContext);
  if (!state) throw new Error('useContextState must be used within a ContextProvider');
  return state;
}

export function useContextDispatch(): Dispatch<ListMessage> {
  const dispatch = useContext(DispatchContext);
  if (!dispatch) throw new Error('useContextDispatch must be used within a ContextProvider');
  return dispatch;
}
