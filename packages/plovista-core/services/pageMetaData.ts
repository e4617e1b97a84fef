import { usePageState } from '../state/pageState';

const idle = { data: null, isLoading: false, isFetching: false, error: null };

/** The state of a query that a block of the page has published under a name. */
export const usePageMetaDataState = (key: string): unknown => usePageState((state) => state[key]) ?? idle;

export function usePageMetaDataActions(key: string) {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  return { setState: (value: unknown) => setPageStateVar(key, value) };
}
