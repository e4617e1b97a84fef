import CookieManager from '@preeternal/react-native-cookie-manager';

/** Forgets the cookies of all requests and web views of the app. On an iPhone, each of the two keeps its own. */
export async function clearCookies(): Promise<void> {
  try {
    await CookieManager.clearAllStores();
    // While its cookies go one by one, an open web view hands those that are left to the other store.
    await CookieManager.clearAllStores();
  } catch (error) {
    console.error(error);
  }
}
