import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { contactLink } from '@plovista/platform/links';
import { readableAddress, splitAddress } from './address';
import { trackCampaignParams } from './campaign';
import { findCheckout } from './checkoutLink';
import { leadsToPassword, routeLink } from './linkRoutes';
import { followStoreRedirects } from './storeRedirects';

export interface LinkOptions {
  /** The store's address, which alone stands for nothing. */
  shopifyURL?: string;
  /** The address stands in a page of a web view, which goes there by itself when the app has nothing for it. */
  isWebView?: boolean;
}

/** Knows what a link stands for, or passes on what it was given. */
type LinkFilter = AsyncFilter<ActionRecord | false | undefined, [link: { url: string }]>;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'deeplink-url-custom-action': LinkFilter;
    'deeplink-url-fallback-action': LinkFilter;
  }
}

/** Plug-ins answer with an action or false. */
const askPlugins = async (
  hook: 'deeplink-url-custom-action' | 'deeplink-url-fallback-action',
  url: string,
): Promise<ActionRecord | undefined> => (await applyFilters(hook, false, { url })) || undefined;

const leavesAccountToWeb = (): boolean => {
  const setting = getExtensionSettings('shopify')?.disable_my_account_deeplink;
  return Boolean(setting) && setting !== '0';
};

async function findAction(
  url: string,
  { shopifyURL, isWebView = false }: LinkOptions,
): Promise<ActionRecord | undefined> {
  const { isWeb, path } = splitAddress(readableAddress(url));
  const route = (address: string) =>
    routeLink({
      address,
      path,
      storeUrl: shopifyURL,
      isLoggedIn: isLoggedIn(),
      leavesAccountToWeb: leavesAccountToWeb(),
    });
  // It opens without a login, so nobody else may say that it leads elsewhere.
  if (leadsToPassword({ path })) return route(readableAddress(url)) ?? undefined;

  if (contactLink.test(url)) return { action: 'OPEN_URL', params: { url } };

  // Whoever comes back from paying waits for nothing.
  if (!isWebView && findCheckout(url)) return { action: 'RESUME_CHECKOUT', params: { url } };

  const target = await followStoreRedirects(url, path);
  const address = readableAddress(target);
  trackCampaignParams(target);

  const custom = await askPlugins('deeplink-url-custom-action', address);
  if (custom) return custom;

  const action = route(address);
  if (action !== undefined) return action ?? undefined;

  const fallback = await askPlugins('deeplink-url-fallback-action', address);
  if (fallback) return fallback;
  return isWeb && !isWebView ? { action: 'OPEN_WEBVIEW', url: target } : undefined;
}

/**
 * The action that an address stands for: of the shop's web site, of a link into the app or of a push message. Nothing
 * when there is none. Whoever made the link chose what the action holds, so it is marked as from outside.
 */
export async function getActionFromURL(
  url?: string | null,
  options: LinkOptions = {},
): Promise<ActionRecord | undefined> {
  const action = url ? await findAction(url, options) : undefined;
  return action && markFromOutside(action);
}
