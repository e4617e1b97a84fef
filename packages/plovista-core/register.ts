import { registerFilterDataSource } from './dataSources/registerDataSources';
import { reusableBlockStoreApi } from './pages/reusableBlockStore';
import { templateStoreApi } from './pages/templateStore';
import { publishPlatform } from './registries/platform';
import { appStorageApi } from './state/appStorage';

/** A store reads its record back when its module is loaded, which happens at the first use: here, not on a screen. */
function restoreStores(): void {
  appStorageApi();
  templateStoreApi();
  reusableBlockStoreApi();
}

/** Comes before everything else that registers. */
export function registerCore(): void {
  restoreStores();
  publishPlatform();
  registerFilterDataSource();
}
