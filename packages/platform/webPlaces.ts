import type { WebViewProps } from 'react-native-webview';
import { originOf } from './originOf';

type Source = WebViewProps['source'];

interface WebRequest {
  url: string;
  isTopFrame?: boolean;
  navigationType?: string;
}

const withoutEnd = (url: string) => url.replace(/\/$/, '');

/**
 * Knows which addresses a web view has come to by merely asking for them, first of all the one that the app gives. What
 * answers a form must not be asked for again: that could pay twice, or show only the bank's complaint.
 */
export function createWebPlaces(source: Source) {
  const page = source && 'uri' in source ? source : undefined;
  const isForm = String(page?.method).toUpperCase() === 'POST';
  const home = withoutEnd(page?.uri ?? '');
  const asked = new Set(page && !isForm ? [home] : []);
  const wasAsked = (url: string) => asked.has(withoutEnd(url));
  let last = '';
  /** Where the page seems to have gone by itself. */
  let moved = '';
  return {
    /** Phones ask the app before they load a page, but Android does not for what a form sends. */
    ask({ url, isTopFrame, navigationType = '' }: WebRequest): void {
      const isResult = /^form/.test(navigationType) || (isForm && withoutEnd(url) === home);
      if (isTopFrame !== false && !isResult) asked.add(withoutEnd(url));
    },
    start(url: string): void {
      last = url;
    },
    /** A page that changes its own address can be asked for there if it could before. */
    move(url: string): void {
      if (wasAsked(last) && !wasAsked(url)) {
        asked.add(withoutEnd(url));
        moved = url;
      }
      last = url;
    },
    /** Android tells that a page has come to an address before it tells that this could not be loaded. */
    fail(): void {
      if (last === moved) asked.delete(withoutEnd(last));
    },
    /** What shows the shopper's page again, or the one that it all began with; nothing if neither may be loaded unasked. */
    find(): Source {
      const isWeb = /^https?:/i.test(last);
      if (isWeb && wasAsked(last)) {
        // The headers may say who the shopper is.
        const isAtHome = !isForm && originOf(page?.uri) === originOf(last);
        return { ...(isAtHome && page), uri: last };
      }
      return isForm || (isWeb && !page) ? undefined : source;
    },
  };
}
