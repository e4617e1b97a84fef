import type { UrlRule } from '@plovista/app/webview/urlRules';
import { addFilter } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord, PluginRecord } from '@plovista/core/types';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'deep-linking': {
      redirect_urls?: RedirectRule[];
      /** Follows what the shop itself redirects. */
      activate_shopify_redirects?: Flag;
    };
  }
}

/** An address of the shop's web site, and what the app does in its place. */
interface RedirectRule {
  /** For links an expression that is looked for anywhere in the address, for web views a part of it. */
  url?: string;
  exact_match?: unknown;
  plovista_action?: { plovistaAction?: ActionRecord };
  disable_in_webview?: unknown;
}

/** They are read at each question, so that new settings count at once. */
const readRules = () => getExtensionConfig('deep-linking', 'redirect_urls', []);

function fits({ url, exact_match }: RedirectRule, address: string): boolean {
  if (!url) return false;
  if (exact_match) return exact_match === true && url === address;
  return new RegExp(url).test(address);
}

/** The first rule that fits decides, also when it has no action. */
export function getActionFromSettingsRedirectUrls({ url }: { url: string }): ActionRecord | false {
  try {
    const rule = readRules().find((entry) => fits(entry, url));
    return rule?.plovista_action?.plovistaAction ?? false;
  } catch (error) {
    logError('The rules for links can’t be read', error);
    return false;
  }
}

/** The rules come before those that are there already, each with an id by which a web view can leave it out. */
export function getActionForWebviewUrl(others: UrlRule[]): UrlRule[] {
  const own = readRules().flatMap(({ url, plovista_action, disable_in_webview }, index): UrlRule[] => {
    const action = plovista_action?.plovistaAction;
    if (!url || !action || disable_in_webview === true) return [];
    return [{ id: `deep-linking-extension-${index}`, regex: url, action }];
  });
  return [...own, ...others];
}

/** Has pages of the shop's web site open as screens of the app, as its settings say. */
export const deepLinking: PluginRecord<'deep-linking'> = {
  id: 'deep-linking',
  name: 'Deeplinking',
  activate() {
    addFilter(
      'deeplink-url-custom-action',
      'deeplink-custom-action',
      async (chosen, link) => (await chosen) || getActionFromSettingsRedirectUrls(link),
    );
    addFilter('webview-custom-url-filters', 'shopify-filters', getActionForWebviewUrl);
  },
};
