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
 * Knows which addresses a web view has come to by merely asking for them. What answers a form must not be asked for again:
 * that could pay twice, or show only the bank's complaint.
 */
export function createWebPlaces() {
  const asked = new Set<string>();
  let last = '';
  return {
    /** Phones ask the app before they load a page, but Android does not for what a form sends. */
    ask({ url, isTopFrame, navigationType = '' }: WebRequest): void {
      if (isTopFrame !== false && !/^form/.test(navigationType)) asked.add(url);
    },
    start(url: string): void {
      last = url;
    },
    /** A page that changes its own address can be asked for there if it could before. */
    move(url: string): void {
      if (asked.has(last)) asked.add(url);
      last = url;
    },
    /** What shows the shopper's page again, or the one that it all began with; nothing if neither may be loaded unasked. */
    find(source: Source): Source {
      const isWeb = /^https?:/i.test(last);
      const page = source && 'uri' in source ? source : undefined;
      const isForm = String(page?.method).toUpperCase() === 'POST';
      const isResult = isForm && withoutEnd(page?.uri ?? '') === withoutEnd(last);
      if (isWeb && asked.has(last) && !isResult) {
        // The headers may say who the shopper is.
        const isAtHome = !isForm && originOf(page?.uri) === originOf(last);
        return { ...(isAtHome && page), uri: last };
      }
      return isForm || (isWeb && !page) ? undefined : source;
    },
  };
}
