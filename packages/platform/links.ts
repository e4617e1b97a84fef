import { Linking } from 'react-native';
import { originOf } from './originOf';
import { shop } from './shop';

/** The address of a person to write to or call, which the phone has an app for. */
export const contactLink = /^(mailto|tel|sms):/i;

/** They would run or read something on the phone, or name any part of an app, instead of opening a page or an app. */
const refused = new Set(['javascript', 'data', 'file', 'content', 'blob', 'vbscript', 'intent']);

/** As browsers read it, who pass over line breaks and the like. */
const schemeOf = (url: string) =>
  url
    .split(':', 1)
    .join()
    .replace(/[^a-z\d+.-]/gi, '')
    .toLowerCase();

/**
 * Web pages have a kind of link for Android, which no app takes as it stands: "intent://pay#Intent;scheme=upi;end" is
 * "upi://pay". Whatever else it orders is the page's wish alone, and left out.
 */
function addressIn(link: string): string {
  const [, address, orders = ''] = /^intent:(.*)#Intent;(.*)/is.exec(link) ?? [];
  const [, scheme] = /(?:^|;)scheme=([a-z][a-z\d+.-]*);/i.exec(orders) ?? [];
  return scheme ? `${scheme}:${address}` : link;
}

/** Whether it leads into another app: a web view can't load it, and would show a failure in place of its page. */
export const leavesWeb = (url: string): boolean => !/^(https?|about|data|blob|file|javascript):/i.test(url);

/** What the phone goes by when it looks for an app that opens the link. */
export const schemeToOpen = (link: string): string => schemeOf(addressIn(link));

/** The second is an iPhone's own addition. */
const ownSchemes = [shop.linkScheme, shop.packageName.toLowerCase()];
const ownSites = [`https://${shop.webDomain}`, `https://www.${shop.webDomain}`];

/** Whether the phone would give the link to this app, which then fills the bag, say, as the link wants. */
export const leadsIntoThisApp = (link: string): boolean =>
  ownSchemes.includes(schemeToOpen(link)) || ownSites.includes(originOf(addressIn(link)) ?? '');

/** Opens an address in the app that handles it. An iPhone says of many apps that it can't, and then opens them. */
export async function openUrl(url: string): Promise<void> {
  const address = addressIn(url);
  const scheme = schemeOf(address);
  if (refused.has(scheme)) throw new Error(`This kind of address is not opened: ${scheme}`);
  await Linking.openURL(address);
}
