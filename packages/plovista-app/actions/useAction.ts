import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { useAppStateApi } from '@plovista/core/state/appState';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { useCoreDispatch } from '@plovista/core/state/coreDispatch';
import { usePageStateApi } from '@plovista/core/state/pageState';
import type { ActionDeps } from '@plovista/core/types';
import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useMemo, useRef } from 'react';
import type { OnAction } from '../types';
import { handleAction } from './handleAction';

/**
 * The dispatcher of the calling screen or block. It stays the same function, and hands each handler the states as
 * they are when the action is dispatched.
 */
export function useAction(): OnAction {
  const appState = useAppStateApi();
  const pageState = usePageStateApi();
  const coreDispatch = useCoreDispatch();
  // Each press of a tab gives its screen another record of the same route.
  const navigationRoute = useContext(NavigationRouteContext) as ActionDeps['navigationRoute'];
  const latestRoute = useRef(navigationRoute);
  useEffect(() => {
    latestRoute.current = navigationRoute;
  }, [navigationRoute]);
  // Every block gets it as a property, so it must stay the same between draws.
  return useMemo(
    () => (action) =>
      handleAction(action, {
        appState: appState.getState(),
        pageState: pageState.getState(),
        appStorageState: appStorageApi().getState(),
        runDataSource,
        coreDispatch,
        navigationRoute: latestRoute.current,
      }),
    [appState, pageState, coreDispatch],
  );
}
