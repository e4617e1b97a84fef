import type { PluginRecord } from '../types';
import { type Registration, readRegistry, writeEntry } from './registry';

declare module '../hooks/points' {
  interface Filters {
    'plovista-plugins': Registration<PluginRecord>;
  }
}

export const KEY_PLUGINS = 'plovista-plugins';
const namespace = 'plugins-add';

/** Registering makes a plug-in known; it takes effect when the remote configuration names it. */
export function registerPlugin(plugin: PluginRecord): void {
  writeEntry(KEY_PLUGINS, namespace, plugin.id, plugin);
}

/** A downloaded plug-in replaces a compiled-in one of the same id, whichever registered first. */
export function registerRemotePlugin(plugin: PluginRecord): void {
  writeEntry(KEY_PLUGINS, namespace, plugin.id, plugin, 999999);
}

export const listAllPlugins = () => readRegistry(KEY_PLUGINS);
