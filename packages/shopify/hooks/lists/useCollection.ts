import { valueAt } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';

/** How the page's grid lays out its products. */
export function useFlashListLayoutConfig() {
  const layoutConfig = usePageState((state) => state.flashLayoutConfig);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  return { layoutConfig, setLayoutConfig: (layout: unknown) => setPageStateVar('flashLayoutConfig', layout) };
}

/** The same, with the collection that the page shows at the moment. */
export function useCollectionListV2() {
  const layout = useFlashListLayoutConfig();
  const currentCollection = usePageState((state) => state.currentCollection);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  return {
    ...layout,
    currentCollection,
    setCollectionSource: (collection: UnknownRecord) =>
      setPageStateVar('currentCollection', { ...collection }),
  };
}

/** The collection that came with the page's data. */
export const useCollection = () => usePageState((state) => valueAt(state.blockData, 'collection'));
