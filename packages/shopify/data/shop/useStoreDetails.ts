import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { storeUrl } from '../client/storefrontAccess';
import { shopConfig } from './shopConfig';

const platformAddress = /https:\/\/(.*?)\.myshopify\.com/;

/** What identifies the store. `shopDomain` is its handle on the platform, null when it is reached by its own domain. */
export function useStoreDetails() {
  // Read anew by each caller's render; nothing here subscribes.
  'use no memo';
  const { shop } = shopConfig.get();
  const config = dataSourceHandler({ sourceId: 'shopify' })?.config ?? {};
  return {
    storeId: shop?.id,
    storeUrl: shop?.primaryDomain?.url,
    shopDomain: platformAddress.exec(storeUrl(config))?.[1] ?? null,
  };
}
