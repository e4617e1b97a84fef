import { getUser } from '@plovista/core/services/user';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { encode } from 'js-base64';
import { getAppInstanceId } from '../cache';
import { retailerEnvironment } from '../retailer/environment';

const designViews = { shirt: 'picarioview', other: 'semi-customise-v2' };
const sizeViews = { shirt: 'appview-v3', other: 'semi-appview-v2' };

const viewFor = (views: typeof sizeViews, productType: unknown) =>
  productType === 'Shirt' ? views.shirt : views.other;

/** The view of the customiser page on which a garment is designed, and the one for its size. */
export const designView = (productType: unknown) => viewFor(designViews, productType);
const sizeView = (productType: unknown) => viewFor(sizeViews, productType);

const readUrl = (url: unknown): URL | undefined => {
  try {
    return new URL(String(url));
  } catch {
    return undefined;
  }
};

/** Also below a language, such as "/en-in/products/linen-shirt". */
const productPath = /^(\/[\w-]+)*\/products\/[^/]+\/?$/;

/**
 * The address of a product's page, if that is the retailer's. A product can come from a link or a push message too, and
 * the customiser page gets the shopper's login. So nothing counts but host and path, as this app has read them: another
 * page of the store, or what stands behind the path, could lead on to anywhere, and the login with it.
 */
export function ownPage(url: unknown): string | undefined {
  const page = readUrl(url);
  if (!page || !productPath.test(page.pathname)) return undefined;
  const hosts = [shop.webDomain, `www.${shop.webDomain}`, shop.storeDomain].map((host) => `https://${host}`);
  const own = [...hosts, retailerEnvironment().webOrigin, readUrl(serviceUrl('shopify'))?.origin];
  return own.includes(page.origin) ? `${page.origin}${page.pathname}` : undefined;
}

interface BookingRequest {
  onlineStoreUrl?: string | null;
  /** Stands in for a page that is not the retailer's. */
  fallbackUrl?: string;
  theme_id?: unknown;
  bookingUrlView?: string;
  checkoutId?: unknown;
  lineItemId?: unknown;
  productType?: unknown;
}

const pair = (name: string, value: unknown) => `${name}=${encodeURIComponent(String(value ?? ''))}`;
const encoded = (id: unknown) => encode(String(id));

/** The customer, and the line of the bag that is being changed. */
function customerPart({ checkoutId, lineItemId }: BookingRequest): string[] {
  const user = getUser();
  if (!user?.accessToken) return [];
  const customer = [
    pair('accessToken', user.accessToken),
    pair('customerId', shopifyIdHelper(user.id, true)),
    pair('email', user.email),
  ];
  if (!checkoutId || !lineItemId) return customer;
  return [...customer, pair('web_itemid', encoded(lineItemId)), pair('ck', encoded(checkoutId))];
}

function customiserAddress(request: BookingRequest, ...ending: string[]): string {
  const { onlineStoreUrl, fallbackUrl = '', theme_id, bookingUrlView, productType } = request;
  const base = ownPage(onlineStoreUrl) ?? fallbackUrl;
  const parts = [
    ...(theme_id ? [pair('preview_theme_id', theme_id)] : []),
    pair('view', bookingUrlView ?? sizeView(productType)),
    ...customerPart(request),
    ...ending,
  ];
  return `${base}/?${parts.join('&')}`;
}

/** The customiser page for a product and a shopper. It holds the shopper's login: it is never logged. */
export const getBookingUrl = (request: BookingRequest): string =>
  customiserAddress(request, pair('ga_client_id', getAppInstanceId()));

/** The same page, to change the design of a garment that is in the bag. The page knows no such garment of a guest's. */
export const getDesignUrl = (request: BookingRequest): string =>
  customiserAddress(
    { ...request, bookingUrlView: designView(request.productType) },
    ...(getUser()?.accessToken ? ['editCustomisations=true'] : []),
  );
