import { getUser } from '@plovista/core/services/user';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { ownPage } from '@plovista/theme-halvorn/customiser/bookingUrl';

const { theme, fallbackTheme } = shop.orderCustomiser;

/** The customiser page of a product. It holds the shopper's login, so it is always a page of the retailer. */
export function orderCustomiserUrl({ onlineStoreUrl, handle = '', vendor }: Partial<ProductRecord>): string {
  const own = ownPage(onlineStoreUrl);
  const [page, themeId] = own
    ? [own, theme]
    : [`${serviceUrl('shopify')}/products/${encodeURIComponent(handle)}`, fallbackTheme];
  const accessToken = getUser()?.accessToken;
  const parts = [
    `preview_theme_id=${themeId}`,
    'view=picarioview',
    accessToken && `accessToken=${encodeURIComponent(String(accessToken))}`,
    vendor === 'Vantrel' && 'view=vantrel-customise',
  ];
  return `${page}/?${parts.filter(Boolean).join('&')}`;
}
