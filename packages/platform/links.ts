import { Linking } from 'react-native';

/** Addresses that would run or read something on the phone instead of opening a page or an app. */
const refused = /^\s*(javascript|data|file|content|blob|vbscript):/i;

/** Opens an address in the app that handles it. An iPhone says of many apps that it can't, and then opens them. */
export async function openUrl(url: string): Promise<void> {
  if (refused.test(url)) throw new Error(`This kind of address is not opened: ${url.split(':', 1)[0]}`);
  await Linking.openURL(url);
}
