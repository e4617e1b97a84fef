import * as WebBrowser from 'expo-web-browser';

export interface BrowserSessionResult {
  type: string;
  /** The address at which the session ended. */
  url?: string;
}

/** Shows a page over the app until the browser reaches `returnUrl`, or the shopper closes it. */
export async function openBrowserSession(url: string, returnUrl?: string): Promise<BrowserSessionResult> {
  // An iPhone ends the app over any other.
  if (!/^https?:\/\/./i.test(url)) throw new Error('This address is not opened: it is no web page');
  return WebBrowser.openAuthSessionAsync(url, returnUrl, {
    preferEphemeralSession: false,
    showTitle: false,
    enableBarCollapsing: true,
    enableDefaultShareMenuItem: false,
  });
}
