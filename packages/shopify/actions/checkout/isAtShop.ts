import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { originOf } from '@plovista/platform/originOf';
import { storeUrl } from '../../data/client/storefrontAccess';
import { getStoreDomain } from '../cart/storeDomain';

/** Whether an address is the shop's: at the web site, where its data comes from, or where one of these carts is paid for. */
export function isAtShop(uri: string, ...checkoutUrls: (string | undefined)[]): boolean {
  const origin = originOf(uri);
  const shopUrls = [
    ...checkoutUrls,
    getStoreDomain(),
    storeUrl(dataSourceHandler({ sourceId: 'shopify' })?.config ?? {}),
  ];
  return origin !== undefined && shopUrls.some((url) => originOf(url) === origin);
}
