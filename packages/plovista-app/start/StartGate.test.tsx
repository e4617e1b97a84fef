import { appConfig } from '@plovista/core/config/appConfig';
import type { RemoteAppConfig } from '@plovista/core/types';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { isFirstScreenDue } from './firstPages';
import { StartGate } from './StartGate';

const error = 'Something went wrong !';
const update = 'Update the app';

test.each<[string, RemoteAppConfig, string]>([
  ['the configuration is loading', { status: 'loading' }, 'the shop'],
  ['it came back empty', {}, error],
  ['the configuration failed', { status: 'error', forceUpdate: true }, error],
  ['it lists no plug-ins', { projectId: '1' }, error],
  ['an update is forced', { projectId: '1', plugins: [], forceUpdate: true }, update],
  ['all is well', { projectId: '1', plugins: [] }, 'the shop'],
])('when %s', (_, config, shown) => {
  appConfig.set(config);
  render(
    <StartGate>
      <Text>the shop</Text>
    </StartGate>,
  );
  const seen = [screen.queryByText('the shop'), screen.queryByText(error), screen.queryByLabelText(update)];
  expect(seen.map(Boolean)).toEqual(['the shop', error, update].map((text) => text === shown));
});

test('the splash covers the app again while it loads after a failure', () => {
  const shop = 'the shop';
  appConfig.set({ status: 'error' });
  render(
    <StartGate>
      <Text>{shop}</Text>
    </StartGate>,
  );
  act(() => appConfig.set({ status: 'loading' }));
  expect([screen.queryByText(error), screen.queryByText(shop)]).toEqual([null, null]);
  expect(screen.toJSON()).not.toBeNull();
  act(() => {
    appConfig.set({ projectId: '1', plugins: [] });
    isFirstScreenDue.set(true);
  });
  expect(screen.getByText(shop)).toBeTruthy();
});

test('settings that are refreshed without a list of plug-ins do not stop a running app', () => {
  isFirstScreenDue.set(true);
  appConfig.set({ projectId: '1' });
  render(
    <StartGate>
      <Text>the shop</Text>
    </StartGate>,
  );
  expect(screen.getByText('the shop')).toBeTruthy();
});
