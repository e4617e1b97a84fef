import { type ReactNode, useLayoutEffect } from 'react';
import type { StoreApi } from 'zustand/vanilla';
import type { ActionRecord, UnknownRecord } from '../types';
import { createStateStore, type Recipe } from './createStateStore';
import { createStoreContext } from './storeContext';

/** The state of one open block screen. Features add keys of their own: by declaration merging, so that they have types. */
export interface PageState extends UnknownRecord {
  pageId: string;
  blockData: unknown;
  blockDataSourceLoading: boolean;
  blockDataError: unknown;
  /** Whether the data is what the app knew before: the answer is still to come, or has failed. Absent until it is asked for. */
  isBlockDataOld?: boolean;
  dataSourceResponse?: UnknownRecord;
  currentAction?: ActionRecord;
  pageTitle?: string;
  metaData?: unknown;
  filter?: UnknownRecord | null;
  refreshInAppPage?: unknown;
  setState(change: Recipe<PageState>): void;
  setBlockDataSourceResponse(key: string, value: unknown): void;
  setPageStateVar<Key extends string>(key: Key, value: PageState[Key]): void;
  setPageState(values?: Partial<PageState>): void;
  setBlockData(data: unknown): void;
  setBlockDataError(error: unknown): void;
  updateBlockData(key: string, value: unknown): void;
  setBlockDataSourceLoading(loading: boolean): void;
  setCurrentAction(action: ActionRecord | undefined): void;
  setPageTitle(title: string | undefined): void;
  setMetaData(record: unknown): void;
}

type PageStateStore = StoreApi<PageState>;

const latest = 'latest';
const registry = new Map<string, PageStateStore>();
/** The stores whose screens are mounted, in the order in which they appeared. */
const mounted = new Set<PageStateStore>();

interface FirstState {
  pageId: string;
  blockData?: unknown;
}

/** A state of its own for something on a page that is a small page itself. Nobody finds it by an id. */
export const createPagePartStore = ({ pageId, blockData = {} }: FirstState): PageStateStore =>
  createStateStore<PageState>((change) => {
    const set = (values: Partial<PageState>) => change((draft) => void Object.assign(draft, values));
    return {
      pageId,
      blockData,
      blockDataSourceLoading: true,
      blockDataError: null,
      setState: change,
      setBlockDataSourceResponse: (key, value) =>
        change((draft) => {
          draft.dataSourceResponse = { ...draft.dataSourceResponse, [key]: value };
        }),
      setPageStateVar: (key, value) => set({ [key]: value }),
      setPageState: (values = {}) => set(values),
      setBlockData: (blockData) => set({ blockData, blockDataSourceLoading: false }),
      setBlockDataError: (blockDataError) => set({ blockDataError, blockDataSourceLoading: false }),
      updateBlockData: (key, value) =>
        change((draft) => {
          draft.blockData = { ...(draft.blockData as UnknownRecord | undefined), [key]: value };
          draft.blockDataSourceLoading = false;
        }),
      setBlockDataSourceLoading: (blockDataSourceLoading) => set({ blockDataSourceLoading }),
      setCurrentAction: (currentAction) => set({ currentAction }),
      setPageTitle: (pageTitle) => set({ pageTitle }),
      setMetaData: (metaData) => set({ metaData }),
    };
  });

/** Gives the factory that a page's provider makes its store with. The store is registered as soon as it exists. */
export function createPageStateStore({ pageId, blockData }: FirstState): () => PageStateStore {
  return () => {
    const store = createPagePartStore({ pageId, blockData });
    registry.set(pageId, store);
    registry.set(latest, store);
    return store;
  };
}

const context = createStoreContext<PageState>('page state');

export const usePageState = context.useSelection;
export const usePageStateApi = context.useApi;
/** For readers that may run outside a page. */
export const usePageStateApiOrNull = context.useApiOrNull;

export function PageStateProvider({
  createStore,
  children,
}: {
  createStore: () => PageStateStore;
  children?: ReactNode;
}): ReactNode {
  return (
    <context.Provider createStore={createStore}>
      <Registration />
      {children}
    </context.Provider>
  );
}

function Registration(): null {
  const store = usePageStateApi();
  useLayoutEffect(() => enter(store), [store]);
  return null;
}

/**
 * Notes that a store's screen is on the stack. When the screen closes, its page id leads to another open screen of
 * that page, if there is one; otherwise the closed screen's store stays reachable.
 */
function enter(store: PageStateStore): () => void {
  const { pageId } = store.getState();
  mounted.add(store);
  return () => {
    mounted.delete(store);
    if (registry.get(pageId) !== store) return;
    const other = [...mounted].findLast((candidate) => candidate.getState().pageId === pageId);
    if (other) registry.set(pageId, other);
  };
}

/** Lets a page's id lead to this store from now on: of several open screens of one page, the shopper is at its own. */
export const comeForward = (store: PageStateStore): void => void registry.set(store.getState().pageId, store);

/** The store of a page id, or without one the store created last. */
export const pageStateApi = (pageId: string = latest): PageStateStore | undefined => registry.get(pageId);

/** Gives false when no page of that id has been open. */
export function setBlockData({ pageId, blockData }: { pageId: string; blockData: unknown }): boolean {
  const store = registry.get(pageId);
  store?.getState().setBlockData(blockData);
  return store !== undefined;
}
