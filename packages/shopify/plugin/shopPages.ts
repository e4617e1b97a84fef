import { addFilter } from '@plovista/core/hooks/bus';
import { isTrueOrOne } from '@plovista/core/switches';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { drawerEntry } from '../pages/drawerEntry';

type PageEdit = (page: InAppPageRecord, settings: UnknownRecord) => void;

const ordersOnWebsite = (): BlockRecord => ({
  clientId: 'my-account-menu-orders-webview',
  name: 'plovista/orders-webview-button',
  attributes: {
    __display: '{{checkIfTrueFalse(plugins.shopify.settings.order_page_in_webview)}}',
    containerStyle: { flex: 1 },
    title: 'Orders',
  },
  dependencies: { appStorageState: ['user'] },
});

const languageEntry = (): BlockRecord =>
  drawerEntry('plovista-language-button', 'Change App Language', 'globe', { action: 'OPEN_LANGUAGES_PAGE' });

const orderListEntry = (): BlockRecord => ({
  ...drawerEntry(
    'plovista-orderlist-button',
    'Order list',
    'list',
    { action: 'OPEN_INAPP_PAGE', pageId: 'OrderList', params: { pageData: '{{appStorageState.user}}' } },
    { __display: '{{checkIfTrueFalse(!!appStorageState.user)}}' },
  ),
  dependencies: { appStorageState: ['user'] },
});

const editAccount: PageEdit = ({ blocks = [] }, settings) => {
  if (!isTrueOrOne(settings.order_page_in_webview)) return;
  const place = blocks.findIndex(({ clientId }) => clientId === 'my-account-menu-orders');
  if (place >= 0) blocks[place] = ordersOnWebsite();
};

const editCart: PageEdit = ({ blocks = [] }, settings) => {
  if (!isTrueOrOne(settings.limit_number_of_unique_products_in_cart)) return;
  const card = blocks.find(({ clientId }) => clientId === 'cart-card');
  const max_value = settings.max_limit_of_unique_products_in_cart || 1000;
  if (card) card.attributes = { ...card.attributes, max_value };
};

const without = (blocks: BlockRecord[], id: string) => blocks.filter(({ clientId }) => clientId !== id);

const editDrawer: PageEdit = (page, settings) => {
  if (settings.hide_search_icon_from_home_page === '1' && page.toolBarItems)
    page.toolBarItems = without(page.toolBarItems, 'toolbar-icon-search');

  const footer = page.stickyFooter;
  if (!footer?.blocks) return;
  const putFirst = (entry: BlockRecord) => {
    const isThere = footer.blocks?.some(({ clientId }) => clientId === entry.clientId);
    if (!isThere) footer.blocks = [entry, ...(footer.blocks ?? [])];
  };
  if (settings.show_app_settings_in_mainmenu !== '1') {
    footer.blocks = without(footer.blocks, 'plovista-app-settings');
    if (settings.show_language_in_mainmenu === '1') putFirst(languageEntry());
  }
  if (settings.show_orderlist_in_mainmenu === '1') putFirst(orderListEntry());
};

const edits: Record<string, PageEdit> = {
  MyAccount: editAccount,
  cartPageCheckout: editCart,
  DrawerMenu: editDrawer,
};

/** Changes pages in place. One that the app holds comes here each time it opens, so nothing is added twice. */
export function editShopPages(settings: UnknownRecord): void {
  addFilter(
    'inapp-page-data-response',
    'bold-sub',
    (page: InAppPageRecord, { pageId }: { pageId: string }) => {
      if (Object.hasOwn(edits, pageId)) edits[pageId]?.(page, settings);
      return page;
    },
  );
}
