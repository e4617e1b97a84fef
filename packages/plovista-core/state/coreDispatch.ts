import { useMemo } from 'react';
import type { StoreApi } from 'zustand/vanilla';
import type { CoreDispatch, StateMessage, UnknownRecord } from '../types';
import { type AppState, useAppStateApi } from './appState';
import { type AppStorage, appStorageApi } from './appStorage';
import type { Recipe } from './createStateStore';
import { type PageState, usePageStateApiOrNull } from './pageState';

export interface DispatchStores {
  appStorage: StoreApi<AppStorage>;
  appState: StoreApi<AppState>;
  /** Missing outside a page; a page message then fails. */
  pageState?: StoreApi<PageState> | null;
}

function push(draft: UnknownRecord, name: string, value: unknown): void {
  const list = draft[name];
  if (Array.isArray(list)) list.push(value);
  else draft[name] = [value];
}

function setIn(draft: UnknownRecord, parent: string, name: string, value: unknown): void {
  draft[parent] = { ...(draft[parent] as UnknownRecord | undefined), [name]: value };
}

/** Changes the stores by state messages, at once and on the caller's turn. */
export function createCoreDispatch({ appStorage, appState, pageState }: DispatchStores): CoreDispatch {
  const inStorage = (recipe: Recipe<AppStorage>) => appStorage.getState().setState(recipe);
  const inApp = (recipe: Recipe<AppState>) => appState.getState().setState(recipe);

  return (message: StateMessage) => {
    const { type, name = '', value, parent } = message;
    const inPage = (recipe: Recipe<PageState>) => {
      if (!pageState) throw new Error(`The message ${type} was sent outside a page`);
      pageState.getState().setState(recipe);
    };

    switch (type) {
      case 'SET_APP_VAR_LOCAL':
        // A page may store keys that nobody has declared.
        return inStorage((draft) => void Object.assign(draft, { [name]: value }));
      case 'SET_APP_STORAGE_STATE':
        return inStorage((draft) => void Object.assign(draft, value));
      case 'SWITCH_LANGUAGE':
        return appStorage.getState().setkeyValue('language', message.language);
      case 'ONBOARDING_SKIP':
      case 'ONBOARDING_COMPLETE':
        return inStorage((draft) => {
          draft.onboardingComplete = true;
          draft.oboardingSkipped = type === 'ONBOARDING_SKIP';
        });
      case 'SET_STATE_FN':
        return inStorage((draft) => message.fn?.(draft));
      case 'SET_VALUE':
      case 'set_value':
      case 'SET_PAGE_VAR':
        return inPage((draft) => {
          if (parent) setIn(draft, parent, name, value);
          else (draft as UnknownRecord)[name] = value;
        });
      case 'SET_OBJECT':
        return inPage((draft) => {
          (draft as UnknownRecord)[name] = value;
        });
      case 'SET_BLOCK_DATA':
        return inPage((draft) => {
          draft.blockData = message.blockData;
        });
      case 'PUSH_TO_PAGE_STATE':
        return inPage((draft) => push(draft, name, value));
      case 'PUSH_TO_APP_STATE':
        return inApp((draft) => push(draft, name, value));
      case 'SET_APP_STATE':
        return inApp((draft) => {
          (draft as UnknownRecord)[name] = value;
        });
      case 'SET_META_DATA':
        return inPage((draft) => {
          draft.metaData = message.metaData ?? null;
        });
      case 'set_all_filter':
        return inPage((draft) => {
          draft.filter = message.filter as UnknownRecord | undefined;
        });
      case 'set_filter':
        return inPage((draft) => setIn(draft, 'filter', message.variationKey ?? '', message.variationValue));
      default:
        console.log('NO c111ase', message);
    }
  };
}

/** The dispatch of the calling screen or block. It must be used inside the app-state provider. */
export function useCoreDispatch(): CoreDispatch {
  const appState = useAppStateApi();
  const pageState = usePageStateApiOrNull();
  // Blocks hand it on as a property, so it must stay the same between draws.
  return useMemo(
    () => createCoreDispatch({ appStorage: appStorageApi(), appState, pageState }),
    [appState, pageState],
  );
}
