import type { PluginRecord } from '@plovista/core/types';

const silent = (id: string, name: string): PluginRecord => ({ id, name, activate: () => {} });

/** Configurations name these, and nothing in the app follows from it. */
export const plovistaWorkflow = silent('plovista-workflow', 'plovista-workflow');
export const klaviyo = silent('klaviyo', 'Klaviyo');
export const wigzo = silent('wigzo', 'Wigzo');
export const customProjectPlugin = silent('custom-project-plugin', 'Custom-project-plugin');
