import type { PluginRecord } from '@plovista/core/types';
import { appForceUpdate } from './app-force-update/appForceUpdate';
import { growave } from './growave/growave';
import { metaFields } from './meta-fields/metaFields';
import { metaFieldsV2 } from './meta-fields-v2/metaFieldsV2';
import { shopifyMultipass } from './shopify_multipass/shopifyMultipass';

/** The shop's services: reviews, logins, offers. Of two with the same id, the later one counts. */
export const builtInPluginsBase: PluginRecord[] = [
  metaFields,
  metaFieldsV2,
  growave,
  shopifyMultipass,
  appForceUpdate,
];
