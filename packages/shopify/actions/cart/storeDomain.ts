import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { shopConfig } from '../../data/shop/shopConfig';

/** The address of the shop's web site; nothing until the shop's details have been loaded once. */
export const getStoreDomain = (): string | undefined => shopConfig.get().shop?.primaryDomain?.url;

/** The host in the text of an address. Anything else comes back as it is. */
export function extractDomainFromUrl<T>(url: T): T | string {
  if (typeof url !== 'string') return url;
  const [host = ''] = url
    .trim()
    .replace(/^https?:\/\//i, '')
    .split('/');
  return host;
}

/** The host that the shop's data comes from; the empty text when none is configured. */
export const getMyShopifyDomainName = (): string =>
  String(extractDomainFromUrl(dataSourceHandler({ sourceId: 'shopify' })?.config?.baseUrl) ?? '');
