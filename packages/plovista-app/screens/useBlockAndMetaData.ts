import { useMetaDataSource } from '@plovista/core/dataSources/useMetaDataSource';
import { usePageDataSource } from '@plovista/core/dataSources/usePageDataSource';
import { isEmpty } from '@plovista/core/dataSources/values';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { ActionRecord, DataSourceRecord, InAppPageRecord } from '@plovista/core/types';
import { useEffect } from 'react';
import { type FocusSource, useOnFocus } from './useOnFocus';
import { useOutdatedNotice } from './useOutdatedNotice';

/** A data source with `runByDefault` false runs only when the action that opened the page asks for it. */
function chooseDataSource(page?: InAppPageRecord, action?: ActionRecord): DataSourceRecord | undefined {
  const { dataSource } = page ?? {};
  const waits = dataSource?.runByDefault === false && action?.params?.runDataSourceByDefault !== true;
  return waits ? undefined : dataSource;
}

/**
 * Runs the page's data sources, which write what they bring into the page state. Data that is known, or that the opening
 * action hands over, shows at once, and gives way to the data source's result when that arrives.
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
  const { setMetaData, setCurrentAction } = usePageStateApi().getState();
  const handedOver = action?.pageData ?? action?.params?.pageData;
  const stateVars = { currentAction: action };
  const [, refetch] = usePageDataSource({ dataSource, stateVars, handedOver }, true);
  const [metaData] = useMetaDataSource(inAppPage?.metaDataSource);

  useOnFocus(
    () => {
      if (dataSource?.attributes?.reloadOnFocus === true) refetch();
    },
    { navigation },
  );

  useEffect(() => setMetaData(metaData), [metaData, setMetaData]);
  useEffect(() => setCurrentAction(action), [action, setCurrentAction]);

  useOutdatedNotice();

  return {
    dataSourceLoading: usePageState((state) => state.blockDataSourceLoading),
    hasData: usePageState((state) => !isEmpty(state.blockData)),
    isDataSourceEmpty: !dataSource?.source,
  };
}
