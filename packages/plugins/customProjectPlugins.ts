import type { PluginRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { HalvornPlugin, PluginStaging } from './halvorn/halvornPlugin';
import { morlunePlugin } from './morlune/morlunePlugin';

/** What was made for single retailers. Each one's configuration names its own. */
export const customProjectPlugins: PluginRecord[] = [
  HalvornPlugin,
  PluginStaging,
  morlunePlugin(shop.partners.morlune),
  // Configurations name this one as well, and nothing follows from it.
  { id: 'custom-project-plugin', name: 'Custom-project-plugin', activate: () => {} },
];
