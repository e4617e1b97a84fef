import { addFilterByName } from '../hooks/bus';
import { blockStore, blocks } from '../registries/blocks';
import { registerPlugin } from '../registries/plugins';
import type { PluginRecord, PluginSettingsRecord } from '../types';
import {
  getExtensionAsBoolean,
  getExtensionConfig,
  getExtensionConfigAsInt,
  getExtensionSettings,
} from './extensionSettings';
import { appPluginStoreApi } from './store';

declare module './extensionSettings' {
  interface ExtensionSettings {
    'test-values': { value?: object | string; isShown?: boolean; count?: string };
  }
}

/** Compiled, and never run. */
export function mistakes(): PluginRecord<'test-values'> {
  // @ts-expect-error: a plug-in that nobody has declared
  getExtensionSettings('test-valeus');
  // @ts-expect-error: a misspelt setting
  getExtensionConfig('test-values', 'conut', '1');
  // @ts-expect-error: a default of the wrong kind
  getExtensionConfig('test-values', 'count', 1);
  // @ts-expect-error: a text is never taken for a boolean
  getExtensionAsBoolean('test-values', 'count');
  // @ts-expect-error: a boolean is no number
  getExtensionConfigAsInt('test-values', 'isShown', 1);
  return {
    id: 'test-values',
    // @ts-expect-error: a misspelt setting
    activate: (entry) => entry?.settings?.conut,
  };
}

const store = () => appPluginStoreApi().getState();

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));

test.each<[unknown, object | string, unknown]>([
  ['text', [], []],
  [true, [], []],
  [{ a: 1 }, [], []],
  [[null, { a: 1 }, null], [], [{ a: 1 }]],
  ['text', { color: 'red' }, { color: 'red' }],
  [[1], { color: 'red' }, { color: 'red' }],
  [{ a: 1 }, { color: 'red' }, { a: 1 }],
  [['kept'], 'otherwise', ['kept']],
])('the setting %j, where callers expect what %j is, reads as %j', (value, otherwise, expected) => {
  store().setPlugins({ 'test-values': { id: 'test-values', settings: { value } } });
  expect(getExtensionConfig('test-values', 'value', otherwise)).toEqual(expected);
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

test.each<[string, () => unknown]>([
  ['fails', () => JSON.parse('no JSON')],
  ['gives nothing', () => undefined],
  ['takes its time', async () => ({})],
])('a callback of downloaded code that %s does not keep the shop closed', async (_fault, callback) => {
  const View = () => null;
  for (const hook of ['plovista-plugins', 'plovista-blocks']) addFilterByName(hook, 'bundle', callback, 1);
  const activate = jest.fn();
  registerPlugin({ id: 'sound', name: 'sound', activate });
  blocks.registerBlockType({ name: 'sound', View });
  await store().activatePlugins([{ id: 'sound' }]);
  expect(store().allPluginsActivated).toBe(true);
  expect(activate).toHaveBeenCalledTimes(1);
  expect(blockStore.sound).toEqual({ View });
});
