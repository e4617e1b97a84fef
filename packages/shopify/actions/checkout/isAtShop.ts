import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { originOf } from '@plovista/platform/originOf';
import { getCart } from '../../data/cart/stored/storedCart';
import { storeUrl } from '../../data/client/storefrontAccess';
import { getStoreDomain } from '../cart/storeDomain';
import { getBuyNowCart } from './buyNowCart';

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

/** Whether a web view has come to a page of the shop, also of its checkout, and not to a bank's, say. */
export const isShopPage = (url: string): boolean =>
  isAtShop(url, getCart()?.checkoutUrl, getBuyNowCart()?.checkoutUrl);
