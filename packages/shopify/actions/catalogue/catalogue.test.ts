import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { appStorageRestored } from '@plovista/core/state/appStorage';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionDeps, ActionHandler, ActionRecord, UnknownRecord } from '@plovista/core/types';
import * as withoutData from '../../data/analytics/trackWithoutData';
import { answerMethods } from '../../testing/answerMethods';
import { configureShop } from '../../testing/configureShop';
import { catalogueActions } from './catalogueActions';

const track = jest.spyOn(analytics, 'track').mockImplementation();
const load = jest.spyOn(withoutData, 'trackProductViewedWithoutData').mockResolvedValue();

const handlers: Record<string, ActionHandler | undefined> = catalogueActions;
const dispatched: ActionRecord[] = [];
const results: Record<string, unknown> = {};
const handleAction = dispatchTo((action) => {
  dispatched.push(action);
  return results[action.action ?? ''];
});

async function run(action: ActionRecord, deps: Partial<ActionDeps> = {}): Promise<ActionRecord[]> {
  dispatched.length = 0;
  await handlers[action.action ?? '']?.(action, { handleAction, ...deps });
  return [...dispatched];
}

beforeAll(() => appStorageRestored);

beforeEach(() => {
  configureShop({});
  track.mockClear();
  load.mockClear();
});

const openPage = (pageId: string, params?: UnknownRecord) => [{ action: 'OPEN_INAPP_PAGE', pageId, params }];

const product = { node: { id: 'gid://shopify/Product/1', title: 'Linen shirt', handle: 'linen' } };
const loading = { loadDataSource: true, showLoadingTillData: true, runDataSourceByDefault: true };
const productId = product.node.id;

describe('a product', () => {
  const pageState = { pageId: 'home' };

  it('that is named opens on its page, which loads it', async () => {
    expect(await run({ action: 'OPEN_PRODUCT', params: { value: productId } })).toEqual(
      openPage('productDetail', { ...loading, productId, value: productId }),
    );
    expect(load).toHaveBeenCalledWith(productId, undefined, {}, { value: productId });
    await expect(run({ action: 'OPEN_PRODUCT' })).rejects.toThrow('names no product');
    expect(dispatched).toEqual([]);
  });

  it('that is at hand serves OPEN_PRODUCT for the report only, and OPEN_PRODUCT_DETAIL for the page', async () => {
    const viewed = jest.fn();
    onEvent('view_product', viewed);
    const params = { pageData: product, surface: 'home' };
    const [opened] = await run({ action: 'OPEN_PRODUCT', productId, params }, { pageState });
    expect(opened?.params).toEqual({ ...loading, productId, surface: 'home' });
    expect(await run({ action: 'OPEN_PRODUCT_DETAIL', params }, { pageState })).toEqual(
      openPage('productDetail', params),
    );
    expect(viewed.mock.calls).toEqual(Array(2).fill([{ product: product.node, pageId: 'home' }]));
    expect(track).toHaveBeenCalledWith(
      'product_viewed',
      expect.objectContaining({ item_id: '1' }),
      expect.objectContaining({ pageId: { pageId: 'home' }, surface: 'home' }),
    );
    expect(load).not.toHaveBeenCalled();
  });

  it('opens also when the view of it cannot be reported', async () => {
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    track.mockImplementationOnce(() => {
      throw new Error('no');
    });
    const action = { action: 'OPEN_PRODUCT', productId, params: { pageData: product } };
    expect(await run(action)).toMatchObject(openPage('productDetail', { productId }));
  });

  it('opens in the swipe screen where the theme wants that', async () => {
    addFilter('open-product-in-swipe-navigation', 'test', () => true);
    const [byHandle] = await run({ action: 'OPEN_PRODUCT', params: { productHandle: 'linen' } });
    expect(byHandle).toMatchObject({ action: 'OPEN_SWIPE_NAVIGATOR', pageId: 'product-swipe-navigator' });
    expect(byHandle?.params).toEqual({
      initialItemQuery: { productHandle: 'linen' },
      initialItemIndex: 0,
      listDataSource: {
        source: 'shopify',
        methodName: 'products',
        params: { productHandle: 'linen' },
        dataExtractor: expect.any(Function),
      },
      productHandle: 'linen',
    });
    const params = { pageData: product, initialItemIndex: 3 };
    const [atHand] = await run({ action: 'OPEN_PRODUCT_DETAIL', params });
    expect(atHand?.params).toEqual({
      ...params,
      initialItem: product,
      initialItemQuery: { productHandle: 'linen' },
    });
    defaultHooks.removeFilter('open-product-in-swipe-navigation', 'test');
  });
});

test('a collection opens with its filters, and its own fields win over the parameters', async () => {
  const seen = jest.fn((filters) => filters);
  addFilter('shopify-collection-filter-params', 'test', seen);
  configureShop({ open_collection_in_tab: true });
  const id = 'gid://shopify/Collection/5';
  const filters = { a: { type: 'tag', value: 'x' }, b: { type: 'tag', value: 'y' } };
  const list = Object.values(filters);
  const action = {
    action: 'OPEN_COLLECTION',
    OPEN_COLLECTION_ID: { id, label: 'Linen' },
    params: { handle: 'linen', title: 'Other', isNavigateInTab: false, filters },
  };
  expect(await run(action)).toEqual(
    openPage('productList', {
      collectionHandle: 'linen',
      handle: 'linen',
      title: 'Linen',
      collectionId: id,
      collectionIdNew: id,
      filters: list,
      isNavigateInTab: true,
    }),
  );
  expect(seen).toHaveBeenCalledWith(list, { filters: list, collectionId: id, collectionHandle: 'linen' });
  const viewed = { collectionHandle: 'linen', title: 'Linen' };
  expect(track).toHaveBeenCalledWith(
    'collection_view',
    { collectionId: '5', ...viewed },
    { collectionIdTransformed: '5', collectionId: id, ...viewed },
  );
});

test.each<[ActionRecord, ActionRecord[]]>([
  [
    { action: 'OPEN_PRODUCT_LIST', params: { title: 'All' } },
    openPage('productList', { title: 'All', collectionHandle: 'all' }),
  ],
  [
    { action: 'LIST_PRODUCT', params: { search: 'linen', title: 'Linen', replacePage: 'yes' } },
    openPage('productList', {
      title: 'Linen',
      pageData: { search: 'linen', title: 'Linen', replacePage: 'yes' },
    }),
  ],
  [
    {
      action: 'OPEN_BY_TAG',
      tags: { 0: { label: 'Big Tall' }, 1: { label: 'Summer Sale Top' } },
      title: 'Sale',
    },
    openPage('productByTags', { title: 'Sale', search: 'tag:big-tall AND tag:summer-sale top' }),
  ],
  [{ action: 'OPEN_SEARCH' }, openPage('searchPage')],
  [
    {
      action: 'OPEN_ZOOMABLE_IMAGE_SWIPER',
      params: { imageList: [{ node: { src: 'a' }, uri: 'b' }], indexImage: 2 },
    },
    openPage('ZoomableImage', { imageList: ['a'], index: 2 }),
  ],
  [
    { action: 'OPEN_ZOOMABLE_IMAGE_SWIPER', params: { imageList: { 0: { uri: 'b' } }, directList: true } },
    openPage('ZoomableImage', { imageList: ['b'], index: 0 }),
  ],
  [
    { action: 'OPEN_BLOG_LIST', blogId: '7', title: 'Journal', params: { label: 'The Post' } },
    openPage('postList', { id: '7', title: 'The Post' }),
  ],
])('%j', async (action, expected) => expect(await run(action)).toEqual(expected));

test('the bag is filled before it opens, and the view of it is reported', async () => {
  const checkout = { id: 'c1', totalPrice: { amount: '10.0', currencyCode: 'INR' } };
  storeAnyway({ checkout, shopifyCart: { totalQuantity: 2 } });
  const lineItemsToAdd = [{ variantId: '1', quantity: 1 }];
  answerMethods({ variantsByIds: () => ({ data: { data: { nodes: [{ id: '1', product: {} }] } } }) });
  expect(await run({ action: 'OPEN_CART', params: { lineItemsToAdd } })).toEqual([
    { action: 'MANAGE_CART', params: { lineItemsToAdd } },
    ...openPage('cartPageCheckout', { lineItemsToAdd }),
  ]);
  expect(track).toHaveBeenCalledWith(
    'view_cart',
    { id: 'c1', currency: 'INR', total_price: '10.0', total_quantity: 2 },
    { ...checkout, total_quantity: 2 },
  );

  results.MANAGE_CART = { status: 'error', message: 'Sold out' };
  expect(await run({ action: 'OPEN_CART', params: { lineItemsToAdd } })).toMatchObject([
    { action: 'MANAGE_CART' },
    { action: 'SHOW_MESSAGE', params: { title: 'Sold out' } },
    { pageId: 'cartPageCheckout' },
  ]);
});

test.each([
  ['OPEN_CART', 'enable_cart_force_login', 'Please login to Continue', 'cartPageCheckout'],
  ['OPEN_WISHLIST', 'enable_wishlist_force_login', 'Please login to use Wishlist', 'WishList'],
])('%s sends a guest to log in where the shop wants that', async (action, setting, title, pageId) => {
  configureShop({ [setting]: true });
  const guest = { appStorageState: { user: {} } };
  expect(await run({ action }, guest)).toEqual([
    { action: 'SHOW_MESSAGE', params: { title } },
    { action: 'OPEN_LOGIN_PAGE' },
  ]);
  const customer = { appStorageState: { user: { id: '7' } } };
  expect(await run({ action }, customer)).toMatchObject([{ pageId }]);
  configureShop({ [setting]: 'true' });
  expect(await run({ action }, guest)).toMatchObject([{ pageId }]);
});
