import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { openUrl } from '@plovista/platform/links';
import { Platform } from 'react-native';

/** Leads to the app's page in its store. A browser shows the one that Android phones are sent to. */
export async function openAppStore(): Promise<void> {
  try {
    const settings = getExtensionSettings('app-force-update');
    const link = Platform.OS === 'ios' ? settings?.ios_app_link : settings?.android_app_link;
    if (!link) throw new Error('The settings name no page of the app in the store');
    await openUrl(String(link));
  } catch (error) {
    logError('The app store did not open', error);
  }
}
