import { webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { applyFilters, applyFiltersByName, defaultHooks } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { FilterName } from '@plovista/core/hooks/points';
import { toolBarIcons } from '@plovista/core/registries/toolBarIcons';
import { getImageSize, imageSizeHelper } from '@plovista/core/services/images';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { useWishlistStore } from '../data/wishlist/wishlistStore';
import { isCartExpired } from './cartExpiry';
import { shopifyPlugin } from './shopifyPlugin';

beforeAll(() => appStorageRestored);
afterEach(() => defaultHooks.filters.clear());

const activate = (settings: UnknownRecord) => shopifyPlugin.activate({ id: 'shopify', settings });

const ago = (days: number, hours = 0) =>
  new Date(Date.now() - (days * 24 + hours) * 60 * 60 * 1000).toISOString();
const byAge = { can_cart_expire: true, cart_expire_days: '7' };
const byDate = { clear_cart_by_date: true, cart_expire_date: ago(10) };

test.each<[string, UnknownRecord, object | null, boolean]>([
  ['of 7 days and an hour', byAge, { createdAt: ago(7, 1) }, true],
  ['of nearly 7 days', byAge, { createdAt: ago(7, -1) }, false],
  ['from before the date', byDate, { id: 'c', createdAt: ago(11) }, true],
  ['from after the date', byDate, { id: 'c', createdAt: ago(9) }, false],
  ['of unknown age, which counts as new', byDate, { id: 'c' }, false],
  ['of unknown age', { ...byDate, should_clear_cart_if_no_created_at: true }, { id: 'c' }, true],
  ['when the date is none', { ...byDate, cart_expire_date: 'soon' }, { id: 'c', createdAt: ago(99) }, false],
  ['when there is none', { ...byAge, ...byDate }, null, false],
])('a bag %s', (_case, settings, checkout, expected) => {
  expect(isCartExpired({ settings, checkout })).toBe(expected);
});

test('at the start an expired bag is emptied, and older saved products join the wishlist of that shopper', async () => {
  await simpleLocalStore.save('saved-products', { a: { title: 'Shirt' }, b: {} });
  storeAnyway({ shopifyCart: { id: 'c' }, checkout: { id: 'c', createdAt: ago(8) } });
  activate(byAge);
  expect(appStorageApi().getState()).toMatchObject({ shopifyCart: null, checkout: null });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(useWishlistStore.getState().allItems).toEqual(['a', 'b']);
  expect(await simpleLocalStore.get('saved-products')).toBeNull();
  emitEvent('user.logout', {});
  expect(useWishlistStore.getState().allItems).toEqual([]);
});

test('screens learn how the shop wants them to look', () => {
  activate({
    productListDesign: 'type-2',
    hide_title_from_cart_shopify_script: '1',
    enable_custom_image_ratio_for_products: '1',
    custom_image_ratio: 1.25,
    home_nav_type: 'tab',
    show_custom_home_page: '1',
    custom_home_page_id: 'offers',
  });
  const ask = (filter: FilterName, value?: unknown) => applyFiltersByName(filter, value);
  expect(ask('product-list-type')).toBe('type-2');
  expect(ask('product-grid-cta-button')).toBe('none');
  expect(ask('condition-for-script-title-showing-in-cart')).toBe(false);
  expect(ask('product-grid-image-ratio', 1)).toBe(1.25);
  expect(ask('product-grid-image-resize-mode', 'cover')).toBe('cover');
  expect(ask('pdp-image-ratio', 1)).toBe(1);
  expect(ask('page-ids-needs-to-reload-on-focus', ['a'])).toEqual(['a', 'cartPageCheckout']);
  expect(appStorageApi().getState().settings?.home_nav_type).toBe('tab');

  const tabs: BlockRecord[] = [
    { name: 'tab', attributes: { pageId: 'home', title: 'Home' } },
    { name: 'tab' },
  ];
  ask('home-tab-blocks', tabs);
  expect(tabs).toEqual([{ name: 'tab', attributes: { pageId: 'offers', title: 'Home' } }, { name: 'tab' }]);
});

test('images are asked for in the size of the place where they show', () => {
  const image_size = [
    { image_context: 'product-detail-image', max_width: '500', max_height: '' },
    { image_context: 'banner', max_width: '', max_height: '' },
    null,
  ];
  activate({ image_size, product_detail_image_swiper_size: { width: 600 } });
  expect(getImageSize({ type: 'product-detail-image' })).toEqual({ width: 500 });
  expect(getImageSize({ type: 'banner' })).toEqual({ width: 800 });
  expect(getImageSize({ type: 'collection-page-product' })).toEqual({ width: 400 });
  const url = 'https://files.example/shirt.jpg';
  expect(imageSizeHelper(url, { type: 'product-detail-image-swiper' })).toBe(
    'https://files.example/shirt_600x1080.jpg',
  );
  expect(imageSizeHelper(url, { type: 'banner' })).toBe(url);
});

test.each([
  ['upi://pay?pa=shop', true],
  ['PhonePe://upi/pay?pa=shop', true],
  ['intent://upi/pay?pa=shop#Intent;scheme=paytmmp;end', true],
  ['suyoolpay://pay.example/suyool=?123', true],
  ['https://shop.example/pages/pay', false],
  ['bankapp://confirm', false],
])('a checkout page that leads to %s', (url, opensApp) => {
  const onAction = jest.fn();
  activate({});
  expect(webViewCanHandleCurrentUrl({ url }, onAction)).toBe(opensApp);
  if (opensApp)
    expect(onAction).toHaveBeenCalledWith(
      expect.objectContaining({ action: 'OPEN_URL', params: expect.objectContaining({ url }) }),
    );
  defaultHooks.filters.delete('webview-custom-url-filters');
  onAction.mockClear();
  activate({ disable_upi_payment_apps_opening_in_checkout: true });
  expect(webViewCanHandleCurrentUrl({ url }, onAction)).toBe(opensApp);
  expect(onAction.mock.calls.map(([{ action }]) => action)).toEqual(opensApp ? ['NO_ACTION'] : []);
});

describe('pages', () => {
  const blocks = (...ids: string[]): BlockRecord[] => ids.map((clientId) => ({ name: 'x', clientId }));
  const ids = (list?: BlockRecord[]) => list?.map(({ clientId }) => clientId);

  function open(pageId: string, settings: UnknownRecord, page: InAppPageRecord): InAppPageRecord {
    activate(settings);
    return applyFilters('inapp-page-data-response', page, { pageId });
  }

  const language = 'plovista-language-button';
  const orders = 'plovista-orderlist-button';
  it.each<[UnknownRecord, string[]]>([
    [{}, ['other']],
    [{ show_language_in_mainmenu: '1', show_orderlist_in_mainmenu: '1' }, [orders, language, 'other']],
    [
      { show_language_in_mainmenu: '1', show_app_settings_in_mainmenu: '1' },
      ['plovista-app-settings', 'other'],
    ],
  ])('the drawer with %j', (settings, expected) => {
    const stickyFooter = { blocks: blocks('plovista-app-settings', 'other') };
    const toolBarItems = blocks('toolbar-icon-search', 'toolbar-icon-cart');
    const page = { stickyFooter, toolBarItems };
    toolBarIcons.registerToolBarIconForPage('DrawerMenu', { icons: toolBarItems });
    open('DrawerMenu', { ...settings, hide_search_icon_from_home_page: '1' }, page);
    expect(ids(page.stickyFooter.blocks)).toEqual(expected);
    for (const icons of [page.toolBarItems, toolBarIcons.getToolbarIcons().DrawerMenu?.icons])
      expect(ids(icons)).toEqual(['toolbar-icon-cart']);
  });

  it.each([
    [['product-data', 'slot-before-product-counter', 'end'], 1],
    [['product-data', 'description', 'end'], 2],
  ])('a product of %j names vendor and SKU', (places, position) => {
    const settings = { show_vendor_pdp: '1', showSKUonPDP: '1' };
    const page = open('productDetail', settings, { blocks: blocks(...places) });
    expect(page.blocks).toHaveLength(4);
    expect(page.blocks?.[0]?.attributes).toEqual({ brandName: '{{blockItem.node.vendor}}' });
    expect(page.blocks?.[position]?.clientId).toBe('custom-sku-block');
  });

  it('the bag limits the pieces of a line, and the account leads to the orders on the web site', () => {
    const limit = {
      limit_number_of_unique_products_in_cart: true,
      max_limit_of_unique_products_in_cart: '3',
    };
    const settings = { ...limit, order_page_in_webview: 1 };
    const bag = open('cartPageCheckout', settings, { blocks: blocks('cart-card') });
    expect(bag.blocks?.[0]?.attributes).toEqual({ max_value: '3' });
    expect(applyFilters('max-quantity-cart', 1000, { lineItem: {} })).toBe(3);
    const entries = ['a', 'my-account-menu-orders', 'my-account-menu-orders'];
    const account = open('MyAccount', settings, { blocks: blocks(...entries) });
    expect(ids(account.blocks)).toEqual(['a', 'my-account-menu-orders-webview', 'my-account-menu-orders']);
  });
});
