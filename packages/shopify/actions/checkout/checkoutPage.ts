import { getUser } from '@plovista/core/services/user';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import { openPage } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { isAtShop } from './isAtShop';

/** What the checkout's web view loads. */
export interface CheckoutPageSource {
  uri: string;
  headers?: Record<string, string>;
}

/** The customer's token goes to the shop only, wherever a plug-in leads the checkout. */
function toSource(uri: string, checkoutUrl: string): CheckoutPageSource {
  const token = getUser()?.accessToken;
  if (!token || !isAtShop(uri, checkoutUrl)) return { uri };
  return { uri, headers: { 'X-Shopify-Customer-Access-Token': String(token) } };
}

/** Opens the web checkout in the app, as the customer who is logged in. `checkoutUrl` is the cart's own address. */
export const openCheckoutPage = (
  uri: string,
  checkoutUrl: string,
  { handleAction }: ActionDeps,
  params?: UnknownRecord,
): Promise<unknown> =>
  handleAction({
    ...openPage(ShopifyPages.checkout, params),
    pageData: { source: toSource(uri, checkoutUrl) },
  });
