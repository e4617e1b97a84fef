import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent, onEvent } from '@plovista/core/hooks/events';
import type { RemoteAppConfig } from '@plovista/core/types';
import { installation } from '@plovista/platform/installation';
import { push } from '@plovista/platform/push';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { waitFor } from '@testing-library/react-native';
import { registerInstallIdentity } from './installIdentity';

jest.mock('@plovista/platform/push', () => ({
  push: { getToken: jest.fn(async () => 'token-1'), getApnsToken: jest.fn(async () => 'apns') },
}));
jest.mock('@plovista/platform/installation', () => ({
  installation: { getId: jest.fn(async () => 'phone-1'), getAppInstanceId: async () => 'instance-1' },
}));

const reported: string[] = [];
const note = (name: string) => void reported.push(name);
jest.spyOn(analytics, 'track').mockImplementation(note);
jest.spyOn(analytics, 'trackSystemEvents').mockImplementation(note);
registerInstallIdentity();

async function startWith(config: RemoteAppConfig): Promise<string[]> {
  reported.length = 0;
  const asked = jest.mocked(push.getToken).mock.calls.length;
  emitEvent('app-load', config);
  if ('projectId' in config) {
    await waitFor(() => expect(push.getToken).toHaveBeenCalledTimes(asked + 1));
  }
  await new Promise((resolve) => setTimeout(resolve, 5));
  return [...reported];
}

test('an installation reports itself once, and only where somebody hears it', async () => {
  expect(await startWith({ status: 'error' })).toEqual([]);
  // The first start is offline.
  jest.mocked(installation.getId).mockRejectedValueOnce(new Error('offline'));
  expect(await startWith({ projectId: '1' })).toEqual(['app_installed', 'update-fcm']);
  expect(await startWith({ projectId: '1' })).toEqual(['app-install']);
  expect(await startWith({ projectId: '1' })).toEqual([]);

  await simpleLocalStore.save('_plovista_app_version', '1380');
  jest.mocked(push.getToken).mockResolvedValue('token-2');
  expect(await startWith({ projectId: '1' })).toEqual(['app_updated', 'update-fcm']);
});

test('an iPhone waits once for its push token, however often the app is loaded again, and not for ever', async () => {
  const announced = jest.fn();
  onEvent('on_apns_token', announced);
  const ask = jest.mocked(push.getApnsToken);
  jest.useFakeTimers();
  const startTwice = async (seconds: number) => {
    ask.mockClear();
    for (const _ of 'ab') emitEvent('app-load', { projectId: '1' });
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return ask.mock.calls.length;
  };
  ask.mockResolvedValueOnce(null).mockResolvedValueOnce(null);
  expect(await startTwice(3)).toBe(3);
  expect(announced.mock.calls).toEqual([['apns']]);
  ask.mockResolvedValue(null);
  expect(await startTwice(600)).toBe(60);
  jest.useRealTimers();
});
