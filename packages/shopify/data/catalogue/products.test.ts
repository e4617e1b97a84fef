/*
 * Runs the client's product lists against a test shop and checks both the products that come back
 * and the requests that were sent. `takeSent` is central to this: it hands over the requests since
 * it was last called, so a test calls it beforehand to drop those of its preparation. The first
 * part covers paging, ids and handles, the tables cover which filters, order and page size win,
 * and the last part covers search services and reports. Hooks, plug-in settings and the list of
 * reports are shared by all tests and are reset after each.
 */
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import pick from 'lodash/pick';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import type { MethodContext } from '../client/methods';
import type { StorefrontResponse } from '../client/response';
import { registerActionFilters } from '../listFilters/actionFilters';
import type { ProductListData, ProductListParams } from './productList';

const shop = openShop();
const { client, takeSent } = shop;

type Response = StorefrontResponse<ProductListData>;

const listOf = ({ data }: Response) => {
  // Throws the shop's own message, so a refused request fails with its reason and not with a
  // missing property.
  if (!data.data) throw new Error(data.errors?.[0]?.message);
  return data.data.products;
};
const handlesOf = (response: Response) => listOf(response).edges.map(({ node }) => node.handle);

/** Asks for pages as a list does. */
async function readPages(params: ProductListParams, count: number) {
  const pages: (string | undefined)[][] = [];
  // Each response is handed to the next call, which goes on from there. The first page has none.
  let prevRawResponse: Response | undefined;
  for (let page = 1; page <= count; page++) {
    prevRawResponse = await client().products(params, { page, prevRawResponse });
    pages.push(handlesOf(prevRawResponse));
  }
  return pages;
}

const searchService = 'shopify-custom-products-response';
/**
 * Filled by the listener that is registered once below, so it has to stay the same array and is
 * emptied through its length.
 */
const reports: [name: string, context?: Record<string, unknown>][] = [];

beforeAll(() => {
  registerActionFilters();
  onEvent('analytics-event-v2', (name, _params, context) => void reports.push([name, context]));
});

afterEach(() => {
  for (const hook of [searchService, 'shopify-response-data']) defaultHooks.removeFilter(hook, 'test');
  appPluginStoreApi().getState().setPlugins({});
  reports.length = 0;
});

const lists: [string, ProductListParams][] = [
  ['a collection', { collectionHandle: 'linen' }],
  ['a search', { search: 'linen shirt' }],
  ['the whole shop', {}],
];

describe.each(lists)('the list of %s', (_, params) => {
  const readAll = async () => {
    const all = handlesOf(await client().products({ ...params, productsLimit: 250 }));
    // Drops the request made for the full list, so that later counts hold only the requests of the
    // test itself.
    takeSent();
    return all;
  };

  it('repeats nothing, and asks nothing behind its end', async () => {
    const all = await readAll();
    // With six products or more, both halves below have at least three, and the next test can
    // expect a full second page of three.
    expect(all.length).toBeGreaterThan(5);
    // Rounded up so that two pages hold everything: seven products make pages of four and three.
    const productsLimit = Math.ceil(all.length / 2);
    const pages = await readPages({ ...params, productsLimit }, 4);
    expect(pages).toEqual([all.slice(0, productsLimit), all.slice(productsLimit), [], []]);
    // Four pages were read but only two requests sent, so pages 3 and 4 were answered from the end
    // that page 2 had reached.
    expect(takeSent()).toHaveLength(2);
  });

  it('goes on behind a page whose products are all hidden', async () => {
    const all = await readAll();
    let answers = 0;
    // Added after `readAll`, so the first answer counted is that of page 1. Its edges are emptied
    // in place while its `pageInfo` stays, which leaves no edge cursor to go on from. The second
    // page must still begin at the fourth product.
    addFilter('shopify-response-data', 'test', async (answer) => {
      const response = await answer;
      if (++answers === 1) listOf(response as Response).edges.length = 0;
      return response;
    });
    expect(await readPages({ ...params, productsLimit: 3 }, 2)).toEqual([[], all.slice(3, 6)]);
  });
});

it('reads more products by id than the shop gives at once', async () => {
  const [first, second] = shop.records.products;
  // With a known id at either end this makes 252. The first 250 hold one known product and the
  // last two hold the other, so the result is right only if both answers are joined in order.
  const unknown = Array.from({ length: 250 }, (_, index) => `gid://shopify/Product/${index + 1}`);
  const found = await client().products({ ids: [first?.id ?? '', ...unknown, second?.id ?? ''] });
  expect(handlesOf(found)).toEqual([first?.handle, second?.handle]);
});

it('has one page of products by id or handle, in the order that was asked', async () => {
  // Both requests below name the second record before the first, so a list in the shop's own order
  // would fail.
  const [first, second] = shop.records.products;
  // The shop refuses to answer when one of them is no id.
  const ids = { 0: second?.id ?? '', 1: 'gid://shopify/Product/1', 2: 'shirt', 3: first?.id ?? '' };
  const handles = [second?.handle ?? '', 'no such thing', first?.handle ?? ''];
  // A limit of 1 does not cut a list of ids: both products are expected on the one page.
  const byIds = await client().products({ ids, productsLimit: 1 }, { page: 1 });
  const byHandles = await client().productsByHandles({ handles });
  const expected = [second?.handle, first?.handle];
  expect(handlesOf(byIds)).toEqual(expected);
  expect(listOf(byIds).pageInfo).toEqual({ hasNextPage: false, hasPreviousPage: false });
  expect(handlesOf(byHandles)).toEqual(expected);

  takeSent();
  for (const page of [2, 3]) {
    expect(handlesOf(await client().products({ ids }, { page, prevRawResponse: byIds }))).toEqual([]);
    expect(handlesOf(await client().productsByHandles({ handles }, { page }))).toEqual([]);
  }
  expect(handlesOf(await client().productsByHandles({ handles: [] }))).toEqual([]);
  // Neither the pages behind the first nor an empty list of handles may cost a request.
  expect(takeSent()).toEqual([]);
});

it('gives a collection beside its products, and no products for one that does not exist', async () => {
  const { data } = await client().products({ collectionHandle: 'linen' });
  expect(data.data?.collection).toMatchObject({ handle: 'linen', title: expect.any(String) });
  // `toBe` asks for the same object and not just an equal one, because a filter that shortens one
  // list has to shorten the other.
  expect(data.data?.products).toBe(data.data?.collection?.products);
  // Put into the query's text, these characters would close the string and the fields around it.
  // The two requests must therefore have the same text, with the handle among the variables.
  const handle = '"}) { id } } #';
  const unknown = await client().products({ collectionHandle: handle });
  expect(unknown.data).toEqual({ data: { collection: null, products: { edges: [] } } });
  const [known, odd] = takeSent();
  expect(odd?.query).toBe(known?.query);
  expect(odd?.variables).toMatchObject({ handle });
});

/**
 * A filter selection as a page keeps it, with the API's filter as JSON text in `input`.
 * `selection('Work')` is sent as `{ tag: 'Work' }`.
 */
const selection = (tag: string) => ({ tags: { [tag]: { id: tag, input: JSON.stringify({ tag }) } } });
const dearestFirst = { sortKey: 'PRICE', reverse: true };
const linen = { collectionHandle: 'linen' };

// Each row has a title, the list's parameters, the context of the call and the variables that the
// first request must carry.
it.each<[string, ProductListParams, MethodContext, object]>([
  [
    'the shopper’s filters before the page’s',
    { ...linen, filters: selection('Work') },
    { filterParams: { filter: selection('Summer') } },
    { filters: [{ tag: 'Summer' }] },
  ],
  [
    'the page’s filters before those of its action',
    { ...linen, filters: selection('Work'), appliedFilters: [{ type: 'tag', value: 'Summer' }] },
    { filterParams: { filter: {} } },
    { filters: [{ tag: 'Work' }] },
  ],
  [
    'the action’s filters, as templates hand them on',
    { ...linen, appliedFilters: { 0: { type: 'price', min: 500 } } },
    {},
    { filters: [{ price: { min: 500 } }] },
  ],
  [
    'the shopper’s order before the page’s',
    { ...linen, sort: { value: 'reverse: false, sortKey: TITLE' } },
    { filterParams: { sort: 'reverse: true, sortKey: PRICE' } },
    dearestFirst,
  ],
  [
    'the shop’s own order when the shopper wants that',
    { ...linen, sort: { value: 'sortKey: TITLE' } },
    { filterParams: { sort: ' ' } },
    { sortKey: undefined, reverse: undefined },
  ],
  [
    'a search through the whole shop, in an order that searches know',
    { ...linen, filters: selection('Work') },
    { filterParams: { searchQuery: 'shirt', sort: 'reverse: true, sortKey: CREATED' } },
    {
      query: 'shirt',
      handle: undefined,
      productFilters: [{ tag: 'Work' }],
      sortKey: undefined,
      reverse: undefined,
    },
  ],
  [
    'a search by price',
    { search: 'shirt', sort: { value: 'reverse: true, sortKey: PRICE' } },
    {},
    dearestFirst,
  ],
  [
    'the page’s data in place of the parameters',
    { search: 'shirt', pageData: linen },
    {},
    { handle: 'linen' },
  ],
  [
    'the collection that a block stands for',
    { collectionId: 'gid://shopify/Collection/1' },
    { blockItem: { sub_collection: { id: 'gid://shopify/Collection/2' } } },
    { id: 'gid://shopify/Collection/2' },
  ],
  [
    'a first page that begins elsewhere',
    { productsLimit: 2, endCursor: 'eyJhdCI6M30' },
    {},
    { first: 2, after: 'eyJhdCI6M30' },
  ],
])('asks for %s', async (_, params, context, expected) => {
  const response = await client().products(params, context);
  // Checked first, since a request can carry the right variables and still be refused by the shop.
  expect(response.data.errors).toBeUndefined();
  // Only the variables that a row names are compared. `toEqual` takes undefined and absent as
  // equal, so a row's `undefined` says that the variable must have no value.
  expect(pick(takeSent()[0]?.variables, Object.keys(expected))).toEqual(expected);
});

// The switch counts when `Number` makes 1 of it, as it does of '1' and true. An empty number
// parses to NaN and falls back to 20, and with the switch at 0 the 12 is ignored.
it.each([
  [{}, 20],
  [{ configure_number_of_products_in_plp: '1', number_of_products_in_plp: '12' }, 12],
  [{ configure_number_of_products_in_plp: true, number_of_products_in_plp: '' }, 20],
  [{ configure_number_of_products_in_plp: 0, number_of_products_in_plp: '12' }, 20],
])('with the settings %j a page has %i products', async (settings, size) => {
  configureShop(settings);
  await client().products(linen);
  expect(takeSent()[0]?.variables).toMatchObject({ first: size });
});

describe('search services', () => {
  // The least that a service may answer with: edges alone, without `pageInfo` or a total.
  const found = { data: { data: { products: { edges: [{ node: { id: '1', handle: 'found' } }] } } } };

  it('are asked for every page of a collection or search before the shop is', async () => {
    // Answers one search only and gives null for others, which sends the call on to the shop. It
    // reads `search` from its parameters, so the first call also shows that `pageData` has taken
    // their place by then.
    const ask = jest.fn(async (_answer: unknown, { search }: ProductListParams) =>
      search === 'theirs' ? found : null,
    );
    addFilter(searchService, 'test', ask);
    expect(await readPages({ pageData: { search: 'theirs' } }, 3)).toEqual([['found'], ['found'], ['found']]);
    expect(takeSent()).toEqual([]);
    await client().products({ isSearch: true });
    await client().products({});
    // Three pages and the search without text make four. The list of the whole shop does not ask
    // the service, so the two requests are those of the last two calls.
    expect(ask).toHaveBeenCalledTimes(4);
    expect(takeSent()).toHaveLength(2);
  });

  it('have their first page reported, as the shop’s own search has, unless the list is headless', async () => {
    const show = jest.fn();
    addFilter('shopify-custom-product-response-analytics', 'test', show);
    const search = 'linen shirt';
    await readPages({ search }, 2);
    await readPages({ search, headless: true }, 1);
    await client().searchProduct(search);
    // From here on the service answers instead of the shop, and its results are reported only
    // where `searchResult` is set.
    addFilter(searchService, 'test', async () => found);
    await readPages({ search, searchResult: true }, 2);
    await readPages({ search }, 1);
    // `headless` stands beside `pageData` and must still hold, although the page's data replaces
    // the other parameters.
    await readPages({ headless: true, pageData: { search, searchResult: true } }, 1);
    // The lists do not wait for their reports, so the test gives these time to arrive, including
    // any that should not come.
    await new Promise((resolve) => setTimeout(resolve, 50));

    // The whole array is compared, so a third report fails the test. The first is the shop's,
    // known by its total, and the second carries the service's products.
    expect(reports).toEqual([
      ['product_search_result', expect.objectContaining({ query: search, totalCount: expect.any(Number) })],
      ['product_search_result', expect.objectContaining({ products: found.data.data.products.edges })],
    ]);
    expect(show).toHaveBeenCalledTimes(2);
  });
});
