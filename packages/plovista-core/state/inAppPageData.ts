import type { StoreApi } from 'zustand/vanilla';
import type { InAppPageRecord } from '../types';
import { createStateStore } from './createStateStore';
import { createStoreContext } from './storeContext';

/** Holds the page description that one screen has loaded. */
export interface InAppPageData {
  pageId: string;
  pageData: InAppPageRecord;
  setInAppPageData(pageData: InAppPageRecord): void;
}

export function createInAppPageDataStore({ pageId }: { pageId: string }): () => StoreApi<InAppPageData> {
  return () =>
    createStateStore<InAppPageData>((change) => ({
      pageId,
      pageData: {},
      setInAppPageData: (pageData) =>
        change((draft) => {
          draft.pageData = pageData;
        }),
    }));
}

const context = createStoreContext<InAppPageData>('page data');

export const InAppPageDataProvider = context.Provider;
export const useInAppPageData = context.useSelection;
export const useInAppPageDataApi = context.useApi;
