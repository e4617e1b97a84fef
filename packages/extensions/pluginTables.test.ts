import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { builtInPlugins } from '@plovista/plugins/builtInPlugins';
import { builtInPluginsBase } from '@plovista/plugins/builtInPluginsBase';
import * as silentPlugins from '@plovista/plugins/silentPlugins';
import { shopifyPlugin } from '@plovista/shopify/plugin/shopifyPlugin';
import { plugins } from '../../shop/plugins';
import { extensionPackages } from './extensionPackages';

/** Settings without a plug-in: for screens, for builds, or for the platform's own services. */
const settingsAlone = [
  'app-branding',
  'app-force-update-from-server',
  'app-settings',
  'build-properties',
  'custom-font',
  'dashboard-feature-flags',
  'plovista-block-analytics',
  'plovista-performance',
  'plovista-themes',
];

const rows = [...builtInPluginsBase, ...builtInPlugins, ...extensionPackages].map(({ id }) => id);

/** Folders without a plug-in of their own: what several have in common. */
const shared = ['socialLogin'];

const folders = [__dirname, join(__dirname, '../plugins')]
  .flatMap((path) => readdirSync(path, { withFileTypes: true }))
  .filter((entry) => entry.isDirectory() && !shared.includes(entry.name))
  .map(({ name }) => name);

/** What was made for one retailer has the number of their project in its id. */
const folderOf = (id: string) => id.replace(/-(staging-)?\d+$/, '');

test('each plug-in is a folder and a row', () => {
  const silent = Object.values(silentPlugins).map(({ id }) => id);
  const active = rows.filter((id) => !silent.includes(id)).map(folderOf);
  expect([...new Set(active)].sort()).toEqual(folders.sort());
});

test('whatever the shop configures is built, or settings alone', () => {
  const without = Object.keys(plugins).filter((id) => id !== shopifyPlugin.id && !rows.includes(id));
  expect(without.sort()).toEqual(settingsAlone);
});
