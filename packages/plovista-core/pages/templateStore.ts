import { createStateStore, type Recipe } from '../state/createStateStore';
import { persist } from '../state/persist';
import { useSelected } from '../state/useSelected';
import type { InAppPageRecord } from '../types';

/** The pages that the dashboard publishes, by `inAppPageId`. They come before pages built into the app. */
export interface TemplateStore {
  templatePages: Record<string, InAppPageRecord>;
  setState(change: Recipe<TemplateStore>): void;
  /** Replaces all of them, so that those the dashboard removed disappear. */
  setTemplatePages(pages: Record<string, InAppPageRecord>): void;
}

const store = createStateStore<TemplateStore>((change) => ({
  templatePages: {},
  setState: change,
  setTemplatePages: (pages) =>
    change((draft) => {
      draft.templatePages = pages;
    }),
}));

persist(store, 'template-pages');

export const templateStoreApi = () => store;

export const useTemplateStore = <S>(selector: (state: TemplateStore) => S): S => useSelected(store, selector);
