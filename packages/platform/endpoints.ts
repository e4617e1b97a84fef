import { shop } from './shop';

/**
 * Where each service lives. A build that sets `EXPO_PUBLIC_BACKEND_URL` reaches all of them below that one
 * address, each under its short name and with its own path unchanged, so that a local or staging backend can
 * stand in for any of them.
 */
export const serviceHosts = {
  plovista: (projectId: string) => `https://pid-${projectId}.api.plovista.example`,
  events: () => 'https://events.plovista.example',
  capture: () => 'https://capture.plovista.example',
  shopify: () => `https://${shop.storeDomain}`,
  commerce: () => 'https://commerce.plovista.example',
  pages: () => 'https://pages.plovista.example',
  rates: () => 'https://rates.plovista.example',
  reviews: () => 'https://reviews.cm-commerce.example',
  loox: () => 'https://loox.example',
  nosto: () => 'https://api.nosto.com',
  orderEase: () => 'https://order-ease.example',
  orderEditor: () => 'https://order-editor.example',
  sezzle: () => 'https://widget.sezzle.example',
  sezzleHelp: () => 'https://help.sezzle.example',
  instafeed: () => 'https://instafeed.example',
  ordersify: () => 'https://ordersify.example',
  otp: () => 'https://otp.ziveve.example',
  pincodes: () => shop.pincodes.url,
  search: () => shop.search.url,
  filters: () => shop.filters.url,
  halvorn: (projectId: string) =>
    projectId === shop.staging.projectId ? shop.staging.retailer.url : shop.retailer.url,
  wishlist: () => shop.wishlist.url,
  assets: () => shop.retailer.assets,
  chat: () => shop.contact.chatLink.replace(/\?.*/, ''),
  maps: () => 'https://maps.googleapis.com',
  duvuz: () => 'https://coupons.duvuz.example',
  oneClick: () => 'https://checkout.gokwik.example',
  oneClickSandbox: () => 'https://sandbox.checkout.gokwik.example',
  xeno: () => 'https://loyalty.xeno.example',
  placeholders: () => 'https://placeholders.example',
};

export type Service = keyof typeof serviceHosts;

/** The address before a service's own path, without a slash at its end. */
export function serviceUrl(service: Service, projectId = shop.projectId): string {
  const backend = process.env.EXPO_PUBLIC_BACKEND_URL;
  return backend ? `${backend.replace(/\/+$/, '')}/${service}` : serviceHosts[service](projectId);
}

/** The address that a configuration gives a service, when it is one and no backend of the build's own stands in. */
export function configuredUrl(service: Service, configured: unknown): string {
  const isAddress = typeof configured === 'string' && /^https?:\/\/./.test(configured);
  return isAddress && !process.env.EXPO_PUBLIC_BACKEND_URL ? configured : serviceUrl(service);
}
