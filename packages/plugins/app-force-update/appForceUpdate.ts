import { appSettings } from '@plovista/core/appSettings';
import { toInteger } from '@plovista/core/appSettings/readers';
import { setAppForceUpdateStatus } from '@plovista/core/config/appConfig';
import { logError } from '@plovista/core/log/developerLog';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import { Platform } from 'react-native';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'app-force-update': {
      /** The app in its store. */
      ios_app_link?: string;
      android_app_link?: string;
      force_update_ios?: boolean;
      force_update_android?: boolean;
      ios_minimum_app_version_required?: string;
      android_minimum_app_version_required?: string;
    };
  }
}

interface Question {
  serverConfig: UnknownRecord | undefined;
  platform: string;
  current_version_code: unknown;
}

/** Whether the shop no longer serves this build. Only a real true switches the check on for a kind of phone. */
export function shouldForceUpdate({ serverConfig, platform, current_version_code }: Question): boolean {
  try {
    if (platform !== 'android' && platform !== 'ios') return false;
    if (!serverConfig) throw new Error('The settings for updates are missing');
    if (serverConfig[`force_update_${platform}`] !== true) return false;
    return (
      toInteger(current_version_code) < toInteger(serverConfig[`${platform}_minimum_app_version_required`])
    );
  } catch (error) {
    logError('It could not be told whether the app is too old', error);
    return false;
  }
}

/** Asks for a newer version of the app where this one is too old. */
export const appForceUpdate: PluginRecord<'app-force-update'> = {
  id: 'app-force-update',
  name: 'App Force Upadte',
  activate: (entry) =>
    setAppForceUpdateStatus(
      shouldForceUpdate({
        serverConfig: entry?.settings,
        platform: Platform.OS,
        current_version_code: appSettings.getOption('app_version_code'),
      }),
    ),
};
