import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';

const mark = '__fromOutside';

/**
 * Marks what came from a web page or a link, down to every record in it: an address that stands there was not
 * named by the app itself, so the page behind it may not run actions.
 */
export function markFromOutside<T>(value: T): T {
  if (Array.isArray(value)) return value.map(markFromOutside) as T;
  if (typeof value !== 'object' || value === null) return value;
  // Dates and the like are no records.
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  const entries = Object.entries(value).map(([key, entry]) => [key, markFromOutside(entry)]);
  return { ...Object.fromEntries(entries), [mark]: true };
}

export const isFromOutside = (record: object | undefined): boolean =>
  (record as UnknownRecord | undefined)?.[mark] === true;

function origin(url: unknown): string | undefined {
  try {
    const { protocol, host } = new URL(String(url));
    return host ? `${protocol}//${host}` : undefined;
  } catch {
    return undefined;
  }
}

export interface WebViewSource {
  /** The address that a page description or a handler gave the view. */
  uri?: unknown;
  /** Markup that the app supplied in place of an address. */
  html?: unknown;
  /** The address came in by a link or from another web page. */
  fromOutside?: boolean;
}

/** What phones say in place of an address for markup that the app supplied. */
const noAddress: unknown[] = [undefined, '', 'about:blank', 'null'];

/**
 * Whether a page in a web view may run app actions: one of the shop's own, one that the app supplied as HTML, one
 * at the scheme and host that the view was opened with, or one at a host that a plug-in trusts.
 * `pageUrl` is the address that the page had when it asked.
 */
export function mayRunActions(pageUrl: unknown, { uri, html, fromOutside }: WebViewSource): boolean {
  if (noAddress.includes(pageUrl)) return Boolean(html) && !fromOutside;
  const page = origin(pageUrl);
  if (!page) return false;
  if (!fromOutside && page === origin(uri)) return true;
  const hosts = applyFilters<string[]>('webview-trusted-hosts', [shop.storeDomain, shop.webDomain]);
  return hosts.some((host) => page === `https://${host}`);
}
