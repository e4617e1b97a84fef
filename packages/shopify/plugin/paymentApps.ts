import type { UrlRule } from '@plovista/app/webview/urlRules';
import { addFilter } from '@plovista/core/hooks/bus';
import { schemeToOpen } from '@plovista/platform/links';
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

/** A web view hands the phone whatever no rule takes. */
const closedPaymentApps: UrlRule = {
  id: 'closed-payment-apps',
  regex: (url) => Object.hasOwn(paymentApps, schemeToOpen(url)),
  action: { action: 'NO_ACTION' },
};

/** Checkout pages leave such links to the phone. Where the shop doesn't want that, they lead nowhere. */
export function addCheckoutWebviewURLFilters(settings: ShopifySettings): void {
  const isClosed = settings.disable_upi_payment_apps_opening_in_checkout === true;
  addFilter(
    'webview-custom-url-filters',
    'oneclick-payment-url-filters',
    (rules: UrlRule[]) => [...rules, isClosed ? closedPaymentApps : customPaymentSchema],
    // A plug-in that brings a checkout of its own may open some of them.
    isClosed ? 20 : undefined,
  );
}
