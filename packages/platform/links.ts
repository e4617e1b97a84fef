import { Linking } from 'react-native';

/** The address of a person to write to or call, which the phone has an app for. */
export const contactLink = /^(mailto|tel|sms):/i;

/** They would run or read something on the phone instead of opening a page or an app. */
const refused = new Set(['javascript', 'data', 'file', 'content', 'blob', 'vbscript']);

/** As browsers read it, who pass over line breaks and the like. */
const schemeOf = (url: string) =>
  url
    .split(':', 1)
    .join()
    .replace(/[^a-z\d+.-]/gi, '')
    .toLowerCase();

/** Opens an address in the app that handles it. An iPhone says of many apps that it can't, and then opens them. */
export async function openUrl(url: string): Promise<void> {
  const scheme = schemeOf(url);
  if (refused.has(scheme)) throw new Error(`This kind of address is not opened: ${scheme}`);
  await Linking.openURL(url);
}
