import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';

/** Where a page stands, in texts that can be compared. A query and a fragment make no other page. */
function placeOf(url: string) {
  const [, scheme = '', host = '', path = ''] = /^(https?:\/\/)(?:www\.)?([^/?#]+)([^?#]*)/i.exec(url) ?? [];
  return { origin: scheme + host, path: path || '/' };
}

/** Whether an address is that of the home page of the shop's web site. */
export function isHomePage(url: string): boolean {
  const home = placeOf(shopConfig.get().shop?.primaryDomain?.url ?? '').origin;
  const { origin, path } = placeOf(url);
  return origin !== '' && origin === home && path === '/';
}
