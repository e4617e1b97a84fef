import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';

/** The switches of cart and checkout, read from the shop's settings at each call. */

const settings = () => getExtensionSettings('shopify') ?? {};
const advanced = () => settings().advanced ?? {};

/** Older flows ask; the Storefront cart is the cart. */
export const isCartApiEnabled = () => true;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-checkout-sheet-enabled': (isEnabled: boolean) => boolean;
  }
}

export function isShopifyCheckoutSheetEnabled(): boolean {
  try {
    return applyFilters('shopify-checkout-sheet-enabled', !advanced().disable_shopify_checkout_sheet_kit);
  } catch (error) {
    logError('Error in isShopifyCheckoutSheetEnabled', error);
    return true;
  }
}

export const isShopifyCheckoutSheetKitPreloadEnabled = () =>
  advanced().enable_shopify_checkout_sheet_kit_preload ?? false;
export const isCartBuyerIdentityUpdateOnCheckoutEnabled = () =>
  advanced().enable_checkout_buyer_identity_update;
export const shouldAssociateAddressToCart = () => advanced().enable_cart_address_associate ?? false;
export const shouldDeleteEmptyCart = () => !advanced().disable_delete_empty_cart;
export const isCheckoutToCartMigrationEnabled = () => !advanced().disable_checkout_migration;
export const isAppOpenCartCheckEnabled = () => !advanced().disable_app_open_cart_expire_check;
export const isCartRestoreEnabled = () => !advanced().disable_restore_cart;
export const getShopifyBaseUrl = () => settings().shopifyStoreDomain;
export const webviewDeepLinkEnabled = () => settings().webview_deep_link_enabled === '1';

const thankYouPage = /checkouts\/(.*)\/thank[-_]you/;

/** The shop's own test, when it is a sound one: a test that is true of every page would empty the bag. */
function ownThankYouPage(): RegExp | undefined {
  const text = settings().thankyou_page_regex;
  if (!settings().override_thankyou_page || typeof text !== 'string' || !text) return undefined;
  try {
    return new RegExp(text);
  } catch (error) {
    logError('thankyou_page_regex', error);
    return undefined;
  }
}

/** By its path: what stands behind that, any link to the page can say. */
export const isThankYouPage = (url: string): boolean => thankYouPage.test(url.replace(/[?#].*/s, ''));

/** Whether a page of the checkout is the one that thanks for the order. */
export const isOrderCompleted = (url: string): boolean => ownThankYouPage()?.test(url) ?? isThankYouPage(url);

/** Whether the shop has said itself which page that is. */
export const namesThankYouPage = (): boolean => ownThankYouPage() !== undefined;
