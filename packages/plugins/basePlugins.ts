import type { PluginRecord } from '@plovista/core/types';

/** The shop's services: reviews, logins, offers. Of two with the same id, the later one counts. */
export const basePlugins: PluginRecord[] = [];
