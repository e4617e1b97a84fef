import { applyFilters } from '@plovista/core/hooks/bus';
import { isFromOutside } from '@plovista/core/template/outside';
import { someText } from '@plovista/core/template/someText';
import { originOf } from '@plovista/platform/originOf';
import { shop } from '@plovista/platform/shop';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** The hosts whose pages may ask for all that the shop's own may. */
    'webview-trusted-hosts': (hosts: string[]) => string[];
  }
}

export interface WebViewSource {
  /** The address that a page description or a handler gave the view. */
  uri?: unknown;
  /** Markup that the app supplied in place of an address. */
  html?: unknown;
  /** The address or the markup came in by a link, a push message or from another web page. */
  fromOutside?: boolean;
}

/** What came from outside in a value: all of it, or the records in it that did, such as the parameters of an action. */
function broughtIn(value: unknown, seen = new Set<unknown>()): unknown[] {
  if (typeof value !== 'object' || value === null || seen.has(value)) return [];
  seen.add(value);
  return isFromOutside(value) ? [value] : Object.values(value).flatMap((entry) => broughtIn(entry, seen));
}

/**
 * Whether a value of a page comes from the action that opened the page, and that one from outside. A page may name
 * such a value, as in `{{currentAction.params.url}}`, and does not vouch for it by that. An address counts by its host,
 * and markup also where the page has put something around it.
 */
export function isBroughtBy(openedBy: unknown, value: unknown): boolean {
  if (!value) return false;
  const host = originOf(value);
  const isOfValue = (text: string) =>
    text === value ||
    (host !== undefined && originOf(text) === host) ||
    (text.includes('<') && String(value).includes(text));
  return broughtIn(openedBy).some((part) => someText(part, isOfValue));
}

/**
 * What a page in a web view may ask of the app: nothing, to run actions, or also to bring page descriptions and blocks,
 * whose texts are templates and so see the shopper's data.
 */
export type Trust = 'nothing' | 'actions' | 'pages';

/** What phones say in place of an address for markup that the app supplied. */
const noAddress: unknown[] = [undefined, '', 'about:blank', 'null'];

/**
 * A page of the web can say the same: on Android when it hides where it comes from, on an iPhone out of a blank frame in
 * it. The view has then gone on from the app's markup, also where that page shows one that it has made up as a "blob:".
 */
const hidesOrigin = (pageUrl: unknown, viewUrl = ''): boolean =>
  noAddress.includes(pageUrl) && /^(https?|blob):/i.test(viewUrl);

/**
 * Decides for every web view. The shop's own pages, and those at a host that a plug-in trusts, may all; markup that the
 * app supplied, and a page at the scheme and host that the view was opened with, may run actions.
 * `pageUrl` is the address that the page had when it asked, `viewUrl` the one that the view last told of.
 */
export function trustOf(pageUrl: unknown, source: WebViewSource, viewUrl?: string): Trust {
  const { uri, html, fromOutside } = source;
  // Markup can be given any address to stand at.
  if ((html && fromOutside) || hidesOrigin(pageUrl, viewUrl)) return 'nothing';
  if (noAddress.includes(pageUrl)) return html ? 'actions' : 'nothing';
  const page = originOf(pageUrl);
  if (!page) return 'nothing';
  const hosts = applyFilters('webview-trusted-hosts', [shop.storeDomain, shop.webDomain]);
  if (hosts.some((host) => page === `https://${host}`)) return 'pages';
  return !fromOutside && page === originOf(uri) ? 'actions' : 'nothing';
}
