import type { UrlRule } from '@plovista/app/webview/urlRules';
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { addFilter } from '@plovista/core/hooks/bus';
import type { FilterCallback } from '@plovista/core/hooks/points';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { hearsOfFailures } from '@plovista/platform/webView';
import { fillScreen } from '@plovista/shopify/pages/fillScreen';
import { initializeUTMTracking } from './campaign';
import { GoKwikCheckout } from './GoKwikCheckout';
import { completeOrderReport } from './orderReport';
import { holder } from './settings';

/** Every checkout opens the one-click page, for the cart that it is about. */
export const getCheckout = async (offer: Parameters<FilterCallback<'before-open-checkout'>>[0]) => {
  const { cart } = await offer;
  return {
    action: { action: 'OPEN_INAPP_PAGE', pageId: 'OneClickCheckout', pageData: { cartId: cart?.id } },
  };
};

/** Links into payment apps. */
const customPaymentSchema: UrlRule = {
  id: 'oneclick-payment-schema',
  regex: [
    /phonepe:\/\/pay\?.*/i,
    /paytm:\/\/upi\/pay?.*/i,
    /paytmmp:\/\/pay?.*/i,
    /upi:\/\/pay?.*/i,
    /tez:\/\/upi\/pay?.*/i,
  ],
  action: (url) => ({ action: 'OPEN_URL', params: { url } }),
};

const checkoutPage: InAppPageRecord = {
  id: 'checkout',
  status: 'active',
  title: 'Checkout',
  attributes: {
    renderType: 'normal',
    ...fillScreen(),
    // The page has its own way back, and one that has not come has none.
    headerShown: !hearsOfFailures,
    insideSafeAreaView: true,
  },
  blocks: [
    { name: 'gokwik/checkout', attributes: {} },
    { name: 'plovista/bottom-tabs-handler', attributes: { isVisible: false } },
  ],
};

/** The service would take the next customer for the one who has left. */
function forgetLogin(): void {
  appStorageApi().subscribe(({ user, kwikpass_core_token: token }, { user: former }) => {
    if (token && former?.id && former.id !== user?.id) {
      appStorageApi().setState({ kwikpass_core_token: undefined });
    }
  });
}

/** Has shoppers pay on the page of a one-click checkout service, in place of the shop's own. */
export const goKwikCheckout: PluginRecord<'go-kwik-checkout'> = {
  id: 'go-kwik-checkout',
  activate(entry) {
    const settings = entry?.settings ?? {};
    holder.setSettings(settings);
    initializeUTMTracking();
    forgetLogin();
    plovistaFunctions.registerPlovistaFn({
      trigger: 'before-open-checkout',
      namespace: 'gokwik-checkout',
      fn: getCheckout,
    });
    addFilter('webview-custom-url-filters', 'gokwik-payment-url-filters', (rules) => [
      ...rules,
      customPaymentSchema,
    ]);
    addFilter('plovista-webview-message-data', 'gokwik-checkout-complete-action', completeOrderReport);
  },
  pages: { OneClickCheckout: checkoutPage },
  blocks: { 'gokwik/checkout': () => GoKwikCheckout },
};
