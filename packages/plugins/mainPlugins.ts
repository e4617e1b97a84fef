import type { PluginRecord } from '@plovista/core/types';

/** The platform's own plug-ins. They come after the base list, and replace what has the same id there. */
export const mainPlugins: PluginRecord[] = [];
