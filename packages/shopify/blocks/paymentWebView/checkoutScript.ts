import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { Platform } from 'react-native';

export interface ScriptSettings {
  activate_time_interval_check_script_for_checkout_url?: unknown;
  activate_custom_script_in_checkout_webview?: unknown;
  /** The shop's own. */
  custom_script_in_checkout_webview?: string;
}

/** For checkouts that change their address without loading a page. */
const addressWatcher = `
(function () {
  var address = location.href;
  var tell = function () {
    if (location.href === address) return;
    address = location.href;
    window.ReactNativeWebView.postMessage(JSON.stringify({ type: 'urlChange', url: address }));
  };
  setInterval(tell, 500);
  addEventListener('popstate', tell);
  addEventListener('hashchange', tell);
})();`;

/** What runs in each page of the checkout once it has loaded. */
export function checkoutScript(extra = ''): string {
  const settings = getExtensionConfig('shopify', 'checkout_webview_custom_script', {});
  return [
    `window.plovistaWebview = { platform: ${JSON.stringify(Platform.OS)} };`,
    settings.activate_time_interval_check_script_for_checkout_url ? addressWatcher : '',
    settings.activate_custom_script_in_checkout_webview ? settings.custom_script_in_checkout_webview : '',
    extra,
    'true;',
  ]
    .filter(Boolean)
    .join('\n');
}
