import CookieManager from '@preeternal/react-native-cookie-manager';

/** Forgets the cookies of all requests and web views of the app. On an iPhone, each of the two keeps its own. */
export function clearCookies(): void {
  CookieManager.clearAllStores().catch(console.error);
}
