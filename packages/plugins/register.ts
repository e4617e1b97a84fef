import { registerPlugin } from '@plovista/core/registries/plugins';
import { basePlugins } from './basePlugins';
import { mainPlugins } from './mainPlugins';

/** Makes the compiled-in plug-ins known. The remote configuration names those that become active. */
export function registerPlugins(): void {
  for (const plugin of [...basePlugins, ...mainPlugins]) registerPlugin(plugin);
}
