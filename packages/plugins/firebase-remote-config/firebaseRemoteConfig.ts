import { addFilter } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import type { PluginRecord } from '@plovista/core/types';
import { fetchRemoteConfig } from '@plovista/platform/remoteConfig';

const homePage = 'plovista_home_page_id';

/** Pages that are opened from then on get the home page that the shop names at Firebase. */
export async function loadConfig(): Promise<void> {
  const { [homePage]: pageId } = await fetchRemoteConfig({ [homePage]: 'home' });
  addFilter('home-page-id', 'remote-config-id', (standard) => pageId ?? standard);
}

export const firebaseRemoteConfig: PluginRecord = {
  id: 'firebase-remote-config',
  name: 'Firebase-remote-config',
  activate: () =>
    void loadConfig().catch((error) => logError('The remote configuration did not load', error)),
};
