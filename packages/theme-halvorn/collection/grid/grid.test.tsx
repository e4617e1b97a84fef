import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import type { UnknownRecord } from '@plovista/core/types';
import { startSearch } from '@plovista/shopify/blocks/search/startSearch';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { setSettings } from '../../settings';
import { CollectionWrapper } from './CollectionWrapper';
import { type GridItem, gridBanners, isBannerTile, placeOf, withBanners } from './gridItems';
import { ProductsCollection } from './ProductsCollection';
import { afterDrag } from './scrollRules';

jest.mock('../../analytics/GoogleAnalytics');
const report = jest.mocked(GoogleAnalytics);

const product = (number: number, more: UnknownRecord = {}): ProductEdge => ({
  node: { id: `gid://shopify/Product/${number}`, title: `Shirt ${number}`, ...more },
});
const products = (count: number) => Array.from({ length: count }, (_, index) => product(index + 1));

const openVisit = { action: 'OPEN_INAPP_PAGE', title: 'A tailor at your door' };
const picture = (url: string) => [{ image: { url }, action: { plovistaAction: openVisit } }];
const stylist = { travelling_stylist_banner: picture('stylist') };
const celebrity = { celebrity_collection_banner: picture('celebrity') };
const both = { ...stylist, ...celebrity };

test.each<[string, UnknownRecord, number, number[]]>([
  ['two banners', both, 12, []],
  ['two banners', both, 13, [6, 13]],
  ['one banner', celebrity, 6, []],
  ['one banner', celebrity, 7, [6]],
  ['one banner and one without a picture', { ...stylist, celebrity_collection_banner: [{}] }, 20, [6]],
  ['no banner', {}, 20, []],
])('%s among products: %#', (_, settings, count, places) => {
  setSettings(settings);
  const items = withBanners(products(count), gridBanners());
  expect(items.flatMap((item, index) => (isBannerTile(item) ? index : []))).toEqual(places);
  expect(items.filter((item) => !isBannerTile(item))).toEqual(products(count));
});

test('a card knows its place among the products, and the column that it stands in', () => {
  setSettings(both);
  const items = withBanners(products(15), gridBanners());
  expect([5, 7, 12, 14, 16].map((index) => placeOf(items, index))).toEqual([
    { productIndex: 5, columnIndex: 5 },
    { productIndex: 6, columnIndex: 8 },
    { productIndex: 11, columnIndex: 13 },
    { productIndex: 12, columnIndex: 14 },
    { productIndex: 14, columnIndex: 16 },
  ]);
});

test.each([
  [{ offset: 900 }, { direction: 'down', isTopOffered: false }],
  [
    { offset: 900, direction: 'up' },
    { direction: 'down', isTopOffered: true },
  ],
  [
    { offset: 400, direction: 'up' },
    { direction: 'up', isTopOffered: false },
  ],
  [
    { offset: 700, lastOffset: 900, direction: 'up' },
    { direction: 'up', isTopOffered: true },
  ],
  [{ offset: 900, isSearch: true }, { isTopOffered: false }],
  [
    { offset: 0, direction: 'down' },
    { direction: 'up', isTopOffered: false },
  ],
  [{ offset: 0, hasNextPage: false }, undefined],
])('a drag to %j means %j', (drag, change) => {
  const before = { lastOffset: 500, height: 600, hasNextPage: true, isSearch: false, direction: undefined };
  expect(afterDrag({ ...before, ...drag })).toEqual(change);
});

describe('on a page', () => {
  let pages: ProductEdge[][] = [];
  let secondPage: Promise<ProductEdge[]> | undefined;
  let isClosed = false;
  let totalCount: number | undefined;
  const drawn = jest.fn();
  const asked = answerMethods({
    async products({ page = 1 }) {
      if (isClosed) throw new Error('The shop is closed');
      const pageInfo = { hasNextPage: page < pages.length };
      const edges = (page === 2 && (await secondPage)) || (pages[page - 1] ?? []);
      return { data: { data: { products: { edges, pageInfo, totalCount } } } };
    },
    gqlQuery: () => ({ data: { data: { node: { sources: [{ url: 'film.mp4' }] } } } }),
  });
  registerViews({
    'plovista/error-block': ErrorBlock,
    'plovista/product-grid-item'({ blockData }: BlockViewProps) {
      drawn();
      return <Text>{(blockData as ProductEdge).node.title}</Text>;
    },
    'test/tile': () => <Text>A tile</Text>,
    'plovista/shopify-collection-filter': () => <Text>The bar</Text>,
    'halvorn/collection-banner': () => <Text>The sale</Text>,
    'plovista/recent-search-wrapper': () => <Text>Your past searches</Text>,
    'shopify/products-collection': ProductsCollection,
    'plovista/in-app-page': ({ attributes }: BlockViewProps<{ pageId?: string }>) => (
      <Text>{attributes.pageId}</Text>
    ),
  });

  beforeEach(() => {
    [pages, isClosed, totalCount, asked.length] = [[products(8)], false, undefined, 0];
    secondPage = undefined;
    report.mockClear();
    setSettings(both);
  });

  const collection = { id: 'gid://shopify/Collection/5', handle: 'shirts', title: 'Shirts' };
  const open = (more: UnknownRecord = {}, pageState: UnknownRecord = {}) =>
    renderBlock(CollectionWrapper, { blockData: { collection: { ...collection, ...more } }, pageState });
  const search = (searchQuery: string) =>
    renderBlock(ProductsCollection, { attributes: { isSearch: true }, pageState: { searchQuery } });
  const list = () => screen.UNSAFE_getByType(FlashList<GridItem>).props;

  test('a search without a word yet offers earlier ones', async () => {
    search('');
    expect(screen.getByText('Your past searches')).toBeVisible();
    await act(async () => {});
    expect(asked).toEqual([]);
  });

  test('a collection is headed by what the shop says of it, and by its film', async () => {
    open({ description: 'Cut by <b>hand</b>', collection_video: { value: 'film' } });
    expect(await screen.findByRole('heading', { name: 'Shirts' })).toBeVisible();
    expect(screen.getByText('Cut by hand')).toBeVisible();
    // The shop does not count the products of a collection.
    expect(screen.queryByText(/items$/)).toBeNull();
    fireEvent.press(await screen.findByLabelText('Play'));
    expect(screen.getByLabelText('Pause')).toBeVisible();
    expect(screen.getByText('The bar')).toBeVisible();
  });

  test('a link to what has a tag shows only that of the collection', async () => {
    const filters = [{ type: 'tag', value: 'linen' }];
    open({}, { currentAction: { params: { filters } } });
    await screen.findByRole('heading', { name: 'Shirts' });
    expect(asked[0]).toMatchObject({ method: 'products', params: { collectionId: collection.id, filters } });
  });

  test('a sale has a banner in place of all that, also when nothing is left of it', async () => {
    const sale = { plovista_collection_template: { value: 'sale' }, collection_video: { value: 'film' } };
    const { unmount } = open(sale);
    expect(await screen.findByText('The sale')).toBeVisible();
    expect(screen.queryByRole('heading')).toBeNull();
    unmount();

    pages = [];
    open({ ...sale, id: 'gid://shopify/Collection/6' });
    expect(await screen.findByText('No products found.')).toBeVisible();
    expect(screen.getByText('The sale')).toBeVisible();
    expect(asked.map(({ method }) => method)).toEqual(['products', 'products']);
  });

  test('a banner leads where the retailer says', async () => {
    setSettings(stylist);
    const { dispatched } = open();
    fireEvent.press(await screen.findByRole('button', { name: openVisit.title }));
    expect(dispatched).toEqual([openVisit]);
  });

  test('four in a row are products alone, and open at their place', async () => {
    setSettings(both);
    const images = { edges: [{ node: { url: 'a.png' } }, { node: { url: 'b.png' } }] };
    pages = [products(14).map(({ node }) => ({ node: { ...node, images } }))];
    const { dispatched, page } = open({}, { showMultipleProducts: true });
    fireEvent.press(await screen.findByRole('button', { name: 'Shirt 9, 1 / 2' }));
    expect(dispatched).toMatchObject([{ params: { initialItemIndex: 8 } }]);
    expect(list()).toMatchObject({ numColumns: 4, data: pages[0] });
    act(() => page().setPageState({ showMultipleProducts: false, showSingleProduct: true }));
    expect(list().data).toHaveLength(16);
  });

  test('the next page continues what the shopper has chosen', async () => {
    pages = [products(20), [product(21)]];
    const [filter, sort] = [{ size: {} }, 'reverse: true, sortKey: PRICE'];
    open({}, { filter, sort });
    await screen.findByText('Shirt 1');
    await act(async () => list().onEndReached?.());
    expect(asked).toMatchObject([
      { params: { collectionId: collection.id }, filterParams: { filter, sort } },
      { page: 2, filterParams: { filter, sort } },
    ]);
    expect(list().data).toHaveLength(23);
  });

  test('nothing is called empty that the shop has not answered', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    isClosed = true;
    open();
    await screen.findByText('Something went wrong');
    expect(screen.queryByText('No products found.')).toBeNull();
    isClosed = false;
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'RETRY' })));
    expect(await screen.findByText('Shirt 1')).toBeVisible();
  });

  test('products are asked for along with their collection where its id is known, and wait for its header', async () => {
    const currentAction = { params: { collectionId: collection.id } };
    const { page } = renderBlock(CollectionWrapper, {
      pageState: { blockDataSourceLoading: true, currentAction },
    });
    await waitFor(() => expect(asked).toMatchObject([{ params: { collectionId: collection.id } }]));
    await act(async () => {});
    expect(screen.getByRole('progressbar')).toBeVisible();
    act(() => page().setBlockData({ collection }));
    expect(await screen.findByText('Shirt 1')).toBeVisible();
    expect(asked).toHaveLength(1);
  });

  test('a collection that is still to come has a skeleton, and one that can’t be had a notice', () => {
    const { page } = renderBlock(CollectionWrapper, { pageState: { blockDataSourceLoading: true } });
    expect(screen.getByRole('progressbar')).toBeVisible();
    act(() => page().setBlockDataError(new Error('The shop is closed')));
    expect(screen.getByText('CollectionNotFound')).toBeVisible();
    expect(asked).toEqual([]);
  });

  test('a list is not empty while only its first page is', async () => {
    let answer = () => {};
    secondPage = new Promise((resolve) => {
      answer = () => resolve([product(1)]);
    });
    pages = [[], []];
    open();
    await waitFor(() => expect(asked).toHaveLength(2));
    expect(screen.queryByText('No products found.')).toBeNull();
    expect(screen.getByRole('progressbar')).toBeVisible();
    await act(async () => answer());
    expect(await screen.findByText('Shirt 1')).toBeVisible();
  });

  test('a drag draws no card again, and belongs to its own list', async () => {
    pages = [products(20)];
    const { page } = open();
    await screen.findByText('Shirt 1');
    const drag = (from: number, to: number) => {
      const moved = (y: number) =>
        ({ nativeEvent: { contentOffset: { y }, layoutMeasurement: { height: 600 } } }) as never;
      act(() => list().onScrollBeginDrag?.(moved(from)));
      act(() => list().onScrollEndDrag?.(moved(to)));
    };
    drawn.mockClear();
    drag(10, 3000);
    expect(drawn).not.toHaveBeenCalled();
    act(() => page().setPageStateVar('sort', 'PRICE'));
    await screen.findByText('Shirt 1');
    drag(10, 900);
    expect(screen.queryByText('Back to Top', { includeHiddenElements: false })).toBeNull();
  });

  test('what a plug-in puts among the products stands there in four columns, too', async () => {
    const tile = { ___plovistacustomblock: { enabled: true, block: { name: 'test/tile' } } };
    pages = [[product(1), tile as unknown as ProductEdge]];
    open({}, { showMultipleProducts: true });
    expect(await screen.findByText('A tile')).toBeVisible();
  });

  test('a search asks for nothing without a word, and has no header', async () => {
    totalCount = 8;
    const { page } = search('');
    expect(asked).toEqual([]);
    act(() => page().setPageStateVar('searchQuery', 'linen'));
    expect(await screen.findByText('Shirt 1')).toBeVisible();
    expect(asked).toMatchObject([{ params: { searchQuery: 'linen' } }]);
    expect(screen.queryByText('8 items')).toBeNull();
  });

  test('a search shows that it is under way, and one that failed is repeated by starting it again', async () => {
    jest.spyOn(console, 'error').mockImplementation(() => {});
    isClosed = true;
    const { page } = search('tweed');
    expect(page().suggestLoading).toBe(true);
    await screen.findByText('Something went wrong');
    expect(page().suggestLoading).toBe(false);
    isClosed = false;
    act(() => startSearch('tweed'));
    expect(await screen.findByText('Shirt 1')).toBeVisible();
  });

  test('what comes into view is reported, until the shopper scrolls up', async () => {
    const variants = (title: string) => ({ edges: [{ node: { title } }] });
    const price = (amount: string) => ({ minVariantPrice: { amount } });
    pages = [
      [
        product(1, {
          productType: 'Shirt',
          variants: variants('Navy / 40'),
          priceRange: price('1990.0'),
          compareAtPriceRange: price('2490.0'),
        }),
        product(2, {
          variants: variants('Default Title'),
          priceRange: price('0.0'),
          compareAtPriceRange: price('0.0'),
        }),
      ],
    ];
    const { page } = open({}, { sort: 'cheap', categories: [{ label: 'All' }] });
    await screen.findByText('Shirt 1');
    const see = () =>
      act(() => {
        const viewableItems = (list().data ?? []).map((item: GridItem, index: number) => ({
          item,
          index,
          key: String(index),
          isViewable: true,
          timestamp: 0,
        }));
        list().onViewableItemsChanged?.({ viewableItems, changed: [] });
      });
    report.mockClear();
    see();
    see();
    // Klaviyo hears by it which collections are opened.
    const contexts = report.mock.calls.map(([, , context]) => context);
    expect(contexts).toEqual([{ data: { collection: expect.objectContaining({ title: 'Shirts' }) } }, {}]);
    const named = { item_list_name: 'Shirts', item_list_id: '5' };
    const common = { ...named, item_category2: 'Shirts', item_category3: 'All', item_category4: 'cheap' };
    expect(report.mock.lastCall?.[1]).toEqual({
      ...named,
      currency: 'INR',
      items: [
        expect.objectContaining({
          ...common,
          item_id: '1',
          item_category5: 'Navy',
          item_variant: '40',
          price: 1990,
          discount: 500,
          index: 0,
        }),
        expect.objectContaining({
          ...common,
          item_category5: 'NA',
          item_variant: 'NA',
          price: 'NA',
          discount: 'NA',
          index: 1,
        }),
      ],
    });
    act(() => page().setPageStateVar('scrollDirection', 'up'));
    see();
    expect(report).toHaveBeenCalledTimes(2);
  });

  test('the list stands still while the pictures of a card are swiped', async () => {
    const { page } = open();
    await screen.findByText('Shirt 1');
    act(() => page().setPageStateVar('parentScrollEnabled', false));
    expect(list().scrollEnabled).toBe(false);
    act(() => page().setPageStateVar('parentScrollEnabled', true));
    await waitFor(() => expect(list().scrollEnabled).toBe(true));
  });
});
