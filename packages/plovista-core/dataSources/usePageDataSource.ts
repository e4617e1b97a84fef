import { usePageStateApi } from '../state/pageState';
import { type DataSourceUse, useDataSourceRuns } from './useDataSourceRuns';

/** Its own result lands there, and must not start the next run. */
const ownState = ['blockData', 'blockItem'];

/** Runs a data source for the page that the caller stands on; the result becomes the page's data. */
export function usePageDataSource(
  request: DataSourceUse,
  skipBlockData = false,
): [undefined, refetch: () => void] {
  const pageState = usePageStateApi();
  const [refetch] = useDataSourceRuns(
    request,
    skipBlockData,
    {
      onStart: () => pageState.getState().setBlockDataSourceLoading(true),
      onAnswer(blockData) {
        pageState.getState().setPageStateVar('blockDataError', null);
        pageState.getState().setBlockData(blockData);
      },
      onFailure: (error) => pageState.getState().setBlockDataError(error),
    },
    ownState,
  );
  return [undefined, refetch];
}
