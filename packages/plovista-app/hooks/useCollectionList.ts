/*
 * Keeps the chosen number of columns in the page state, where setting it redraws the components
 * that read it.
 */
import { usePageState } from '@plovista/core/state/pageState';

/** In how many columns the page shows its collection. */
export function useCollectionList({ defaultColumnNumber }: { defaultColumnNumber: number }) {
  const currentColumnNumber = usePageState((state) => state.numColumns as number | undefined);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const setColumnNumber = (columns: unknown) => {
    // With nothing set yet and a default of 2, a call with 2 writes nothing and
    // currentColumnNumber stays undefined.
    if (typeof columns !== 'number' || columns === (currentColumnNumber ?? defaultColumnNumber)) return;
    setPageStateVar('numColumns', columns);
  };
  return { setColumnNumber, currentColumnNumber, defaultColumnNumber };
}
