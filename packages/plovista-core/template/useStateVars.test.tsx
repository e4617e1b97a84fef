import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppStateProvider, appStateApi, createAppStateStore } from '../state/appState';
import { appStorageApi } from '../state/appStorage';
import { createPageStateStore, PageStateProvider, pageStateApi } from '../state/pageState';
import { storeAnyway } from '../testing/storeAnyway';
import type { Dependencies } from '../types';
import { useStateVars } from './useStateVars';

const createAppState = createAppStateStore();
const createPageState = createPageStateStore({ pageId: 'home' });

const wrapper = ({ children }: { children: ReactNode }) => (
  <AppStateProvider createStore={createAppState}>
    <PageStateProvider createStore={createPageState}>{children}</PageStateProvider>
  </AppStateProvider>
);

test('a block sees the state that it names, and redraws for nothing else', () => {
  const dependencies: Dependencies = { pageState: ['size'], appState: ['tab'], appStorageState: ['user'] };
  let draws = 0;
  const { result } = renderHook(
    () => {
      draws += 1;
      return useStateVars({ currentAction: 1, pageState: 'no' }, dependencies);
    },
    { wrapper },
  );
  expect(result.current).toMatchObject({ blockData: {}, blockItem: {}, currentAction: 1, pageState: {} });

  const before = draws;
  act(() => {
    pageStateApi('home')?.getState().setPageStateVar('color', 'red');
    appStateApi()?.setState({ other: 1 });
    appStorageApi().setState({ country: 'IN' });
  });
  expect(draws).toBe(before);

  act(() => pageStateApi('home')?.getState().setPageStateVar('size', 'M'));
  expect(draws).toBe(before + 1);
  act(() => appStateApi()?.setState({ tab: 2 }));
  act(() => storeAnyway({ user: { id: 3 } }));
  act(() => pageStateApi('home')?.getState().setBlockData([4]));
  expect(draws).toBe(before + 4);
  expect(result.current).toMatchObject({
    blockData: [4],
    blockItem: [4],
    pageState: { size: 'M' },
    appState: { tab: 2 },
    appStorageState: { user: { id: 3 } },
    appStorageStateApi: { country: 'IN' },
  });
  expect(result.current.pageState).not.toHaveProperty('color');
});

test('block data and page state can be skipped, and the caller can bring its own item', () => {
  const { result } = renderHook(
    () => [
      useStateVars({}, {}, true),
      useStateVars({ blockItem: 'own' }, { pageState: ['pageId'] }, false, { skipPageState: true }),
    ],
    { wrapper },
  );
  expect(result.current).toMatchObject([
    { blockData: null },
    { blockData: {}, blockItem: 'own', pageState: {} },
  ]);
});

test('outside a page and the app state it leaves empty records and says so', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  const dependencies = { pageState: ['size'], appState: ['tab'], appStorageState: ['language'] };
  const { result } = renderHook(() => useStateVars({}, dependencies));
  expect(result.current).toMatchObject({ blockData: {}, pageState: {}, appState: {} });
  expect(result.current.appStorageState).toHaveProperty('language');
  expect(log).toHaveBeenCalledWith(expect.any(String), dependencies);
  log.mockRestore();
});
