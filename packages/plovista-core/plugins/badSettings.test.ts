import { registerPlugin } from '../registries/plugins';
import type { PluginSettingsRecord } from '../types';
import { getExtensionConfig } from './extensionSettings';
import { appPluginStoreApi } from './store';

const store = () => appPluginStoreApi().getState();

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));

test.each<[unknown, unknown, unknown]>([
  ['text', [], []],
  [true, [], []],
  [{ a: 1 }, [], []],
  [[null, { a: 1 }, null], [], [{ a: 1 }]],
  ['text', { color: 'red' }, { color: 'red' }],
  [[1], { color: 'red' }, { color: 'red' }],
  [{ a: 1 }, { color: 'red' }, { a: 1 }],
  [['kept'], 'otherwise', ['kept']],
])('the setting %j, where callers expect what %j is, reads as %j', (value, otherwise, expected) => {
  store().setPlugins({ x: { id: 'x', settings: { value } } });
  expect(getExtensionConfig('x', 'value', otherwise)).toEqual(expected);
});

test('what is no plug-in costs only itself', async () => {
  const activated: PluginSettingsRecord[] = [];
  const note = (entry: PluginSettingsRecord = { id: '' }) => void activated.push(entry);
  for (const id of ['first', 'second']) registerPlugin({ id, name: id, activate: note });
  const plugins: unknown = [
    null,
    'text',
    { id: 'first', settings: null },
    {},
    { id: 'second', settings: { a: 1, b: null } },
  ];
  await store().activatePlugins(plugins as PluginSettingsRecord[]);
  expect(store().allPluginsActivated).toBe(true);
  expect(activated).toEqual([{ id: 'first' }, { id: 'second', settings: { a: 1 } }]);

  store().updatePlugins({ first: {} } as unknown as PluginSettingsRecord[]);
  expect(store().plugins).toEqual({});
});
