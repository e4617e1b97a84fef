import type { PluginRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { HalvornPlugin, PluginStaging } from './halvorn/halvornPlugin';
import { kestrovaPlugin } from './kestrova/kestrovaPlugin';
import { morlunePlugin } from './morlune/morlunePlugin';
import { customProjectPlugin } from './silentPlugins';

/** What was made for single retailers. Each one's configuration names its own. */
export const customProjectPlugins: PluginRecord[] = [
  HalvornPlugin,
  kestrovaPlugin(shop.partners.kestrova),
  PluginStaging,
  morlunePlugin(shop.partners.morlune),
  customProjectPlugin,
];
