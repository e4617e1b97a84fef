import { registerPlugin } from '@plovista/core/registries/plugins';
import { basePlugins } from './basePlugins';
import { firebaseCrashlytics } from './firebase-crashlytics/firebaseCrashlytics';
import { mainPlugins } from './mainPlugins';

/** Makes the compiled-in plug-ins known. The remote configuration names those that become active. */
export function registerPlugins(): void {
  for (const plugin of [...basePlugins, ...mainPlugins]) registerPlugin(plugin);
  // A crash before the configuration has come is worth a report too.
  firebaseCrashlytics.activate();
}
