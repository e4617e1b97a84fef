import { appSettings } from '@plovista/core/appSettings';
import { toolBarIcons } from '@plovista/core/registries/toolBarIcons';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { block, cartCount, wishListCount } from '../../pages/pageParts';
import { images } from './images';

const button = (attributes: UnknownRecord): BlockRecord =>
  block('halvorn/toolbar-icon', { containerStyle: { marginEnd: 8 }, ...attributes });

const stores = {
  text: 'STORES',
  showInBlack: true,
  itemCount: wishListCount,
  plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' },
};
const wishlist = button({
  text: 'WISHLIST',
  showInBlack: true,
  itemCount: wishListCount,
  plovistaAction: { action: 'OPEN_WISHLIST' },
});
const openCart = { itemCount: cartCount, plovistaAction: { action: 'OPEN_CART' } };
const cart = { text: 'CART', showInBlack: true, ...openCart };

/** What stands at the end of a page's header, by the page's id. */
function iconSets(): Record<string, BlockRecord[]> {
  const storeFinder = block('halvorn/toolbar-pincode-icon', { showInBlack: true });
  const search = button({
    text: 'SEARCH',
    showInBlack: true,
    localImage: images.search,
    iconColor: appSettings.getOption('toolbar_text_color'),
    plovistaAction: { action: 'OPEN_SEARCH' },
    __display: !appSettings.getOptionAsBoolean('hide_search'),
  });
  return {
    DrawerMenu: [button(stores), wishlist],
    productList: [button(stores), wishlist],
    'product-swipe-navigator': [storeFinder, search, button(cart)],
    WishList: [button(openCart)],
    searchPage: [wishlist, button({ ...cart, isInTabs: true })],
    cartPageCheckout: [button({ ...stores, isInTabs: true }), wishlist],
    cart: [wishlist],
  };
}

/** Above the shop's own sets, which have the default priority. */
const priority = 20;

export function registerToolBarIcons(): void {
  for (const [pageId, icons] of Object.entries(iconSets()))
    toolBarIcons.registerToolBarIconForPage(pageId, { icons }, priority);
}
