/*
 * Compares the built actions with plain records, then follows wrapped calls and deep links up to a
 * mocked `handleAction`, so no screen opens. The last test adds a page filter that is not removed
 * again. Tests that expect `productList` therefore have to run before it.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { routes } from '@plovista/core/registries/routes';
import { isFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { registerCommerceDeepLinkRoutes } from '../links/deepLinkRoutes';
import { NavigationAction } from './NavigationAction';
import { ShopifyNavigation } from './ShopifyNavigation';

// Jest lifts this above the imports, so `ShopifyNavigation` gets the mock. The answer 'done' shows
// that the handler's result reaches the caller.
jest.mock('@plovista/app/actions/handleAction', () => ({ handleAction: jest.fn(async () => 'done') }));

/**
 * Has a key, so it counts as a product at hand, unlike the `{}` in the first row.
 */
const edge = { node: { id: '1' } };
const noAction = { action: 'NO_ACTION' };
const loading = { loadDataSource: true, showLoadingTillData: true, runDataSourceByDefault: true };

// The builders run while the table is put together, before the first test. `toEqual` ignores
// undefined keys, so `productHandle` need not be listed in the first row.
test.each<[string, ActionRecord, ActionRecord]>([
  [
    'a product known by its id is loaded by its page',
    NavigationAction.openProduct({ productId: '1', initialState: {}, extraParams: { surface: 'x' } }),
    {
      action: 'OPEN_INAPP_PAGE',
      pageId: 'productDetail',
      params: { ...loading, productId: '1', surface: 'x' },
    },
  ],
  [
    'a product at hand shows at once',
    NavigationAction.openProduct({ initialState: edge, extraParams: { surface: 'x' } }),
    { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: edge, surface: 'x' } },
  ],
  ['no order', NavigationAction.openOrderDetailById({ orderId: '' }), noAction],
  ['no order at hand', NavigationAction.openOrderDetail({ orderItem: {} }), noAction],
  ['no address', NavigationAction.openWebview({ url: '' }), noAction],
  [
    'an order by its id',
    NavigationAction.openOrderDetailById({ orderId: '5' }),
    { action: 'OPEN_ORDER_BY_ID', params: { orderId: '5' } },
  ],
])('%s', (_, built, expected) => expect(built).toEqual(expected));

test('search results replace the screen unless the caller says otherwise, and are reported', () => {
  const track = jest.spyOn(analytics, 'track').mockImplementation();
  const search = { query: 'linen', pageTitle: 'Linen' };
  // The caller gives no `params`, so the text and the title come from `query` and `pageTitle`, and
  // the flags from their defaults.
  const params = {
    showSearch: true,
    search: 'linen',
    title: 'Linen',
    searchResult: true,
    searchQuery: 'linen',
  };
  expect(NavigationAction.openSearchResult(search)).toEqual({
    action: 'OPEN_INAPP_PAGE',
    pageId: 'productList',
    params: { title: 'Linen', replacePage: true, isSearch: true, showSearch: true, params, pageData: params },
  });
  expect(track.mock.calls).toEqual([['product_search', { query: 'linen' }]]);
  // The false must survive, while the null gives way to the default true.
  const kept = NavigationAction.openSearchResult({
    ...search,
    params: { replacePage: false, isSearch: null },
  });
  expect(kept.params).toMatchObject({ replacePage: false, isSearch: true });
});

test('code without a dispatcher, and links by path, lead to the same screens', async () => {
  addFilter('shopify-collection-page-id', 'test', () => 'themeList');
  // The missing id still makes `{ id: undefined }`, which is not empty, so the page opens instead
  // of NO_ACTION.
  expect(await ShopifyNavigation.openOrderDetail({})).toBe('done');
  expect(handleAction).toHaveBeenLastCalledWith(expect.objectContaining({ pageId: 'orderDetail' }));

  registerCommerceDeepLinkRoutes();
  // The handle is the last part of the path, without the query.
  await routes.handleRoute('/shopify/collection/linen?x=1');
  // A function, because the last call changes with each route.
  const lastAction = () => jest.mocked(handleAction).mock.lastCall?.[0];
  expect(lastAction()).toMatchObject({
    action: 'OPEN_INAPP_PAGE',
    pageId: 'themeList',
    params: { collectionHandle: 'linen' },
  });
  // The mark has to survive the way from the link to the dispatcher, as handlers can tell by it
  // who asked.
  expect(isFromOutside(lastAction())).toBe(true);
  await routes.handleRoute('/shopify/account/reset/7/token');
  expect(lastAction()).toMatchObject({
    action: 'OPEN_INAPP_PAGE',
    pageId: 'ResetPassword',
    params: { id: '7', token: 'token' },
  });
});
