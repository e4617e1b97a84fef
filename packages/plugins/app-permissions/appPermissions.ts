import { applyFilters } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import type { PluginRecord } from '@plovista/core/types';
import { type Permission, permissions } from '@plovista/platform/permissions';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'app-permissions': {
      /** What pages in web views may ask for. */
      permissions?: { permission?: string; permission_desciption?: string }[];
    };
  }
}

interface Requirement {
  value?: string;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** What a page in a web view needs of the phone. */
    'ensure-app-permissions-list': (needed: Requirement[], page: { url?: string }) => Requirement[];
  }
}

/** In the order in which the phone asks. */
const known: Permission[] = ['location', 'camera', 'microphone', 'speechRecognition'];

async function ensurePermissions(needed: Requirement[], page: { url?: string }): Promise<void> {
  const list = applyFilters('ensure-app-permissions-list', needed, page);
  const wanted = known.filter((name) => list.some((entry) => entry?.value === name));
  if (wanted.length === 0) return;
  try {
    log('Permissions', wanted, await permissions.request(wanted));
  } catch (error) {
    logError('The permissions that a page needs could not be asked for', error);
  }
}

/** Asks the phone for what the pages in web views need. The settings say what the app offers them at all. */
export const appPermissions: PluginRecord<'app-permissions'> = {
  id: 'app-permissions',
  name: 'App-permissions',
  activate: () => onEvent('ensure-permissions', ensurePermissions),
};
