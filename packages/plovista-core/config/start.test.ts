/*
 * Runs the start of the app against a local backend and records in `seen` what gets activated, and
 * in what order. The tests build on each other: the app configuration, the plug-in store and the
 * registries live in modules and are not reset between them. The failing and empty loads must come
 * first, while nothing is activated yet, and the last test needs the configuration that the one
 * before it has loaded. `answer` is what the backend sends next, and `seen` is emptied by each
 * test that follows the first.
 */
import { waitFor } from '@testing-library/react-native';
import { type Backend, startBackend } from '../../../local-backend/http';
import { addAction, addFilter } from '../hooks/bus';
import { getExtensionSettings } from '../plugins/extensionSettings';
import { appPluginStoreApi } from '../plugins/store';
import { registerTheme } from '../plugins/themes';
import { blockStore } from '../registries/blocks';
import { pages } from '../registries/pages';
import { registerPlugin } from '../registries/plugins';
import type { RemoteAppConfig } from '../types';
import { appConfig, loadInititalConfig, setAppForceUpdateStatus, setProject } from './appConfig';

declare module '../plugins/extensionSettings' {
  interface ExtensionSettings {
    'test-healthy': { title?: string };
  }
}

const View = () => null;
const seen: string[] = [];
const events = ['all-plugins-activated', 'theme-activated', 'theme-default-activated', 'app-load'];
// Registered before any load, so the events of the very first one are recorded too.
for (const event of events) addAction(event, 'test', () => seen.push(event));

const config: RemoteAppConfig = {
  projectId: '9001',
  plugins: [
    { id: 'test-healthy', settings: { title: 'From the backend' } },
    { id: 'broken' },
    { id: 'unknown' },
    { id: 'last' },
  ],
  theme: { id: 'record-1', tag: 'ink', settings: { tone: 'dark' } },
};

/**
 * The backend's handler reads this variable at each request, so a test changes the next response
 * by assigning to it.
 */
let answer: RemoteAppConfig | null = config;
let backend: Backend;

beforeAll(async () => {
  backend = await startBackend({ plovista: () => ({ body: answer }) });
  process.env.EXPO_PUBLIC_BACKEND_URL = backend.url;
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterAll(() => backend.close());

test('a failed load activates nothing, and the next good one does', async () => {
  // Two faults are queued because the request goes through a retrying GET, where a single one
  // could be made good by the next attempt.
  backend.faults.push({ match: '/app-config', status: 500, times: 2 });
  await loadInititalConfig();
  expect(appConfig.get()).toMatchObject({ status: 'error', errorType: 'network-issue' });
  expect(seen).toEqual(['app-load']);
  expect(appPluginStoreApi().getState().allPluginsActivated).toBe(false);

  // A plug-in is named here on purpose: the empty project id alone must keep it from being
  // activated.
  answer = { projectId: '', plugins: [{ id: 'test-healthy' }] };
  await loadInititalConfig();
  expect(appConfig.get()).toMatchObject({ status: 'error', errorStack: new Error('ProjectId is empty') });
  expect(appPluginStoreApi().getState().allPluginsActivated).toBe(false);
  // `requestConfig` does not wait for its report to be sent, so the load may be over before the
  // request arrives.
  await waitFor(() =>
    expect(backend.requests.at(-1)).toMatchObject({
      url: '/capture',
      body: '{"message":"App config request failed. ProjectId is empty."}',
    }),
  );
});

test('an empty answer is stored, activates nothing and ends the load', async () => {
  // Sent as a null body, which `requestConfig` turns into `{}`. That is no error, so the stored
  // configuration has no `status`.
  answer = null;
  seen.length = 0;
  await loadInititalConfig();
  expect(appConfig.get()).toEqual({});
  expect(seen).toEqual(['app-load']);
});

test('a start activates what the configuration names, in its order, past what fails', async () => {
  answer = config;
  seen.length = 0;
  backend.requests.length = 0;
  const settingsWhileActivating: unknown[] = [];
  const fail = () => {
    throw new Error('no');
  };
  registerPlugin({
    id: 'test-healthy',
    // Gives way once before it records anything. If activations were not awaited one after the
    // other, "last" would come before "healthy" in `seen`.
    activate: async (entry) => {
      await Promise.resolve();
      seen.push(`healthy: ${entry?.settings?.title}`);
      // Settings are asked for while activation is still running. The expectations below want
      // undefined and a logged error, not the title that `entry` already carries.
      settingsWhileActivating.push(getExtensionSettings('test-healthy'));
    },
    pages: { offers: { title: 'Offers' } },
    blocks: { 'test/offer': () => View },
  });
  // Throws while activating, so its page "never" must not be registered, yet "last" behind it must
  // still get its turn.
  registerPlugin({
    id: 'broken',
    activate: fail,
    pages: { never: {} },
  });
  // Gives its blocks as a list of names and views, where "test-healthy" gives a record by name.
  // Both forms have to end up in `blockStore`.
  registerPlugin({
    id: 'last',
    activate: () => seen.push('last'),
    blocks: [{ name: 'test/downloaded', View }],
  });
  // Callbacks that throw on the hook bus must not stop the start either: the theme and "app-load"
  // still have to follow.
  addFilter('extension-with-config', 'downloaded code', fail);
  addAction('all-plugins-activated', 'downloaded code', fail);
  // The theme is found by the configuration's `tag`, "ink", and not by its `id`, "record-1".
  registerTheme({ id: 'ink', activate: ({ settings }) => seen.push(`theme: ${settings.tone}`) });

  await setProject({ id: '9001' });

  expect(seen).toEqual([
    'healthy: From the backend',
    'last',
    'all-plugins-activated',
    'theme: dark',
    'theme-activated',
    'app-load',
  ]);
  const { plugins, theme, pluginAcitvatedCount } = appPluginStoreApi().getState();
  // The store keeps all four configured entries, also the one that failed and the one that no code
  // was registered for.
  expect(Object.keys(plugins)).toEqual(['test-healthy', 'broken', 'unknown', 'last']);
  expect(console.error).toHaveBeenCalledWith('broken=>Error', expect.objectContaining({ message: 'no' }));
  expect([theme?.tag, pluginAcitvatedCount]).toEqual(['ink', 1]);
  expect(Object.keys(pages.getAllPages())).toEqual(['offers']);
  expect([blockStore['test/offer']?.View, blockStore['test/downloaded']?.View]).toEqual([View, View]);
  expect(settingsWhileActivating).toEqual([undefined]);
  expect(console.error).toHaveBeenCalledWith(
    expect.stringContaining('settings of test-healthy are not there yet'),
  );

  // Requests to other services are left out. `others` being empty proves that one start asks for
  // the configuration once.
  const [request, ...others] = backend.requests.filter(({ url }) => url.startsWith('/plovista'));
  expect(others).toEqual([]);
  const address = new URL(request?.url ?? '', backend.url);
  expect(address.pathname).toBe('/plovista/v2/app-config');
  expect([...address.searchParams.keys()]).toEqual(['platform', 'app_version_code', 'sdk_id', 'sdk_version']);
  expect(request?.headers).toMatchObject({ 'cache-control': 'no-cache', pragma: 'no-cache', expires: '0' });
});

test('a second load refreshes the configuration and activates nothing again', async () => {
  seen.length = 0;
  // The flag is written into the loaded configuration. The next load replaces that as a whole, so
  // the flag is gone afterwards.
  setAppForceUpdateStatus(true);
  expect(appConfig.get()).toMatchObject({ projectId: '9001', forceUpdate: true });
  await loadInititalConfig();
  expect(seen).toEqual(['app-load']);
  expect(appConfig.get().forceUpdate).toBeUndefined();
});
