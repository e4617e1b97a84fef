import type { OnAction } from '@plovista/app/types';
import type { InAppPageRecord } from '@plovista/core/types';
import { getStoreDomain } from '../actions/cart/storeDomain';
import { isShopPage } from '../actions/checkout/isAtShop';
import { getActionFromURL } from '../actions/links/getActionFromURL';
import {
  getShopifyBaseUrl,
  isOrderCompleted,
  namesThankYouPage,
  webviewDeepLinkEnabled,
} from '../data/cart/cartSettings';
import { fillScreen } from './fillScreen';

/** Hears of every address that a checkout comes to. */
type UrlListener = (url: string, onAction: OnAction) => Promise<void>;

/** The pages of a checkout. As links they would stand for the bag, or for what their query names. */
const checkoutPath = /\/(cart\/c|checkouts?)\//;

/** Any site can have a page of such an address. One that the shop has not named itself counts at the shop only. */
const thanksForOrder = (url: string): boolean =>
  isOrderCompleted(url) && (namesThankYouPage() || isShopPage(url));

let thankYouPage = '';

/** A thank-you page changes its address now and then, and by that time there may be a new bag. */
function isNewOrder(url: string): boolean {
  const before = thankYouPage;
  thankYouPage = isOrderCompleted(url) ? url.replace(/[?#].*/s, '') : '';
  return thankYouPage !== before && thanksForOrder(url);
}

const followCheckout: UrlListener = async (url, onAction) => {
  if (isNewOrder(url)) void onAction({ action: 'SET_ORDER_COMPLETE' });
  if (!webviewDeepLinkEnabled() || checkoutPath.test(url) || !isShopPage(url)) return;
  const shopifyURL = getShopifyBaseUrl() as string | undefined;
  const action = await getActionFromURL(url, { shopifyURL, isWebView: true });
  if (action) await onAction(action);
};

/** Who comes to the shop's home page has finished. */
const followPayment: UrlListener = async (url, onAction) => {
  const home = getStoreDomain();
  if (home && (url === home || url === `${home}/`)) void onAction({ action: 'GO_TO_HOME' });
  await followCheckout(url, onAction);
};

const checkoutPage = (webView: string, urlListener: UrlListener): InAppPageRecord => ({
  id: 'checkout',
  status: 'active',
  title: 'Checkout',
  attributes: { renderType: 'normal', ...fillScreen() },
  blocks: [
    {
      name: webView,
      clientId: 'checkout-web-view',
      isValid: true,
      dependencies: { appStorageState: ['checkout'] },
      attributes: { loadingLayout: 'home', urlListener, source: '{{blockData.source}}' },
    },
  ],
});

/** Pages that show the shop's web checkout. The opening action names the address. */
export const checkoutPages: Record<string, InAppPageRecord> = {
  Checkout: checkoutPage('plovista/webview', followCheckout),
  CheckoutPaymentWebview: checkoutPage('plovista/shopify-payment-webview', followPayment),
};
