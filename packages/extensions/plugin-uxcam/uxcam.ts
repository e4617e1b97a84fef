import type { PluginRecord } from '@plovista/core/types';

/** Holds the place of a service that records sessions: no session is recorded. */
export const uxcam: PluginRecord = {
  id: 'plugin-uxcam',
  activate(entry) {
    const { apiKey: _, ...settings } = entry?.settings ?? {};
    console.log('plugin-uxcam activated with config', settings);
  },
};
