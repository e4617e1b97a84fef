import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { shop } from '@plovista/platform/shop';
import { isStaging } from './environment';

const pluginId = (): `halvorn-${string}` =>
  isStaging() ? `halvorn-staging-${shop.staging.projectId}` : `halvorn-${shop.projectId}`;

/** What the retailer's own plug-in is set to, as the configuration has it now. */
export const usePluginSettings = () => useExtensionSettings(pluginId()) ?? {};
