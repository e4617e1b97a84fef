import { addFilter } from '@plovista/core/hooks/bus';
import { registerPlugin } from '@plovista/core/registries/plugins';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isTrueOrOne, isTrueOrOneText } from '@plovista/core/switches';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';
import { checkShopifyCartValidity } from '../data/cart/past/cartAtStart';
import { migrateCheckoutToCart } from '../data/cart/past/checkoutMigration';
import { clearCart } from '../data/cart/stored/storedCart';
import { followOwner } from '../data/wishlist/followOwner';
import { useVariantWishlistStore } from '../data/wishlist/variantWishlistStore';
import { useWishlistStore } from '../data/wishlist/wishlistStore';
import { isCartExpired } from './cartExpiry';
import { activateImageSizeFilter, resizeSwiperImages } from './imageSizes';
import { addLooks } from './looks';
import { migrateWishlistToV2 } from './migrateWishlist';
import { OrdersInWebview } from './OrdersInWebview';
import { addCheckoutWebviewURLFilters } from './paymentApps';
import { addWidgetinProductDetailPage } from './productPage';
import type { ShopifySettings } from './settings';
import { editShopPages } from './shopPages';

/** An expired bag is emptied first, or it would live on in a new cart. */
function keepStoredCart(settings: ShopifySettings): void {
  const { checkout } = appStorageApi().getState();
  if (isCartExpired({ settings, checkout })) clearCart();
  else void migrateCheckoutToCart({ checkout, settings });
  checkShopifyCartValidity();
}

/** Opens the shop's own home page in the first tab. Callers keep the list that they have passed. */
function setHomePage({ show_custom_home_page, custom_home_page_id: pageId }: ShopifySettings): void {
  if (!isTrueOrOneText(show_custom_home_page)) return;
  addFilter('home-tab-blocks', 'custom-tab-home', (tabs: BlockRecord[]) => {
    const [home] = tabs;
    if (home) home.attributes = { ...home.attributes, pageId };
    return tabs;
  });
}

/** The next shopper has other wishes. */
async function keepWishlistsApart(): Promise<void> {
  for (const wishlist of [useWishlistStore, useVariantWishlistStore]) {
    await wishlist.restored;
    followOwner(wishlist.ownership);
  }
}

/** Turns the shop's settings into what the app does. Other settings are read where they count. */
function activate({ settings = {} }: { settings?: ShopifySettings } = {}): void {
  addFilter('page-ids-needs-to-reload-on-focus', 'shopify', (pageIds: string[]) => [
    ...pageIds,
    'cartPageCheckout',
  ]);
  keepStoredCart(settings);
  activateImageSizeFilter({ settings });
  addCheckoutWebviewURLFilters(settings);
  void migrateWishlistToV2();
  void keepWishlistsApart();
  addLooks(settings);
  addWidgetinProductDetailPage(settings);
  const showsScriptTitle = !isTrueOrOne(settings.hide_title_from_cart_shopify_script);
  addFilter('condition-for-script-title-showing-in-cart', 'custom-shopify-type', () => showsScriptTitle);
  resizeSwiperImages(settings);
  for (const key of ['home_nav_type', 'disable_user_currency_in_cart'] as const)
    appStorageApi().getState().setSettings(key, settings[key]);
  editShopPages(settings);
  setHomePage(settings);
}

export const shopifyPlugin: PluginRecord<'shopify'> = {
  id: 'shopify',
  name: 'Shopify ',
  activate,
  blocks: { 'plovista/orders-webview-button': () => OrdersInWebview },
};

export function registerShopifyPlugin(): void {
  registerPlugin(shopifyPlugin);
}
