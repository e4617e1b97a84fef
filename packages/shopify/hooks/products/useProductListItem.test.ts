/*
 * Exercises the product card's hook on a rendered page, with a dispatcher that records each action
 * and answers as the scene asks. Most tests go through renderCard: they describe a scene, run one
 * of the card's functions and compare the recorded actions in order. The bag, the plugin settings,
 * the filter bus and the query cache outlive a single test, so they are reset before each one or
 * cleaned up by the test that fills them. The cases go from what a card shows, through adding,
 * stock and updating, to redrawing and opening.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { getDataSourceQueryKey } from '@plovista/core/dataSources/queries';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { queryClient } from '@plovista/core/services/queryClient';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionRecord, DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { act } from '@testing-library/react-native';
import { trackProductViewedWithoutData } from '../../data/analytics/trackWithoutData';
import type { ProductEdge, VariantEdge } from '../../data/catalogue/productRecord';
import { ShopifyDataSourceConfig } from '../../data/requests/ShopifyDataSourceConfig';
import { configureShop } from '../../testing/configureShop';
import { type CardAttributes, useProductListItem } from './useProductListItem';

// Jest lifts this call above the imports, so the function imported from that module is already the
// mock, and no view is reported for real.
jest.mock('../../data/analytics/trackWithoutData');
// Keeps the output quiet for the whole file. jest.clearAllMocks forgets the recorded calls but
// leaves this empty implementation in place.
jest.spyOn(console, 'error').mockImplementation();

/**
 * Nine pieces are plenty for the tests that aren't about stock; those that are pass their own
 * number.
 */
const variant = (id: string, quantityAvailable = 9): VariantEdge => ({
  node: { id, availableForSale: true, quantityAvailable },
});
/**
 * The extra fields are spread last, so they can replace the single variant, as twoSizes does.
 */
const product = (more: UnknownRecord = {}): ProductEdge => ({
  node: { id: 'p', handle: 'polo', variants: { edges: [variant('m')] }, ...more },
});
/**
 * Size m has 3 pieces, the limit that the stock test reaches.
 */
const twoSizes = { variants: { edges: [variant('s'), variant('m', 3)] } };

/**
 * The line's id is built from the variant's, so variant m gives line-m, which the update test
 * looks for. The default product id is that of product().
 */
const line = (id: string, quantity: number, productId = 'p') => ({
  id: `line-${id}`,
  quantity,
  merchandise: { id, product: { id: productId } },
});
/**
 * Called without lines, it leaves an empty bag.
 */
const fillBag = (...nodes: unknown[]) => storeAnyway({ shopifyCart: { lines: { nodes } } });

const message = (title: string) => ({ action: 'SHOW_MESSAGE', params: { title } });
/**
 * Messages about the bag carry a button that opens it. The comparisons are exact, so a plain
 * message in its place fails the test.
 */
const bagMessage = (title: string) => ({
  action: 'SHOW_MESSAGE',
  params: { title, buttonTitle: 'View Cart', buttonAction: { action: 'OPEN_CART' } },
});
const added = bagMessage('Added to cart');
const openPolo = { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: product() } };

/**
 * What a test may vary. Anything left out takes the default of renderCard, which is a product with
 * one variant, no answer and a plain page.
 */
interface Scene {
  product?: ProductEdge;
  attributes?: CardAttributes;
  props?: Partial<Parameters<typeof useProductListItem>[0]>;
  page?: UnknownRecord;
  answer?: () => unknown;
}

/**
 * The props are spread last and may replace even blockData, which is how a card without a product
 * is drawn.
 */
function renderCard({ product: blockData = product(), attributes, props, page, answer }: Scene = {}) {
  const dispatched: ActionRecord[] = [];
  const onAction = dispatchTo((action) => {
    dispatched.push(action);
    // Messages get no answer, so a scene that refuses or rejects does so for the action itself and
    // not for the message that reports it.
    return action.action === 'SHOW_MESSAGE' ? undefined : answer?.();
  });
  const rendered = renderHookOnPage(() => useProductListItem({ attributes, onAction, blockData, ...props }), {
    pageState: page,
  });
  // Reads the current card when it is called, so a second run works on the last draw and sees a
  // bag changed in between. act waits for the operation and the state updates that come with it.
  const run = (operate: (card: typeof rendered.result.current) => unknown) =>
    act(async () => void (await operate(rendered.result.current)));
  return { ...rendered, run, dispatched };
}

// The stores are shared by the tests, so a line or a setting left by one would change the counts
// and stock checks of the next.
beforeEach(() => {
  fillBag();
  appPluginStoreApi().setState({ plugins: {} });
  jest.clearAllMocks();
});

test('a card describes its product', () => {
  // The filter supplies a count that neither the product nor the block has: 12 is above 0, which
  // makes hasReviews true.
  addFilter('product-review-data', 'test', (figures) => ({ ...figures, reviews_count: 12 }));
  addFilter('disable_plp_variation_display', 'test', () => true);
  // Height over width gives 600 / 400 = 1.5. The two addresses differ so that a mix-up of
  // thumbnail and original would show.
  const images = { edges: [{ node: { url: 'small.jpg', src: 'big.jpg', width: 400, height: 600 } }] };
  // Four in stock lies between 0 and 5, which turns the last-few label on, and two variants make
  // the type variable.
  const more = { ...twoSizes, images, totalInventory: 4, tags: ['_plovista_buy_now_only'] };
  const { result } = renderCard({ product: product(more), attributes: { average_rating: 4.5 } });
  expect(result.current).toMatchObject({
    imageUrl: 'small.jpg',
    featureImage: { originalSrc: 'big.jpg', thumbnailSrc: 'small.jpg' },
    imageRatio: 1.5,
    containerWidth: 200,
    productType: 'variable',
    outOfStock: false,
    show_last_few_remaining: true,
    isBuyNowOnly: true,
    isDisablePurchase: false,
    showVariations: false,
    average_rating: 4.5,
    hasReviews: true,
    surface: 'collection-page',
  });
  // The bus outlives the test, and these filters would go on to change the reviews and variations
  // of later cards.
  defaultHooks.removeFilter('product-review-data', 'test');
  defaultHooks.removeFilter('disable_plp_variation_display', 'test');
});

test('until its product is there, a card has nothing to sell', () => {
  // An empty record has no variant, so the card counts as out of stock, while its lists and
  // numbers still have plain values that a component can draw.
  const { result } = renderCard({ props: { blockData: {} } });
  expect(result.current).toMatchObject({
    imageRatio: 1,
    outOfStock: true,
    salePrice: '',
    count: 0,
    tags: [],
  });
});

// Each row names a scene and the messages that follow the add. Fail and error both count as
// refusals, and a refusal without words shows nothing. A card inside the cart page, or one told to
// be quiet, leaves out the confirmation.
test.each<[string, Scene, shown: ActionRecord[]]>([
  ['done', {}, [added]],
  ['refused', { answer: () => ({ status: 'fail', message: 'Sold out' }) }, [bagMessage('Sold out')]],
  ['failed', { answer: () => ({ status: 'error', message: 'Sold out' }) }, [bagMessage('Sold out')]],
  ['refused without a word', { answer: () => ({ status: 'fail' }) }, []],
  ['done in the bag itself', { attributes: { isInsideCartPage: true } }, []],
  ['done quietly', { props: { showAddedToCartMessage: false } }, []],
])('a tap adds the only variant: %s', async (_, scene, shown) => {
  const { run, dispatched, result } = renderCard(scene);
  await run((card) => card.onAddToCart());
  const fromCart = Boolean(scene.attributes?.isInsideCartPage);
  const params = { product: product(), quantity: 1, fromList: true, fromCart, variant: variant('m') };
  expect(dispatched[0]).toEqual({ action: 'ADD_TO_CART_V2', params });
  expect(dispatched.slice(1)).toEqual(shown);
  // Both busy flags must be down again, whatever the answer was.
  expect([result.current.addingTocartLoading, result.current.isAddToCartLoading]).toEqual([false, false]);
});

test('a product in several sizes is only added in one of them', async () => {
  const sizes = product(twoSizes);
  const { run, dispatched } = renderCard({ product: sizes });
  await run((card) => card.onAddToCart());
  const opened = { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: sizes } };
  expect(dispatched).toEqual([message('Please select a product variant'), opened]);

  // The array is emptied in place because the dispatcher keeps pushing to this same one.
  dispatched.length = 0;
  // quickAdd opens the product without a message, since the list has picked no size.
  await run((card) => card.quickAdd());
  expect(dispatched).toEqual([opened]);

  dispatched.length = 0;
  // With a variant named there is nothing left to choose, so the add goes out with the quantity
  // given.
  await run((card) => card.onQuantityChange(2, variant('s')));
  expect(dispatched[0]?.params).toMatchObject({ quantity: 2, variant: variant('s') });

  // The block's own action takes the place of opening the product, but the message still comes
  // first.
  const plovistaAction = { action: 'OPEN_QUICK_VIEW' };
  const own = renderCard({ product: sizes, attributes: { plovistaAction } });
  await own.run((card) => card.onAddToCart());
  expect(own.dispatched).toEqual([message('Please select a product variant'), plovistaAction]);
});

test('a product that is bought at once opens instead', async () => {
  const polo = product({ tags: ['_plovista_buy_now_only'] });
  const { run, dispatched } = renderCard({ product: polo });
  // onAddToCart and addToCart take different paths through the hook, so each needs its own check
  // that it opens the product.
  await run((card) => card.onAddToCart());
  await run((card) => card.addToCart());
  expect(dispatched.map(({ action }) => action)).toEqual(['OPEN_PRODUCT_DETAIL', 'OPEN_PRODUCT_DETAIL']);
});

test('the stock check counts what the bag holds of that very variant', async () => {
  configureShop({ enable_variant_level_quantity_check: true });
  fillBag(line('s', 5), line('m', 2));
  // The picked variant lets quickAdd add instead of opening the product. Of m there are 3, and the
  // bag holds 2, so one more fits: 2 + 1 = 3. If the 5 pieces of s counted too, this add would be
  // refused.
  const card = { ...twoSizes, selectedVariantId: 'm' };
  const { run, dispatched } = renderCard({ product: product(card) });
  await run(({ quickAdd }) => quickAdd());
  expect(dispatched.map(({ action }) => action)).toEqual(['ADD_TO_CART_V2', 'SHOW_MESSAGE']);
  dispatched.length = 0;
  // A second line of the same variant brings m to 2 + 1 = 3, so another one would make 4 of 3.
  // Both lines must be added up for this refusal to come.
  fillBag(line('s', 5), line('m', 2), { ...line('m', 1), id: 'engraved' });
  await run(({ addToCart }) => addToCart());
  expect(dispatched).toEqual([bagMessage('Not enough items available. Only 3 left.')]);
});

// An update that answers nothing counts as done, a refusal shows its own words, and a rejected
// dispatch shows the general failure text. Refusals here are plain messages, without the button to
// the bag.
test.each<[string, Scene['answer'], shown: ActionRecord[]]>([
  ['changed', () => ({ status: 'success' }), [bagMessage('Cart updated')]],
  ['taken out, which has no answer', undefined, [bagMessage('Cart updated')]],
  ['refused', () => ({ status: 'fail', message: 'Sold out' }), [message('Sold out')]],
  ['failed', () => ({ status: 'error', message: 'Sold out' }), [message('Sold out')]],
  ['not reached', () => Promise.reject(new Error('Offline')), [message('Something went wrong')]],
])("the product's line is %s", async (_, answer, shown) => {
  fillBag(line('s', 1), line('m', 2));
  const { run, dispatched, result } = renderCard({ product: product(twoSizes), answer });
  // The bag holds 1 of s and 2 of m. The card shows the 1 of the line it found, not the sum of 3.
  expect(result.current.count).toBe(1);
  // Without a variant the update goes to the card's own line, line-s; naming m in the next call
  // leads to line-m. The quantity 0 must arrive as 0 and not turn into the default 1.
  await run((card) => card.updateCart({ quantity: 0 }));
  await run((card) => card.updateCart({ quantity: 3, variant: variant('m') }));
  const updates = dispatched.filter(({ action }) => action === 'UPDATE_CART_V2');
  expect(updates.map(({ params }) => [params?.lineItemId, params?.quantity])).toEqual([
    ['line-s', 0],
    ['line-m', 3],
  ]);
  // Two updates ran with the same answer, so the expected messages come twice.
  expect(dispatched.filter(({ action }) => action === 'SHOW_MESSAGE')).toEqual([...shown, ...shown]);
});

test('only the card of a product whose line has changed draws again', async () => {
  fillBag(line('m', 1), line('tie', 1, 'tie'));
  // Counts the calls of the hook: a change of the tie's line must leave it at 1, while a change of
  // the product's own line must reach the card as 2.
  let draws = 0;
  const { result } = renderHookOnPage(() => {
    draws += 1;
    return useProductListItem({ blockData: product() });
  });
  await act(async () => fillBag(line('m', 1), line('tie', 2, 'tie')));
  expect(draws).toBe(1);
  await act(async () => fillBag(line('m', 2), line('tie', 2, 'tie')));
  expect(result.current.count).toBe(2);
});

describe('opening', () => {
  // Gives back only the first action, which is the opening itself.
  const open = async (scene: Scene, options?: UnknownRecord) => {
    const { run, dispatched } = renderCard(scene);
    await run((card) => card.openProduct(options));
    return dispatched[0];
  };

  test('a product goes along to its page, with where it was found', async () => {
    expect(await open({})).toEqual(openPolo);
    const attributes = { surface: 'home', referrer: { name: 'slider' } };
    // The surface and referrer of the block win over the caller's extra data, so x is lost, while
    // look, which the block doesn't name, goes along.
    expect(await open({ attributes }, { extraData: { surface: 'x', look: 1 } })).toEqual({
      ...openPolo,
      params: { ...openPolo.params, ...attributes, look: 1 },
    });
    // The page receives the whole product here, so the card has nothing to report.
    expect(trackProductViewedWithoutData).not.toHaveBeenCalled();
  });

  test('one that is known in part is loaded by its page, and reported by its id', async () => {
    // The flag marks a product that the list doesn't know in full. Its page then gets the id and
    // handle with the order to load the rest, and the card reports the view.
    const polo = product({ open_product_by_id: true });
    const opened = await open({ product: polo, attributes: { surface: 'search' } });
    expect(opened).toMatchObject({
      action: 'OPEN_INAPP_PAGE',
      pageId: 'productDetail',
      params: { productId: 'p', productHandle: 'polo', loadDataSource: true, surface: 'search' },
    });
    expect(trackProductViewedWithoutData).toHaveBeenCalledWith('p', 'polo', {}, { surface: 'search' });
  });

  const surface = 'product-detail-swipe-nav';
  const own = { source: 'looks', params: { id: 7 } };
  const linen = { type: 'tag', value: 'linen' };

  // The rows also fix which list wins when a scene offers several: the block's collection goes
  // before a search and chosen products, and a search before chosen products. The last row has no
  // list at all.
  test.each<[string, Scene, UnknownRecord | undefined]>([
    [
      "the block's collection",
      { attributes: { collectionId: 'c', productIds: ['1'] }, page: { searchQuery: 'polo' } },
      { methodName: 'products', params: { collectionId: 'c', surface } },
    ],
    [
      "the page's collection",
      { page: { blockData: { collection: { id: 'c', handle: 'polos' } } } },
      { params: { collectionId: 'c', collectionHandle: 'polos', surface } },
    ],
    [
      'the part of a collection that a link led to',
      { page: { blockData: { collection: { id: 'c' } }, currentAction: { params: { filters: [linen] } } } },
      { params: { collectionId: 'c', filters: [linen], surface } },
    ],
    [
      "the data source's collection",
      { attributes: { dataSource: { attributes: { params: { collectionHandle: 'polos' } } } } },
      { params: { collectionHandle: 'polos', surface } },
    ],
    [
      'a search',
      { attributes: { productIds: ['1'] }, page: { searchQuery: 'polo' } },
      { params: { searchQuery: 'polo', search: 'polo', requireFullProductData: true, surface } },
    ],
    ['chosen products', { attributes: { productIds: ['1'] } }, { params: { ids: ['1'] } }],
    [
      'recommendations',
      { attributes: { productRecommendationId: 'p', limit: 4 } },
      { methodName: 'productRecommendations', params: { productId: 'p', limit: 4 } },
    ],
    ['no list', {}, undefined],
  ])('the swipe screen continues %s', async (_, scene, source) => {
    const props = { swipeNavigationEnabled: true, blocksViewItemIndex: 3 };
    // Each scene has the same filter and sort, which must reach the swipe screen so that it goes
    // through the list as the shopper narrowed it.
    const page = { filter: { tag: ['Work'] }, sort: 'PRICE', ...scene.page };
    const opened = await open({ ...scene, props, page });
    expect(opened).toMatchObject({
      action: 'OPEN_SWIPE_NAVIGATOR_PRODUCT',
      params: {
        initialItemQuery: { productHandle: 'polo' },
        initialItem: product(),
        initialItemIndex: 3,
        filterParams: { filter: { tag: ['Work'] }, sort: 'PRICE' },
      },
    });
    const list = opened?.params?.listDataSource;
    // Without a list the screen still opens on the product, so a missing source must be left
    // undefined.
    if (source) expect(list).toMatchObject(source);
    else expect(list).toBeUndefined();
  });

  test('the swipe begins with the answer that the list shows, as old as it is', async () => {
    const pages = [{ data: 'polos' }];
    // Works out the cache key as for a list with that sort, so the test can fill the entry of the
    // visible list and look up that of the swiped one.
    const keyOf = (dataSource: DataSourceRecord | undefined, sort: string) =>
      getDataSourceQueryKey({ dataSource, params: dataSource?.params, filterParams: { sort } }) ?? [];
    const shown = ShopifyDataSourceConfig.ProductsByCollection({ collectionId: 'c' });
    // The entry is dated 1000 so that a copy stamped with the present time would be noticed.
    queryClient.setQueryData(keyOf(shown, 'PRICE'), { pages, pageParams: [{}] }, { updatedAt: 1000 });
    const swiped = async (sort: string) => {
      const page = { blockData: { collection: { id: 'c', handle: 'polos' } }, sort };
      const opened = await open({ page, props: { swipeNavigationEnabled: true } });
      // The key is built from the source that was opened, which also carries a handle and a
      // surface and so isn't simply the source stored above.
      return queryClient.getQueryState(keyOf(opened?.params?.listDataSource as DataSourceRecord, sort));
    };
    // The pages are found under the new source with their old date, so their age is still judged
    // from the first answer. No list was stored for the other sort, so nothing may appear there.
    expect(await swiped('PRICE')).toMatchObject({ data: { pages }, dataUpdatedAt: 1000 });
    expect(await swiped('NEWEST')).toBeUndefined();
    queryClient.clear();
  });

  test("the caller's own list and place win", async () => {
    // An index of 0 is a real place, the first one, and must win over the card's 3 instead of
    // passing for missing.
    const options = { swipeNavigationEnabled: true, listDataSource: own, productInitialIndex: 0 };
    const opened = await open({ props: { blocksViewItemIndex: 3 } }, options);
    expect(opened?.params).toMatchObject({
      initialItemIndex: 0,
      listDataSource: { source: 'looks', params: { id: 7, surface } },
    });
    // The surface is added to a copy; the caller's source must stay as it was.
    expect(own.params).toEqual({ id: 7 });
  });
});
