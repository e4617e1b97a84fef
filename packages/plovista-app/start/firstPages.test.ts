import { emitEvent } from '@plovista/core/hooks/events';
import { inAppPageById } from '@plovista/core/pages/inAppPageById';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { InAppPageRecord } from '@plovista/core/types';
import { isFirstScreenDue, registerFirstPages } from './firstPages';

jest.mock('@plovista/core/pages/inAppPageById');

const pageAfter = (delay: number) =>
  new Promise<InAppPageRecord>((resolve) => setTimeout(resolve, delay, {}));

jest.useFakeTimers();
registerFirstPages();
beforeEach(() => isFirstScreenDue.set(false));

test.each<[string, answer: () => Promise<InAppPageRecord>, due: number]>([
  ['as soon as its page has come', () => pageAfter(40), 40],
  [
    'as soon as it is known that the page does not come',
    () => pageAfter(40).then(() => Promise.reject('offline')),
    40,
  ],
  ['to show that it loads a page that is late', () => pageAfter(400), 100],
])('the first screen opens %s', async (_, answer, due) => {
  jest.mocked(inAppPageById).mockImplementation(answer);
  appPluginStoreApi().setState({ allPluginsActivated: true });
  emitEvent('app-load', {});
  await jest.advanceTimersByTimeAsync(due - 1);
  expect(isFirstScreenDue.get()).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  expect(isFirstScreenDue.get()).toBe(true);
});

test('it does not open when the configuration could not be loaded', async () => {
  appPluginStoreApi().setState({ allPluginsActivated: false });
  emitEvent('app-load', { status: 'error' });
  await jest.advanceTimersByTimeAsync(1000);
  expect(isFirstScreenDue.get()).toBe(false);
});
