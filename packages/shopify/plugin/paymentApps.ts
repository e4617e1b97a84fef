import type { UrlRule } from '@plovista/app/webview/urlRules';
import { addFilter } from '@plovista/core/hooks/bus';
import paymentApps from '@plovista/platform/paymentApps.json';
import type { ShopifySettings } from './settings';

/** How the links begin that lead from a checkout into a payment app. Most go on with "pay". */
const paymentLinks = Object.entries({ ...paymentApps, intent: ['pa', 'upi/pa'] }).flatMap(([scheme, paths]) =>
  paths.map((path) => `${scheme}://${path}`),
);

const customPaymentSchema: UrlRule = {
  id: 'oneclick-payment-schema',
  regex: [
    (url) => paymentLinks.some((link) => url.toLowerCase().includes(link)),
    /suyoolpay:\/\/[^/]+\/suyool=\?/i,
  ],
  action: (url) => ({ action: 'OPEN_URL', params: { url } }),
};

/** Checkout pages leave such links to the phone, unless the shop wants them to stay in the page. */
export function addCheckoutWebviewURLFilters(settings: ShopifySettings): void {
  if (settings.disable_upi_payment_apps_opening_in_checkout === true) return;
  addFilter('webview-custom-url-filters', 'oneclick-payment-url-filters', (rules: UrlRule[]) => [
    ...rules,
    customPaymentSchema,
  ]);
}
