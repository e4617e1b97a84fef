import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { RemoteAppConfig } from '@plovista/core/types';
import { push } from '@plovista/platform/push';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { waitFor } from '@testing-library/react-native';
import { registerInstallIdentity } from './installIdentity';

jest.mock('@plovista/platform/push', () => ({
  push: { getToken: jest.fn(async () => 'token-1'), getApnsToken: jest.fn(async () => 'apns') },
}));
jest.mock('@plovista/platform/installation', () => ({
  installation: { getId: async () => 'phone-1', getAppInstanceId: async () => 'instance-1' },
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
  expect(await startWith({ projectId: '1' })).toEqual(['app_installed', 'app-install', 'update-fcm']);
  expect(await startWith({ projectId: '1' })).toEqual([]);

  await simpleLocalStore.save('_plovista_app_version', '1380');
  jest.mocked(push.getToken).mockResolvedValue('token-2');
  expect(await startWith({ projectId: '1' })).toEqual(['app_updated', 'update-fcm']);
});
