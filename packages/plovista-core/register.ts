import { registerFilterDataSource } from './dataSources/registerDataSources';
import { publishPlatform } from './registries/platform';

/** Comes before everything else that registers. */
export function registerCore(): void {
  publishPlatform();
  registerFilterDataSource();
}
