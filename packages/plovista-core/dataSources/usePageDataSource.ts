import { useEffect } from 'react';
import { usePageStateApi } from '../state/pageState';
import { ParamsError } from './paramsRules';
import { type DataSourceUse, useDataSourceRuns } from './useDataSourceRuns';
import { sameData } from './values';

interface PageDataUse extends DataSourceUse {
  /** What the action that opened the page brings of its data. */
  handedOver?: unknown;
}

/** Its own result lands there, and must not start the next run. */
const ownState = ['blockData', 'blockItem'];

/**
 * Runs a data source for the page that the caller stands on; the result becomes the page's data. What is known of it
 * shows until then, and stays when the answer fails.
 */
export function usePageDataSource(
  request: PageDataUse,
  skipBlockData = false,
): [undefined, refetch: () => void] {
  const pageState = usePageStateApi();
  const { dataSource, handedOver } = request;

  // Before the first run, which says that there is more to come.
  useEffect(() => {
    if (handedOver !== undefined) pageState.getState().setBlockData(handedOver);
  }, [handedOver, pageState]);

  const [refetch] = useDataSourceRuns(
    request,
    skipBlockData,
    {
      onStart() {
        const { blockData, setPageState } = pageState.getState();
        const known = dataSource?.known?.();
        // What a page has shown before may be another customer's.
        const isOther = known !== undefined && !sameData(known, blockData);
        setPageState({
          ...(isOther && { blockData: known, isBlockDataOld: true }),
          blockDataSourceLoading: true,
        });
      },
      onAnswer(blockData) {
        const answer = blockData === undefined ? {} : { blockData };
        const settled = { blockDataError: null, isBlockDataOld: false, blockDataSourceLoading: false };
        pageState.getState().setPageState({ ...answer, ...settled });
      },
      onFailure(error) {
        const failed = error instanceof ParamsError ? {} : { blockDataError: error, isBlockDataOld: true };
        pageState.getState().setPageState({ blockDataError: null, ...failed, blockDataSourceLoading: false });
      },
    },
    ownState,
  );
  return [undefined, refetch];
}
