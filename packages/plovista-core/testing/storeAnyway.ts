import { appStorageApi } from '../state/appStorage';
import type { UnknownRecord } from '../types';

/** Stores what a page or an older version of the app may have stored: also keys and values that the app's own code can't. */
export const storeAnyway = (values: UnknownRecord): void =>
  appStorageApi()
    .getState()
    .setState((draft) => void Object.assign(draft, values));
