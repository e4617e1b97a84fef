import type { PluginRecord } from '@plovista/core/types';
import { appForceUpdate } from './app-force-update/appForceUpdate';
import { growave } from './growave/growave';
import { shopifyMultipass } from './shopify_multipass/shopifyMultipass';

/** The shop's services: reviews, logins, offers. Of two with the same id, the later one counts. */
export const builtInPluginsBase: PluginRecord[] = [growave, shopifyMultipass, appForceUpdate];
