import { log, logError } from '../log/developerLog';
import { listAllPlugins } from '../registries/plugins';
import type { PluginSettingsRecord } from '../types';
import { appPluginStoreApi, convertPluginArraytoObject } from './store';

/**
 * An older way to activate, offered to downloaded code: it waits for nothing, and registers no pages or blocks.
 */
export function activatePlugins(plugins: PluginSettingsRecord[]): void {
  try {
    appPluginStoreApi().getState().setPlugins(convertPluginArraytoObject(plugins));
  } catch (error) {
    logError(error);
  }
  const registered = listAllPlugins();
  for (const entry of plugins) {
    const plugin = registered[entry.id];
    if (!plugin) {
      log(`${entry.id}=>Not Found`);
      continue;
    }
    try {
      plugin.activate(entry);
      log(`${entry.id}=>Active`);
    } catch (error) {
      logError(`${entry.id}=>Error`, error);
    }
  }
}

export function activateAllPlugins(): void {
  for (const plugin of Object.values(listAllPlugins())) {
    log(plugin);
    plugin.activate();
  }
}
