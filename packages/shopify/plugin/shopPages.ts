import { addFilter } from '@plovista/core/hooks/bus';
import { type BlockPlace, insertBlocks } from '@plovista/core/pages/insertBlocks';
import { copyRecords } from '@plovista/core/services/copyRecords';
import { isTrueOrOne } from '@plovista/core/switches';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { drawerEntry } from '../pages/drawerEntry';
import type { ShopifySettings } from './settings';

type PageEdit = (page: InAppPageRecord, settings: ShopifySettings) => void;

const ordersOnWebsite: BlockRecord = {
  clientId: 'my-account-menu-orders-webview',
  name: 'plovista/orders-webview-button',
  attributes: {
    __display: '{{checkIfTrueFalse(plugins.shopify.settings.order_page_in_webview)}}',
    containerStyle: { flex: 1 },
    title: 'Orders',
  },
  dependencies: { appStorageState: ['user'] },
};

const languageEntry = drawerEntry('plovista-language-button', 'Change App Language', 'globe', {
  action: 'OPEN_LANGUAGES_PAGE',
});

const orderListEntry: BlockRecord = {
  ...drawerEntry(
    'plovista-orderlist-button',
    'Order list',
    'list',
    { action: 'OPEN_INAPP_PAGE', pageId: 'OrderList', params: { pageData: '{{appStorageState.user}}' } },
    { __display: '{{checkIfTrueFalse(!!appStorageState.user)}}' },
  ),
  dependencies: { appStorageState: ['user'] },
};

const without = (blocks: BlockRecord[] | undefined, id: string) =>
  blocks?.filter(({ clientId }) => clientId !== id);

/** A theme may give more entries the id by which others find this one, the first. */
const editAccount: PageEdit = ({ blocks = [] }, settings) => {
  const find = (id?: string) => blocks.findIndex(({ clientId }) => clientId === id);
  const own = find('my-account-menu-orders');
  if (!isTrueOrOne(settings.order_page_in_webview) || own < 0 || find(ordersOnWebsite.clientId) >= 0) return;
  blocks.splice(own, 1, ...copyRecords([ordersOnWebsite]));
};

/** How many pieces of a line the shop allows; nothing where it sets no limit. */
const mostPieces = (settings: ShopifySettings) =>
  isTrueOrOne(settings.limit_number_of_unique_products_in_cart)
    ? settings.max_limit_of_unique_products_in_cart || 1000
    : undefined;

/** The older card of a line counts by itself. */
const editCart: PageEdit = ({ blocks = [] }, settings) => {
  const max_value = mostPieces(settings);
  const card = blocks.find(({ clientId }) => clientId === 'cart-card');
  if (max_value && card) card.attributes = { ...card.attributes, max_value };
};

const top: BlockPlace = { area: 'stickyFooter', at: 0 };

const searchIcon = 'toolbar-icon-search';

const hidesSearch = ({ hide_search_icon_from_home_page }: ShopifySettings) =>
  hide_search_icon_from_home_page === '1';

const editDrawer: PageEdit = (page, settings) => {
  if (hidesSearch(settings)) page.toolBarItems = without(page.toolBarItems, searchIcon);

  const footer = page.stickyFooter;
  if (!footer?.blocks) return;
  if (settings.show_app_settings_in_mainmenu !== '1') {
    footer.blocks = without(footer.blocks, 'plovista-app-settings');
    if (settings.show_language_in_mainmenu === '1') insertBlocks(page, [languageEntry], top);
  }
  if (settings.show_orderlist_in_mainmenu === '1') insertBlocks(page, [orderListEntry], top);
};

const edits: Record<string, PageEdit> = {
  MyAccount: editAccount,
  cartPageCheckout: editCart,
  DrawerMenu: editDrawer,
};

/** Fits the shop's pages to its settings. */
export function editShopPages(settings: ShopifySettings): void {
  addFilter('inapp-page-data-response', 'bold-sub', (page, { pageId }) => {
    if (Object.hasOwn(edits, pageId)) edits[pageId]?.(page, settings);
    return page;
  });
  const most = Number(mostPieces(settings));
  if (most) addFilter('max-quantity-cart', 'bold-sub', (quantity) => Math.min(quantity, most));
  if (!hidesSearch(settings)) return;
  // Icons that are registered for a page come before its own.
  addFilter('tool-bar-icons-config', 'bold-sub', ({ DrawerMenu, ...others }) => ({
    ...others,
    ...(DrawerMenu && { DrawerMenu: { ...DrawerMenu, icons: without(DrawerMenu.icons, searchIcon) } }),
  }));
}
