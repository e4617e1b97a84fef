/*
 * Checks that `useAction` gives a screen one lasting dispatcher, which still hands handlers the
 * route of the latest render. The hook runs inside a route context and the two state providers,
 * and a handler registered as LOOK catches the `deps` it is given.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { AppStateProvider, createAppStateStore } from '@plovista/core/state/appState';
import { createPageStateStore, PageStateProvider } from '@plovista/core/state/pageState';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { navigationRef } from '../navigation/navigationRef';
import { useAction } from './useAction';

test('a screen keeps its dispatcher when its route is renewed, and handlers get the newest route', async () => {
  // An empty object will do: `handleAction` holds actions back only while this is unset, and LOOK
  // does not navigate.
  navigationRef.current = {} as typeof navigationRef.current;
  const handler = jest.fn<unknown, Parameters<ActionHandler>>();
  addFilter('plovista-actions', 'test', (known) => ({ ...known, LOOK: handler }));
  const createAppState = createAppStateStore();
  const createPageState = createPageStateStore({ pageId: 'home' });
  // The wrapper reads this variable on each render, so assigning it and rendering again renews the
  // route.
  let route = { key: 'home-1', name: 'home', params: {} };
  const { result, rerender } = renderHook(useAction, {
    wrapper: ({ children }) => (
      <NavigationRouteContext value={route}>
        <AppStateProvider createStore={createAppState}>
          <PageStateProvider createStore={createPageState}>{children}</PageStateProvider>
        </AppStateProvider>
      </NavigationRouteContext>
    ),
  });
  const first = result.current;
  route = { ...route, params: { pressed: true } };
  rerender({});
  // Compared by identity, as a new function would make whatever depends on it run or render again.
  expect(result.current).toBe(first);
  const look: ActionRecord = { action: 'LOOK' };
  await first(look);
  // The dispatcher is from the first render, yet the route must be the object assigned after it.
  expect(handler.mock.lastCall?.[1].navigationRoute).toBe(route);
});
