import { addFilter, applyFilters } from '@plovista/core/hooks/bus';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { contactLink } from '@plovista/platform/links';
import type { OnAction } from '../types';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'webview-custom-url-filters': (rules: UrlRule[]) => UrlRule[];
  }
}

/** A text matches a URL that contains it; an expression, one in which it finds a match. */
export type UrlPattern = string | RegExp | ((url: string) => boolean);

/** Takes certain addresses away from the web view, and does something else with them. */
export interface UrlRule {
  /** Web views deny or allow rules by it. */
  id: string;
  regex: UrlPattern | UrlPattern[];
  action: ActionRecord | ((url: string, extra: UnknownRecord) => ActionRecord | undefined);
}

export interface UrlRuleOptions {
  allowedPatterns?: string[];
  deniedPatterns?: string[];
}

function matches(pattern: UrlPattern, url: string): boolean {
  if (typeof pattern === 'string') return url.includes(pattern);
  if (typeof pattern === 'function') return pattern(url);
  // A global or sticky expression would go on from its last match.
  pattern.lastIndex = 0;
  return pattern.test(url);
}

function buildAction({ action }: UrlRule, url: string, extra: UnknownRecord): ActionRecord | undefined {
  if (typeof action === 'function') return action(url, extra);
  return action.action === 'OPEN_URL' ? { ...action, params: { ...action.params, url } } : action;
}

interface PageRequest {
  url: string;
  /** iPhones ask for the frames within a page, too: its advertisements, say, which nobody has tapped. */
  isTopFrame?: boolean;
}

const isPage = (url: string): boolean => /^https?:/i.test(url);

/** Whether the view itself comes to another page. With a link into another app it stays where it is. */
export const leadsToPage = ({ url, isTopFrame }: PageRequest): boolean => isTopFrame !== false && isPage(url);

/**
 * Whether a rule takes the address that a web view is about to load. Its action has then been started, and the web
 * view does not load the address.
 */
export function webViewCanHandleCurrentUrl(
  { url, isTopFrame }: PageRequest,
  onAction: OnAction,
  { allowedPatterns = [], deniedPatterns = [] }: UrlRuleOptions = {},
  extra: UnknownRecord = {},
): boolean {
  if (isTopFrame === false && isPage(url)) return false;
  const rule = applyFilters('webview-custom-url-filters', [])
    .filter(({ id }) => !deniedPatterns.includes(id))
    .filter(({ id }) => allowedPatterns.length === 0 || allowedPatterns.includes(id))
    .find(({ regex }) => [regex].flat().some((pattern) => matches(pattern, url)));
  if (!rule) return false;
  // The page chose the address, so whatever opens it may not trust it.
  void onAction(markFromOutside(buildAction(rule, url, extra) ?? {}));
  return true;
}

const openUrl = (url: string): ActionRecord => ({ action: 'OPEN_URL', params: { url } });

/** Maps open in their app, but a map that a page embeds stays in the page. */
const googleMaps =
  /^https?:\/\/(?:www\.)?(?:google\.com\/maps|maps\.google\.com)(?!.*(?:\/embed|output=embed))/;

const builtInRules: UrlRule[] = [
  { id: 'core-custom-schema', regex: contactLink, action: openUrl },
  {
    id: 'social-media-filters',
    regex: [
      'https://api.whatsapp.com/',
      'fb-messenger://share',
      'https://twitter.com/',
      'https://m.facebook.com/',
      'https://facebook.com/',
      'https://www.facebook.com/',
      'https://www.instagram.com',
      'https://instagram.com',
      'https://www.google.co.in/maps',
      /https:\/\/(?:maps\.app\.goo\.gl|goo\.gl\/maps)\/[a-zA-Z0-9]+/,
      googleMaps,
    ],
    action: openUrl,
  },
  {
    id: 'custom-social-media-schema',
    regex: /^(whatsapp|fb-messenger|fb|instagram|twitter|linkedin|youtube|vnd\.youtube):/,
    action: openUrl,
  },
];

/** The app's own rules, after those that are there already. */
export function activateHooks(): void {
  addFilter('webview-custom-url-filters', 'core-url-rules', (rules) => [...rules, ...builtInRules]);
}
