import type { OnAction } from '@plovista/app/types';
import { useEffect, useEffectEvent, useState } from 'react';
import type { WebViewAttributes } from './PlovistaWebView';

export interface WebViewPage {
  uri?: string;
  html?: string;
  [key: string]: unknown;
}

/** `source` is the page itself, or the name of the attribute that holds its address or its markup. */
function readSource(attributes: WebViewAttributes): WebViewPage {
  const { source, preHtml = '', postHtml = '' } = attributes;
  if (typeof source !== 'string') return source ?? {};
  if (!source) return {};
  const value = attributes[source];
  return { [source]: source === 'html' ? `${preHtml}${value ?? ''}${postHtml}` : value };
}

/**
 * The page that the view shows. With `redirectURL` an action finds its address, again for each source; until then there
 * is none.
 */
export function useWebViewSource(attributes: WebViewAttributes, onAction?: OnAction): WebViewPage {
  const { redirectURL, redirectAction } = attributes;
  const [redirected, setRedirected] = useState<WebViewPage>({});
  const source = readSource(attributes);
  const redirects = Boolean(redirectURL && redirectAction && onAction);
  const find = useEffectEvent(async (): Promise<WebViewPage> => {
    if (!redirectAction || !onAction) return source;
    try {
      const uri = await onAction(redirectAction);
      return uri ? { uri: String(uri) } : {};
    } catch {
      return source;
    }
  });

  const key = JSON.stringify(source);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another source is another page to be led to
  useEffect(() => {
    if (!redirects) return;
    let current = true;
    find().then((page) => current && setRedirected(page));
    return () => {
      current = false;
    };
  }, [redirects, key]);

  return redirects ? redirected : source;
}
