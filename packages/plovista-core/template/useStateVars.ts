import { useCallback, useRef, useSyncExternalStore } from 'react';
import type { StoreApi } from 'zustand';
import { shallow } from 'zustand/shallow';
import { appSettings } from '../appSettings';
import { appPluginStoreApi } from '../plugins/store';
import { themeSettings } from '../plugins/themes';
import { useAppStateApiOrNull } from '../state/appState';
import { appStorageApi } from '../state/appStorage';
import { type PageState, usePageStateApiOrNull } from '../state/pageState';
import { storedData } from '../state/storedData';
import type { Dependencies, UnknownRecord } from '../types';

/** The names that the templates of blocks and data sources see. */
export interface StateVars extends UnknownRecord {
  /** Null when the caller skips it. */
  blockData: unknown;
  /** The same as `blockData`, unless the caller gives its own. */
  blockItem: unknown;
  /** These three hold only the keys that the dependencies name; a change of one redraws the caller. */
  appState: UnknownRecord;
  pageState: UnknownRecord;
  appStorageState: UnknownRecord;
  /** The whole app storage, as it was when the caller was drawn. */
  appStorageStateApi: UnknownRecord;
  plugins: UnknownRecord;
  themeSettings: UnknownRecord;
  appSettings: UnknownRecord;
}

type WatchedState = Pick<StateVars, 'blockData' | 'appState' | 'pageState' | 'appStorageState'>;

interface WatchableStore {
  subscribe(listener: () => void): () => void;
}

const noBlockData: UnknownRecord = {};

const keysOf = (list: unknown): string[] => (Array.isArray(list) ? list : []);

function pick(state: UnknownRecord | undefined, keys: string[]): UnknownRecord {
  const picked: UnknownRecord = {};
  if (!state) return picked;
  for (const key of keys) picked[key] = state[key];
  return picked;
}

const isSame = (a: WatchedState, b: WatchedState) =>
  Object.is(a.blockData, b.blockData) &&
  shallow(a.appState, b.appState) &&
  shallow(a.pageState, b.pageState) &&
  shallow(a.appStorageState, b.appStorageState);

/** One subscription for all stores, since every block on a page has it. */
function useWatched(
  read: () => WatchedState,
  [first, second, third]: [WatchableStore | null, WatchableStore | null, WatchableStore | null],
): WatchedState {
  'use no memo';
  const last = useRef<WatchedState>(undefined);
  const snapshot = () => {
    const next = read();
    if (!last.current || !isSame(last.current, next)) last.current = next;
    return last.current;
  };
  const subscribe = useCallback(
    (onChange: () => void) => {
      const ends = [first, second, third].map((store) => store?.subscribe(onChange));
      return () => {
        for (const end of ends) end?.();
      };
    },
    [first, second, third],
  );
  return useSyncExternalStore(subscribe, snapshot, snapshot);
}

/**
 * Gathers the names that templates see, and redraws the caller when the page's block data or a key that the
 * dependencies name has changed. It may run anywhere: state whose provider is missing is an empty record.
 */
export function useStateVars(
  extra: UnknownRecord = {},
  dependencies: Dependencies = {},
  skipBlockData = false,
  { skipPageState = false }: { skipPageState?: boolean } = {},
): StateVars {
  // The names that nothing subscribes to are read anew on each draw.
  'use no memo';
  const appStateStore = useAppStateApiOrNull();
  const nearestPage = usePageStateApiOrNull();
  const pageStore = skipPageState ? null : nearestPage;
  const appStorage = appStorageApi();
  const appKeys = keysOf(dependencies.appState);
  const pageKeys = keysOf(dependencies.pageState);
  const storageKeys = keysOf(dependencies.appStorageState);
  if (!appStateStore && appKeys.length) console.log('No app state above the caller', dependencies);
  if (!nearestPage && !skipPageState && pageKeys.length)
    console.log('No page state above the caller', dependencies);

  const readBlockData = (page: StoreApi<PageState>) => (skipBlockData ? null : page.getState().blockData);
  const watched = useWatched(
    () => ({
      blockData: pageStore ? readBlockData(pageStore) : noBlockData,
      appState: pick(appStateStore?.getState(), appKeys),
      pageState: pick(pageStore?.getState(), pageKeys),
      appStorageState: pick(storedData(), storageKeys),
    }),
    [
      appKeys.length ? appStateStore : null,
      skipBlockData && !pageKeys.length ? null : pageStore,
      storageKeys.length ? appStorage : null,
    ],
  );

  return {
    blockData: watched.blockData,
    blockItem: watched.blockData,
    ...extra,
    appState: watched.appState,
    pageState: watched.pageState,
    appStorageState: watched.appStorageState,
    appStorageStateApi: storedData(),
    plugins: appPluginStoreApi().getState().plugins,
    themeSettings,
    appSettings: appSettings._appSettingsConfig,
  };
}
