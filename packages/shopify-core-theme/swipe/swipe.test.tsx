/*
 * Renders the real swipe screen on a small product page and checks what is shown, requested and
 * reported. `answerMethods` plays the shop and notes each request in `calls`, while `isDown`
 * decides whether a request for one product fails. `open` empties `calls` and renders the screen
 * with the given opening params, so counts start anew with each opening. The tests share `isDown`,
 * and those that rely on it set it before they open the screen.
 */
import { TopBarHandler } from '@plovista/app/blocks/handlers';
import { SHOW_CUSTOM_TOP_BAR } from '@plovista/app/header/useTopBar';
import { SWIPE_NAVIGATION_PAGE_TYPE, SwipeNavigationScreen } from '@plovista/app/swipe/SwipeNavigationScreen';
import { useSwipeNavigationActions } from '@plovista/app/swipe/swipeStore';
import { renderOnPage } from '@plovista/app/testing/onPage';
import { registerViews } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { customPages } from '@plovista/core/registries/customPages';
import { pages } from '@plovista/core/registries/pages';
import { queryClient } from '@plovista/core/services/queryClient';
import { getAppState } from '@plovista/core/state/appState';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { defaultPageMetadata } from '@plovista/shopify/data/pageDefaults/defaultPageMetadata';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { OpeningParams } from './openingParams';
import { ProductNavigatorPage } from './ProductNavigatorPage';

const shirt = { node: { id: 'gid://shopify/Product/1', title: 'Linen shirt' } };
const tie = { node: { id: 'gid://shopify/Product/2', title: 'Knit tie' } };

/**
 * Read when a request is answered, not when the screen opens, so a test can let the first try fail
 * and the next succeed.
 */
let isDown = false;
const calls = answerMethods({
  // Only the first page has products. An empty second page ends the list after the tie.
  products: ({ page }) => ({ data: { data: { products: { edges: page ? [] : [shirt, tie] } } } }),
  product() {
    if (isDown) throw new Error('offline');
    return { data: { data: { product: tie.node, node: tie.node } } };
  },
});

/**
 * Stands for the page's content. A press on the title moves to the next product, so the tests need
 * no swipe gesture.
 */
function ProductTitle({ blockData }: BlockViewProps) {
  const { loadNext } = useSwipeNavigationActions();
  return <Text onPress={loadNext}>{readProduct(blockData)?.node.title}</Text>;
}

registerViews({ 'test/title': ProductTitle, 'plovista/top-bar-handler': TopBarHandler });
// `ProductSwipeItem` opens this page id. With the default data source, a page that loads its own
// product would show up in `calls` as `product`.
pages.registerPage('productDetail', {
  dataSource: defaultPageMetadata.productDetail?.dataSource,
  blocks: [{ name: 'plovista/top-bar-handler', attributes: { isVisible: true } }, { name: 'test/title' }],
});
const name = 'product-swipe-navigator';
customPages.registerPage({ name, page: ProductNavigatorPage, type: SWIPE_NAVIGATION_PAGE_TYPE });

function open(params: OpeningParams): void {
  // Emptied in place, because the answering code keeps adding to this same array.
  calls.length = 0;
  const action = { action: 'OPEN_SWIPE_NAVIGATOR', pageId: name, params };
  renderOnPage(<SwipeNavigationScreen route={{ params: { action } }} />, {
    navigation: { canGoBack: () => true },
  });
}

test('the product at hand shows without a request for it, and the next one is reported', async () => {
  const track = jest.spyOn(analytics, 'track').mockImplementation();
  const listDataSource = ShopifyDataSourceConfig.ProductsByCollection({ collectionHandle: 'linen' });
  // As a link asks for it, whose page would have to load its product.
  open({ initialItem: shirt, listDataSource, runDataSourceByDefault: true, showLoadingTillData: true });
  // The shirt came with the action, and the press moves on to the tie, which only the list can
  // supply.
  fireEvent.press(await screen.findByText('Linen shirt'));
  expect(await screen.findByText('Knit tie')).toBeTruthy();
  // The opening params ask for a load, but `ProductSwipeItem` spreads its own
  // `runDataSourceByDefault: false` after them, so the page sends no request.
  expect(calls.map(({ method }) => method)).not.toContain('product');
  expect(track.mock.calls).toMatchObject([
    ['product_swiped', { item_id: '2', item_name: 'Knit tie' }, { product: tie.node }],
  ]);
});

test('a record that may be old shows at once, and gives way to the shop’s own if that comes', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  // The same id as the tie under another title, so the text on the screen tells which of the two
  // records is shown.
  const listed = { node: { ...tie.node, title: 'Knit tie, reduced', mayBeOld: true } };
  isDown = true;
  open({ initialItem: listed, productHandle: 'linen-shirt' });
  // The failed request must have been logged first. Otherwise the next check could pass before
  // anything went wrong.
  await waitFor(() => expect(logged).toHaveBeenCalled());
  expect(screen.getByText('Knit tie, reduced')).toBeVisible();
  screen.unmount();

  isDown = false;
  open({ initialItem: listed, productHandle: 'linen-shirt' });
  // Checked without waiting, so this is what shows before the answer is there.
  expect(screen.getByText('Knit tie, reduced')).toBeVisible();
  expect(await screen.findByText('Knit tie')).toBeVisible();
  // The handle in the params belongs to the shirt, yet the request carries the id of the listed
  // record.
  expect(calls).toMatchObject([{ method: 'product', params: { productId: tie.node.id } }]);
});

test('a product that is not at hand is loaded, again after a failure', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  isDown = true;
  open({ initialItemQuery: { productHandle: 'knit-tie' } });
  expect(screen.getByRole('progressbar')).toBeTruthy();
  const reload = await screen.findByRole('button', { name: 'Reload' });
  isDown = false;
  fireEvent.press(reload);
  expect(await screen.findByText('Knit tie')).toBeTruthy();
  // The failed request counts as well: one from the opening and one from the reload.
  expect(calls.map(({ method }) => method)).toEqual(['product', 'product']);
});

test('a loaded product stays, with what was typed on its page, when it can’t be loaded again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  isDown = false;
  open({ initialItemQuery: { productHandle: 'knit-tie' } });
  const title = await screen.findByText('Knit tie');
  isDown = true;
  // Each query runs again while the product request fails, with the loaded page still open.
  await act(() => queryClient.refetchQueries());
  // `toBe` asks for the very same element. A page that was mounted anew could show the same title
  // and still have lost what was typed.
  expect(screen.getByText('Knit tie')).toBe(title);
  expect(screen.queryByRole('button', { name: 'Reload' })).toBeNull();
});

test('the app’s own bar is where the product’s page wants it before that has its product', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  isDown = true;
  open({ initialItemQuery: { productHandle: 'knit-tie' } });
  await screen.findByRole('button', { name: 'Reload' });
  // The bar handler is a block of the product's page, and the state is set although the only
  // product request has failed.
  expect(getAppState(SHOW_CUSTOM_TOP_BAR)).toBe(true);
});
