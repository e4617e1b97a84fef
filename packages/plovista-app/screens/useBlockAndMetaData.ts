import { ParamsError } from '@plovista/core/dataSources/paramsRules';
import { useDataSource } from '@plovista/core/dataSources/useDataSource';
import { useMetaDataSource } from '@plovista/core/dataSources/useMetaDataSource';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord, DataSourceRecord, InAppPageRecord } from '@plovista/core/types';
import { useEffect } from 'react';
import { type FocusSource, useOnFocus } from './useOnFocus';

/** A data source with `runByDefault` false runs only when the action that opened the page asks for it. */
function chooseDataSource(page?: InAppPageRecord, action?: ActionRecord): DataSourceRecord | undefined {
  const { dataSource } = page ?? {};
  const waits = dataSource?.runByDefault === false && action?.params?.runDataSourceByDefault !== true;
  return waits ? undefined : dataSource;
}

/**
 * Runs the page's data sources and writes what they bring into the page state. Data that the opening action handed
 * over shows at once, and gives way to the data source's result when that arrives.
 */
export function useBlockAndMetaData({
  inAppPage,
  action,
  navigation,
}: {
  inAppPage?: InAppPageRecord;
  action?: ActionRecord;
  navigation?: FocusSource;
}) {
  const dataSource = chooseDataSource(inAppPage, action);
  const stateVars = { currentAction: action };
  const [{ loading, data, error }, refetch] = useDataSource({ dataSource, stateVars }, true, true);
  const [metaData] = useMetaDataSource(inAppPage?.metaDataSource);
  const handedOver = action?.pageData ?? action?.params?.pageData;

  useOnFocus(
    () => {
      if (dataSource?.attributes?.reloadOnFocus === true) refetch();
    },
    { navigation },
  );

  const setMetaData = usePageState((state) => state.setMetaData);
  const setLoading = usePageState((state) => state.setBlockDataSourceLoading);
  const setBlockData = usePageState((state) => state.setBlockData);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const setCurrentAction = usePageState((state) => state.setCurrentAction);

  useEffect(() => setMetaData(metaData), [metaData, setMetaData]);
  useEffect(() => setLoading(loading ?? false), [loading, setLoading]);
  useEffect(() => {
    if (handedOver !== undefined) setBlockData(handedOver);
  }, [handedOver, setBlockData]);
  useEffect(() => {
    if (data !== undefined) setBlockData(data);
  }, [data, setBlockData]);
  useEffect(() => {
    const failure = error instanceof ParamsError ? null : error;
    setPageStateVar('blockDataError', failure ?? null);
  }, [error, setPageStateVar]);
  useEffect(() => setCurrentAction(action), [action, setCurrentAction]);

  return {
    dataSourceLoading: usePageState((state) => state.blockDataSourceLoading),
    data,
    error,
    isDataSourceEmpty: !dataSource?.source,
  };
}
