import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';

/** Gives the commerce plug-in these settings, and no other plug-in any. */
export const configureShop = (settings: UnknownRecord = {}): void =>
  appPluginStoreApi().setState({ plugins: { shopify: { id: 'shopify', settings } } });
