/*
 * Tests the product strips and the product list of a page against answers that are made up here.
 * `stock` holds the pages of products, `isClosed` makes the request for products fail, `asked`
 * gathers the requests and `cards` the attributes that each drawn card was given. These are set
 * back before each test, which then starts from two pages of one product each. A test renders a
 * view, waits for a title or a message, and compares what was asked for or what the cards were
 * told.
 */
import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import { registerTemplateFunctions } from '../../data/format/templateFunctions';
import { answerMethods } from '../../testing/answerMethods';
import { configureShop } from '../../testing/configureShop';
import {
  ShopifyCustomProductScroller,
  ShopifyProductScroller,
  ShopifyRelatedProductScroller,
} from './productScrollers';
import { ShopifyProductList } from './ShopifyProductList';

const price = (amount: string) => ({ amount, currencyCode: 'INR' });
/**
 * One amount serves as both ends of the range, so a test product has a single price.
 */
const range = (amount: string) => ({ minVariantPrice: price(amount), maxVariantPrice: price(amount) });
/**
 * `more` comes last and replaces whole fields. Without it the price is 900.00 against an earlier
 * price of 0.0.
 */
const product = (id: string, more: object = {}): ProductEdge => ({
  node: { id, title: `Shirt ${id}`, priceRange: range('900.00'), compareAtPriceRange: range('0.0'), ...more },
});

/**
 * One inner list for each page, so page 1 is `stock[0]`.
 */
let stock: ProductEdge[][] = [];
let isClosed = false;
const asked = answerMethods({
  products({ page = 1 }) {
    if (isClosed) throw new Error('The shop is closed');
    // Pages count from 1. With two pages in stock, page 1 gives 1 < 2 and more follow; page 2
    // gives 2 < 2, which is false and ends the list.
    const pageInfo = { hasNextPage: page < stock.length };
    return { data: { data: { products: { edges: stock[page - 1] ?? [], pageInfo } } } };
  },
  // Recommendations come as a bare list, without `edges` or `pageInfo`, and take no notice of
  // `isClosed`.
  productRecommendations: () => ({ data: { data: { productRecommendations: stock[0] } } }),
});

registerTemplateFunctions();
let cards: BlockViewProps<Record<string, unknown>>['attributes'][] = [];
registerViews({
  'plovista/error-block': ErrorBlock,
  'plovista/product-grid-item': ({ attributes, blockData }: BlockViewProps) => {
    // A card adds an entry each time it is drawn, so one product may stand here more than once.
    // Tests therefore look at the first or the last entry, not at the count.
    cards.push(attributes);
    return <Text>{(blockData as ProductEdge).node.title}</Text>;
  },
});

// Lists draw their further items a moment later.
afterEach(() => jest.useRealTimers());
beforeEach(() => {
  jest.useFakeTimers();
  configureShop();
  stock = [[product('1')], [product('2')]];
  isClosed = false;
  // Emptied in place, because `asked` is the very list that `answerMethods` returned and goes on
  // filling. The other variables can be assigned anew, since the functions above read them when
  // they are called.
  asked.length = 0;
  cards = [];
});

describe('a strip', () => {
  // A bag without a product of its own. The id in its first line is the last one that the related
  // strip falls back to.
  const bag = { lines: { nodes: [{ merchandise: { product: { id: 'first' } } }] } };

  // Each row holds the view, its attributes, the block data and the parameters expected in the
  // request. In the second row both places name a collection: "s" from `source` wins over "c" from
  // `config`, and the text "4" becomes the limit 4, where the first row falls back to 10. The last
  // three rows go through the related strip's sources: the product shown, a product named in the
  // attributes, and the bag.
  test.each([
    [ShopifyProductScroller, { config: { collectionId: 'c' } }, {}, { collectionId: 'c', productsLimit: 10 }],
    [
      ShopifyProductScroller,
      { source: { params: { id: 's' } }, config: { collectionId: 'c' }, numberOfProducts: '4' },
      {},
      { collectionId: 's', productsLimit: 4 },
    ],
    [ShopifyCustomProductScroller, { ids: ['7', '8'] }, {}, { ids: ['7', '8'] }],
    [ShopifyRelatedProductScroller, {}, product('shown'), { productId: 'shown' }],
    [ShopifyRelatedProductScroller, { productId: 'named' }, product('shown'), { productId: 'named' }],
    [ShopifyRelatedProductScroller, {}, bag, { productId: 'first' }],
  ])('%p with %j asks for its products', async (Scroller, attributes, blockData, params) => {
    renderBlock(Scroller, { attributes: { title: 'New', ...attributes }, blockData });
    expect(await screen.findByText('Shirt 1')).toBeVisible();
    expect(screen.getByText('New')).toBeVisible();
    expect(asked).toMatchObject([{ params }]);
    expect(cards[0]).toMatchObject({ wishList: true, gridViewListing: false });
  });

  test('goes on to the last page where it may, and leads to the whole collection', async () => {
    const plovistaAction = { action: 'OPEN_COLLECTION' };
    const attributes = {
      config: { collectionId: 'c' },
      plovistaAction,
      ctaText: 'All',
      showViewMoreButton: true,
    };
    // Calls the list's own handler, as nothing really scrolls in a test. The async `act` lets the
    // answer arrive before the test goes on.
    const reachEnd = () => act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    const { unmount } = renderBlock(ShopifyProductScroller, { attributes });
    await screen.findByText('Shirt 1');
    await reachEnd();
    // Without `loadAllProducts` the end of the strip asks for nothing, although the first page
    // said that another follows.
    expect(asked).toHaveLength(1);
    unmount();

    // A different collection from the first rendering, so that this strip has to ask for its own
    // first page.
    const { dispatched } = renderBlock(ShopifyProductScroller, {
      attributes: { ...attributes, config: { collectionId: 'd' }, loadAllProducts: true },
    });
    await screen.findByText('Shirt 1');
    await reachEnd();
    expect(await screen.findByText('Shirt 2')).toBeVisible();
    await reachEnd();
    // Page 1 for each of the two strips, then page 2 for the second. Reaching the end once more
    // adds nothing, since page 2 was the last.
    expect(asked.map(({ page }) => page ?? 1)).toEqual([1, 1, 2]);
    fireEvent.press(screen.getByText('All'));
    expect(dispatched).toEqual([plovistaAction]);
  });

  test('keeps its products when the next ones do not come, and asks for them again', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    renderBlock(ShopifyProductScroller, {
      attributes: { config: { collectionId: 'e' }, loadAllProducts: true },
    });
    await screen.findByText('Shirt 1');
    // Closed only after the first page has come, so that it is the request for the second one that
    // fails.
    isClosed = true;
    await act(async () => screen.UNSAFE_getByType(FlatList).props.onEndReached());
    expect(await screen.findByText('Something went wrong')).toBeVisible();
    expect(screen.getByText('Shirt 1')).toBeVisible();
    isClosed = false;
    fireEvent.press(screen.getByText('RETRY'));
    expect(await screen.findByText('Shirt 2')).toBeVisible();
    expect(screen.queryByText('Something went wrong')).toBeNull();
  });

  test('tells a shop that is closed from one that has nothing', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    isClosed = true;
    renderBlock(ShopifyProductScroller, { attributes: { config: { collectionId: 'c' } } });
    expect(await screen.findByText('Something went wrong')).toBeVisible();
    isClosed = false;
    // One page without products is a proper answer, unlike the error before it, and so leads to
    // another message.
    stock = [[]];
    fireEvent.press(screen.getByText('RETRY'));
    expect(await screen.findByText('No Items')).toBeVisible();
  });
});

describe('the list of a page', () => {
  const collection = { title: 'Shirts' };

  test('waits until the page knows its collection', async () => {
    const { page } = renderBlock(ShopifyProductList, {
      currentAction: { action: '', params: { tag: 'new' } },
    });
    // Lets pending work run, so that a request sent too early would show up in the next line.
    await act(async () => {});
    expect(asked).toEqual([]);
    await act(async () => page().setBlockData({ collection }));
    await waitFor(() => expect(asked).toHaveLength(1));
    expect(asked[0]).toMatchObject({ params: { tag: 'new', surface: 'collection-page' }, page: 1 });
    // A new sort order in the page state has to lead to a new request that carries it.
    await act(async () => page().setPageStateVar('sort', 'PRICE'));
    expect(asked.at(-1)).toMatchObject({ filterParams: { sort: 'PRICE' } });
  });

  // The saving is measured against the earlier price: (1000 - 750) / 1000 and (1200 - 900) / 1200
  // both come to 25 %. With equal prices there is no sale, and both texts are empty.
  test.each([
    [
      '750.00',
      '1000.00',
      { onSale: true, salePercentage: '25 %', regularPrice: expect.stringContaining('1000') },
    ],
    // As texts, the second would be the lower one.
    ['900.00', '1200.00', { onSale: true, salePercentage: '25 %' }],
    ['900.00', '900.00', { onSale: false, salePercentage: '', regularPrice: '' }],
  ])('tells its cards what %s against %s comes to', async (now, before, told) => {
    stock = [[product('1', { priceRange: range(now), compareAtPriceRange: range(before) })]];
    renderBlock(ShopifyProductList, { blockData: { collection } });
    await screen.findByText('Shirt 1');
    expect(cards.at(-1)).toMatchObject({ ...told, id: '1', referrer: { title: 'Shirts' } });
  });

  test('takes no search for a template', async () => {
    // Evaluated, this would turn into 2. The template in the data source below is filled in once,
    // and its result must reach the request and the referrer's title as it was typed.
    const searchQuery = '{{1 + 1}}';
    const customDataSource = {
      source: 'shopify',
      repeatable: 'Yes',
      attributes: {
        methodName: 'products',
        params: { searchQuery: '{{blockItem.searchQuery}}' },
        mapping: { items: 'data.data.products.edges' },
      },
    };
    renderBlock(ShopifyProductList, { attributes: { customDataSource }, blockData: { searchQuery } });
    await screen.findByText('Shirt 1');
    expect(asked[0]?.params).toEqual({ searchQuery });
    expect(cards.at(-1)).toMatchObject({ referrer: { name: 'search-page', title: searchQuery } });
  });
});

test('a page whose collection could not be read says so, and waits for nothing', async () => {
  // The error stands in the page state from the start, so the list has to show it without sending
  // a request of its own.
  renderBlock(ShopifyProductList, { pageState: { blockData: {}, blockDataError: new Error('offline') } });
  expect(await screen.findByText('Something went wrong')).toBeVisible();
  expect(asked).toEqual([]);
});
