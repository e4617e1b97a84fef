/*
 * Runs the catalogue's reads against a demo shop, and checks where plug-ins can step in. Expected
 * values come from the shop's own records where possible, not from fixed text. Many tests end with
 * an empty `takeSent()`, which shows that an answer was made without a request; to mean anything,
 * it has to be called once just before, to drop what earlier steps have sent. Filters go on the
 * shared `defaultHooks` under the name `test`, by which the cleanup finds them.
 */
import { valueAt } from '@plovista/core/dataSources/values';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { forgetReads } from '@plovista/core/services/sharedReads';
import { openShop } from '../../testing/openShop';
import type { MethodContext } from '../client/methods';
import { answerWith } from '../client/response';

const shop = openShop();
const { client, takeSent } = shop;

const collectionOf = (handle: string) => {
  const found = shop.records.collections.find((collection) => collection.handle === handle);
  if (!found) throw new Error(`The demo shop has no collection ${handle}`);
  return found;
};

const hooks = [
  'shopify-custom-sort-options',
  'shopify-custom-filters-response',
  'shopify-custom-collection-response',
  'shopify-custom-products-response',
  'shopify-custom-products-recommendation-response',
  'shopify-predictive-search-response',
  'shopify-custom-predictive-search-response',
  'collection-fragments',
];

// The hooks outlive a single test, so a filter left on one of these would go on answering in the
// tests after it.
afterEach(() => {
  for (const hook of hooks) defaultHooks.removeFilter(hook, 'test');
});

it('reads a product by its handle, or only its description', async () => {
  const [{ id, handle, title } = { id: '', handle: '', title: '' }] = shop.records.products;
  expect((await client().productByHandle({ handle })).data).toMatchObject({ data: { product: { title } } });
  // The handle does not belong to the id, as the id is meant to decide. The strict comparison also
  // shows that nothing but the two descriptions is read.
  const { data } = await client().getProductDescription({ productId: id, productHandle: 'other' });
  expect(data).toEqual({
    data: { product: { description: expect.any(String), descriptionHtml: expect.any(String) } },
  });
});

it('offers the orders that a list knows, as plug-ins arrange them', async () => {
  const labels = async (search?: string) =>
    (await client().productSort({ search, context: { type: 'search' } })).map(({ label }) => label);
  expect(await labels()).toEqual([
    'Default',
    'Featured',
    'Price low to high',
    'Price high to low',
    'Best Selling',
    'Date, Old To New',
    'Date, New To Old',
  ]);
  // With a search term, the orders by sales and by date fall away, and so does the default. The
  // context says `search` in both calls, so it is the term that makes the difference.
  expect(await labels('shirt')).toEqual(['Featured', 'Price low to high', 'Price high to low']);
  // The label is taken from the context, so finding `search` in front proves that the hook is
  // given the context as well as the options.
  addFilter('shopify-custom-sort-options', 'test', (options, context) => [
    { label: String(valueAt(context, 'type')), value: '' },
    ...options,
  ]);
  expect((await labels('shirt'))[0]).toBe('search');
});

describe('filters', () => {
  type Answer = Awaited<ReturnType<ReturnType<typeof client>['productFilters']>>;
  // A search answers its filters under `collection` too, so one path serves all the cases below.
  const groupsOf = ({ data }: Answer) => data.data?.collection?.products.filters ?? [];
  // Looks through the values of all groups, and gives undefined when none has the label. The
  // comparisons below then fail instead of passing by accident.
  const countOf = (answer: Answer, label: string) =>
    groupsOf(answer)
      .flatMap(({ values }) => values)
      .find((value) => value.label === label)?.count;

  // The first case names two different collections at once, by id and by handle, and must still
  // answer.
  it.each([
    ['a collection’s own id', { id: collectionOf('linen').id, handle: 'trousers' }],
    ['a collection’s handle', { handle: 'linen' }],
    ['a page’s collection', { collectionHandle: 'linen', id: '' }],
    ['a search', { params: { search: 'linen' } }],
  ])('stand in the same place for %s', async (_, params) => {
    const answer = await client().productFilters(params);
    expect(groupsOf(answer).map(({ label }) => label)).toContain('Size');
    expect(countOf(answer, 'In stock')).toBeGreaterThan(3);
  });

  it('count what remains within the shopper’s choice', async () => {
    const all = await client().productFilters({ collectionHandle: 'linen' });
    const colour = groupsOf(all).find(({ label }) => label === 'Color')?.values[0];
    // A choice is kept by group and then by a key of its own. What counts is `input`, which is
    // handed back just as the shop gave it with the filter's value.
    const selectedFilters = { color: { chosen: { input: String(colour?.input) } } };
    // Both are needed for the check on the request below: the log starts empty, and reads kept
    // from earlier tests cannot stand in for a new request.
    takeSent();
    forgetReads();
    for (const list of [{ collectionHandle: 'linen' }, { searchQuery: 'linen' }]) {
      const untouched = await client().productFiltersNext({ ...list, selectedFilters: {} });
      const narrowed = await client().productFiltersNext({ ...list, selectedFilters });
      expect(countOf(narrowed, 'In stock')).toBeLessThan(countOf(untouched, 'In stock') ?? 0);
      // The first request of each round belongs to the untouched list, which must send no filter
      // argument. Without its first letter, the text matches both `filters:` and
      // `productFilters:`.
      expect(takeSent()[0]?.query).not.toContain('ilters:');
    }
  });

  it('are those of what a page has narrowed its list to, until the shopper chooses', async () => {
    const groups = groupsOf(await client().productFilters({ collectionHandle: 'linen' }));
    const colour = groups.find(({ label }) => label === 'Color')?.values[0];
    const size = groups.find(({ label }) => label === 'Size')?.values[0];
    const list = {
      collectionHandle: 'linen',
      filters: { color: { chosen: { input: String(colour?.input) } } },
    };
    // The page's own filters count in both methods as long as `selectedFilters` is empty, so the
    // two numbers agree and lie below that of the whole collection.
    const narrowed = countOf(await client().productFilters(list), 'In stock');
    expect(narrowed).toBe(
      countOf(await client().productFiltersNext({ ...list, selectedFilters: {} }), 'In stock'),
    );
    expect(narrowed).toBeLessThan(
      countOf(await client().productFilters({ handle: 'linen' }), 'In stock') ?? 0,
    );
    // Once the shopper picks a size, the page's colour no longer applies: the answer equals that
    // of a call which never had `filters`.
    const selectedFilters = { size: { chosen: { input: String(size?.input) } } };
    expect(await client().productFiltersNext({ ...list, selectedFilters })).toEqual(
      await client().productFiltersNext({ collectionHandle: 'linen', selectedFilters }),
    );
  });

  it('come from a search service that knows them', async () => {
    const answer = { data: { data: { collection: { products: { filters: [] } } } } };
    const ask = jest.fn(async () => answer);
    addFilter('shopify-custom-filters-response', 'test', ask);
    // `toBe` asks for the very same object, so a service's answer has to pass through uncopied.
    expect(await client().productFilters({ handle: 'linen' }, { page: 1 })).toBe(answer);
    expect(await client().productFiltersNext({ handle: 'linen' })).toBe(answer);
    // The leading null is the answer so far, which a filter may replace. The second method marks
    // its parameters with `from: 'new'`, by which a service can tell the two apart, and a context
    // left out arrives as an empty object.
    expect(ask.mock.calls).toEqual([
      [null, { handle: 'linen' }, { page: 1 }],
      [null, { handle: 'linen', from: 'new' }, {}],
    ]);
    expect(takeSent()).toEqual([]);
  });
});

describe('recommendations', () => {
  const productId = collectionOf('linen').products[0]?.id;
  // The parameters come after `productId`, so a test can put another product in its place.
  const recommend = async (params: object, page?: number) => {
    const { data } = await client().productRecommendations({ productId, ...params }, { page });
    return data.data?.productRecommendations.map(({ node }) => node.handle);
  };

  it('are one page, chosen and cut as the caller wants', async () => {
    const all = (await recommend({})) ?? [];
    // With two products or fewer, the cuts below could not be told from the whole list.
    expect(all.length).toBeGreaterThan(2);
    expect(await recommend({ limit: 2 })).toEqual(all.slice(0, 2));
    // Turning the list round before a cut to one gives the last product. Were the cut made first,
    // the first product would come back instead.
    const filterFn = (products: unknown[]) => [...products].reverse();
    expect(await recommend({ limit: 1, filterFn })).toEqual(all.slice(-1));
    takeSent();
    // Everything is on the first page, so a second is empty without asking the shop. A plug-in is
    // still asked for it, as the next step shows.
    expect(await recommend({}, 2)).toEqual([]);
    addFilter('shopify-custom-products-recommendation-response', 'test', () => ({
      data: { data: { productRecommendations: [{ node: { id: '1', handle: 'theirs' } }] } },
    }));
    expect(await recommend({}, 2)).toEqual(['theirs']);
    expect(takeSent()).toEqual([]);
  });

  it('fail for a product that the shop does not know', async () => {
    // An unknown product rejects, so callers can tell it from a product that has no
    // recommendations.
    await expect(recommend({ productId: 'gid://shopify/Product/1' })).rejects.toThrow('does not know');
  });
});

it('reads collections, alone and as a list', async () => {
  const { id, handle, title } = collectionOf('linen');
  // The second call gives the id of one collection and the handle of another; the check below
  // holds only if the id wins.
  const answers = [
    await client().collection({ collectionId: '', collectionHandle: handle }),
    await client().collectionIdHandle({ collectionId: id, collectionHandle: 'trousers' }),
  ];
  for (const { data } of answers) expect(data).toMatchObject({ data: { collection: { id, handle, title } } });
  const list = await client().collections();
  expect(list.data.data?.collections.edges).toHaveLength(Math.min(shop.records.collections.length, 50));
  const look = await client().productsByCollection(handle);
  expect(look.data.data?.collectionByHandle?.products.edges[0]?.node.images.edges[0]).toMatchObject({
    node: { src: expect.stringContaining('http') },
  });

  takeSent();
  const theirs = answerWith({ collection: null, products: { edges: [] } });
  // The filter answers only for page 1, while the call passes `page: undefined`. It gets its turn
  // only because the method fills in the missing page after spreading the context.
  addFilter('shopify-custom-collection-response', 'test', (answer, _params, { page }) =>
    page === 1 ? theirs : answer,
  );
  expect(await client().collection({ collectionId: id }, { page: undefined })).toBe(theirs);
  expect(takeSent()).toEqual([]);
});

describe('several collections with their products', () => {
  const collections = ['linen', 'trousers', 'polos'].map((handle) => ({
    id: collectionOf(handle).id,
    productsCount: 2,
  }));
  // Errors of this method come inside the answer, so they are thrown here to let the tests use
  // `rejects`. The handles come in the order of the answer's keys.
  const read = async (params: object, context: MethodContext = {}) => {
    const { data } = await client().collectionsWithProducts({ collections, ...params }, context);
    if (data.errors) throw new Error(data.errors[0]?.message);
    return Object.values(data.data ?? {}).map((collection) => collection?.handle);
  };

  it('come page by page, or all at once', async () => {
    expect(await read({})).toEqual(['linen', 'trousers', 'polos']);
    // Pages are counted from 1. Of three collections, a limit of 1 puts `trousers` on page 2,
    // while a limit of 2 leaves only `polos` there.
    expect(await read({ limit: 1 }, { page: 2 })).toEqual(['trousers']);
    expect(await read({ limit: 2 }, { page: 2 })).toEqual(['polos']);
    const selectedCollectionId = collections[2]?.id;
    expect(await read({ limit: 1 }, { filterParams: { selectedCollectionId } })).toEqual(['polos']);

    takeSent();
    // This returns the matchers and not a promise; the `toThrow` that follows gives the promise to
    // await.
    const beyond = (params: object, context: MethodContext) => expect(read(params, context)).rejects;
    // A selected collection makes a list of one, so page 2 is past its end, and the message
    // differs from that for a list that has run out.
    await beyond({ limit: 1 }, { page: 2, filterParams: { selectedCollectionId } }).toThrow(
      'No more collections found',
    );
    await beyond({ limit: 1 }, { page: 4 }).toThrow('No collections found');
    await beyond({}, { page: 2 }).toThrow('No collections found');
    await beyond({ collections: [] }, {}).toThrow('No collections found');
    expect(takeSent()).toEqual([]);
  });

  it('carry what plug-ins read of them, and report the first', async () => {
    const fragment =
      'fragment banner on Collection { banner: metafield(namespace: "a", key: "b") { value } }';
    addFilter('collection-fragments', 'test', (fragments) => [...fragments, { name: 'banner', fragment }]);
    const report = jest.fn();
    addFilter('shopify-custom-product-response-analytics', 'test', report);
    const filters = [{ tag: 'no such tag' }];
    // The collections may also come as an object with numbered keys. Each is answered under `id_`
    // and its position, and its filters are its own: the impossible tag empties the first and
    // leaves the second with its two products.
    const { data } = await client().collectionsWithProducts({
      collections: { 0: { ...collections[0], filters }, 1: collections[1] } as never,
    });
    expect(data.data).toMatchObject({ id_0: { banner: null, products: { edges: [] } } });
    expect(data.data?.id_1?.products.edges).toHaveLength(2);
    // Reporting expects a single `collection`, so the first of the list is handed over under that
    // name, as the same object.
    expect(report.mock.calls[0]?.[0].data.data.collection).toBe(data.data?.id_0);
  });
});

it('suggests while the shopper types, from the shop or a search service', async () => {
  const suggest = async () =>
    (await client().predictiveSearch({ query: 'linen' })).data.data?.predictiveSearch;
  // This hook is given the answer while it is still pending, so a filter has to await it before
  // changing it.
  addFilter('shopify-custom-predictive-search-response', 'test', async (pending, { query }) => {
    const response = await pending;
    response.data.data?.predictiveSearch?.queries?.unshift({ text: query ?? '' });
    return response;
  });
  const own = await suggest();
  expect(own?.queries?.[0]).toEqual({ text: 'linen' });
  expect(own?.collections?.[0]).toMatchObject({ handle: 'linen' });
  expect(own?.products?.[0]?.images?.edges[0]?.node.url).toContain('height=100');

  takeSent();
  const node = { id: '1', handle: 'theirs' };
  // Product lists share this hook, so the filter looks at `surface` and returns null for other
  // lists, which leaves them to the shop.
  addFilter('shopify-custom-products-response', 'test', (_answer, { surface }) =>
    surface === 'predictive-search' ? { data: { data: { products: { edges: [{ node }] } } } } : null,
  );
  // The products come without their edges here, as suggestions are plain lists. The earlier filter
  // still runs, but finds no `queries` to add to.
  expect(await suggest()).toEqual({ products: [node] });
  const predictiveSearch = { queries: [{ text: 'theirs' }] };
  // The products filter is still in place, so this also shows that a whole answer from this hook
  // goes before one made of products.
  addFilter('shopify-predictive-search-response', 'test', () => ({ data: { data: { predictiveSearch } } }));
  expect(await suggest()).toBe(predictiveSearch);
  expect(takeSent()).toEqual([]);
});
