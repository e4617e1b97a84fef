import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps } from '@plovista/core/types';

/** For what a listener dispatches long after it was added: the shopper may have logged in since. */
export const withStorageOfNow = (deps: ActionDeps): ActionDeps => ({
  ...deps,
  appStorageState: appStorageApi().getState(),
});
