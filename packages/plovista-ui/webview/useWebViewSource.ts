import type { OnAction } from '@plovista/app/types';
import { isBroughtBy, type WebViewSource } from '@plovista/app/webview/trust';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import type { WebViewAttributes, WebViewPage } from './webViewAttributes';

interface ShownPage {
  page: WebViewPage;
  /** By which the page is trusted or not. */
  source: WebViewSource;
  /** The script that the page description brings for the page. */
  script?: string;
}

/** Whoever chose the address has a say in where the page comes to, and so in what listeners make of that. */
export const actionForAddresses = (
  { fromOutside }: WebViewSource,
  onAction: OnAction | undefined,
): OnAction | undefined =>
  onAction && fromOutside ? (action) => onAction(markFromOutside(action)) : onAction;

/** `source` is the page itself, or the name of the attribute that holds its address or its markup. */
function readSource(attributes: WebViewAttributes): WebViewPage {
  const { source, preHtml = '', postHtml = '' } = attributes;
  if (typeof source !== 'string') return source ?? {};
  if (!source) return {};
  const value = attributes[source];
  return { [source]: source === 'html' ? `${preHtml}${value ?? ''}${postHtml}` : value };
}

/** Where a link, a push message or a web page chose what is shown, the page is only an address or only markup. */
function secure(page: WebViewPage, attributes: WebViewAttributes, openedBy: unknown): ShownPage {
  const { source: given, injectedJavaScript } = attributes;
  const { uri, html } = page;
  const isForeign = [attributes, given].some(isFromOutside);
  const fromOutside = isForeign || [uri, html].some((value) => isBroughtBy(openedBy, value));
  const isScriptForeign = isForeign || isBroughtBy(openedBy, injectedJavaScript);
  return {
    // With an address of the shop, markup could read what its web site knows of the shopper; so could a script.
    page: fromOutside ? (uri ? { uri } : { html }) : page,
    source: { uri, html, fromOutside: fromOutside || attributes.untrusted },
    script: isScriptForeign ? undefined : injectedJavaScript,
  };
}

/**
 * The page that the view shows. With `redirectURL` an action finds its address, again for each source; until then there
 * is none.
 */
export function useWebViewSource(attributes: WebViewAttributes, onAction?: OnAction): ShownPage {
  const opened = useContext(NavigationRouteContext)?.params as { action?: unknown } | undefined;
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

  return secure(redirects ? redirected : source, attributes, opened?.action);
}
