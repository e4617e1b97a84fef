import { Linking } from 'react-native';

/** Addresses that would run or read something on the phone instead of opening a page or an app. */
const refused = /^\s*(javascript|data|file|content|blob|vbscript):/i;

/** Opens an address in the app that handles it, whatever the system says about it beforehand. */
export async function openUrl(url: string): Promise<void> {
  if (refused.test(url)) throw new Error(`This kind of address is not opened: ${url.split(':', 1)[0]}`);
  await Linking.canOpenURL(url).catch(() => false);
  await Linking.openURL(url);
}
