import { appSettings } from '@plovista/core/appSettings';
import { toolBarIcons } from '@plovista/core/registries/toolBarIcons';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { images } from './images';

const saved = '<% try{echo(appStorageState.saved_items_count)}catch(e){echo(0)}%>';
const inBag = '<% try{echo(appStorageState.checkout.lineItems.edges.length)}catch(e){echo(0)}%>';

const button = (attributes: UnknownRecord): BlockRecord => ({
  name: 'halvorn/toolbar-icon',
  attributes: { containerStyle: { marginEnd: 8 }, ...attributes },
});

const stores = button({
  text: 'STORES',
  showInBlack: true,
  itemCount: saved,
  plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' },
});
const wishlist = button({
  text: 'WISHLIST',
  showInBlack: true,
  itemCount: saved,
  plovistaAction: { action: 'OPEN_WISHLIST' },
});
const openCart = { itemCount: inBag, plovistaAction: { action: 'OPEN_CART' } };
const cart = button({ text: 'CART', showInBlack: true, ...openCart });

/** What stands at the end of a page's header, by the page's id. */
function iconSets(): Record<string, BlockRecord[]> {
  const storeFinder = { name: 'halvorn/toolbar-pincode-icon', attributes: { showInBlack: true } };
  const search = button({
    text: 'SEARCH',
    showInBlack: true,
    localImage: images.search,
    iconColor: appSettings.getOption('toolbar_text_color'),
    plovistaAction: { action: 'OPEN_SEARCH' },
    __display: !appSettings.getOptionAsBoolean('hide_search'),
  });
  return {
    DrawerMenu: [stores, wishlist],
    productList: [stores, wishlist],
    'product-swipe-navigator': [storeFinder, search, cart],
    WishList: [button(openCart)],
    searchPage: [wishlist, cart],
    cartPageCheckout: [stores, wishlist],
    cart: [wishlist],
  };
}

/** Above the shop's own sets, which have the default priority. */
const priority = 20;

export function registerToolBarIcons(): void {
  for (const [pageId, icons] of Object.entries(iconSets()))
    toolBarIcons.registerToolBarIconForPage(pageId, { icons }, priority);
}
