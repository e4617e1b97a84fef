/*
 * Checks the filter service's plug-in from the shop client down to the requests that leave the
 * app. A test backend answers for both the shop and the service, and many expected values are
 * worked out from its records instead of being written down. Faults pushed to the backend replace
 * single answers or break them, and its request log shows what the service was asked. The last two
 * tests call the converters directly, without any request.
 */
import { forgetReads } from '@plovista/core/services/sharedReads';
import { judgemeReviews } from '@plovista/plugins/judgeme-reviews/judgemeReviews';
import { metaFieldsV2 } from '@plovista/plugins/meta-fields-v2/metaFieldsV2';
import type { ProductListParams } from '@plovista/shopify/data/catalogue/productList';
import type { FilterSelection } from '@plovista/shopify/data/fields/filters';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { activateQueries } from '@plovista/theme-halvorn/queries/activateQueries';
import { plugins } from '../../../shop/plugins';
import ids from '../../../shop.json';
import { boostCommerce } from './boostCommerce';
import { answerFilterParams, convertFilter } from './filters';
import { describeSelection } from './selection';

const shop = openShop();
// Once for the whole file, with the shop's own settings, from which the converted products take
// the shop's domain among other things.
beforeAll(() => {
  activateQueries();
  metaFieldsV2.activate({ id: metaFieldsV2.id, settings: plugins['meta-fields-v2'] });
  judgemeReviews.activate({ id: judgemeReviews.id, settings: plugins[judgemeReviews.id] });
  boostCommerce.activate({ id: boostCommerce.id, settings: plugins.boostcommerce });
});

const { inStock, polos } = ids.catalogue;

/** What the service was asked last. */
function lastQuery(): Record<string, string> {
  // The log holds requests to the shop too, so only those under /filters/ count, looked through
  // from the end.
  const { url } = shop.backend.requests.findLast((request) => request.url.startsWith('/filters/')) ?? {};
  const { pathname, searchParams } = new URL(url ?? '', shop.backend.url);
  // A parameter that occurs several times keeps just its last value here, and every value is a
  // string, hence '50' and '2' in the tests.
  return { path: pathname, ...Object.fromEntries(searchParams) };
}

async function listPage(params: ProductListParams, context = {}) {
  const { data } = await shop.client().products(params, context);
  // Missing edges become an empty list, while a missing pageInfo or totalCount stays undefined.
  const { edges = [], pageInfo, totalCount } = data.data?.products ?? {};
  return { edges, titles: edges.map(({ node }) => node.title), pageInfo, totalCount };
}

async function filterGroups(params: object): Promise<FilterGroup[]> {
  const { data } = await shop.client().productFiltersNext(params);
  // The cast hides that this is undefined when the answer has no collection.
  return data.data?.collection?.products.filters as FilterGroup[];
}

test('a collection filtered by colour and size is what the shop has of them, page after page', async () => {
  const chosen: Record<string, string[]> = { Color: ['Navy', 'White', 'Olive'], Size: ['M', '34'] };
  const groups = await filterGroups({ collectionId: inStock });
  const filter: FilterSelection = {};
  // Builds the selection by group id, then value id, then the value itself. Groups without a
  // wanted value stay out, so Color and Size make exactly two keys.
  for (const { id, label = '', values } of groups) {
    const wanted = values.filter((value) => chosen[label]?.includes(value.id));
    if (wanted.length > 0) filter[id] = Object.fromEntries(wanted.map((value) => [value.id, value]));
  }
  expect(Object.keys(filter)).toHaveLength(2);

  const listed: unknown[] = [];
  let hasNextPage = true;
  // Goes on in pages of three until there is no next one. An answer without pageInfo ends the loop
  // too, since only true counts.
  for (let page = 1; hasNextPage; page += 1) {
    const next = await listPage(
      { collectionId: inStock, productsLimit: 3 },
      { page, filterParams: { filter } },
    );
    listed.push(...next.titles);
    hasNextPage = next.pageInfo?.hasNextPage === true;
  }
  const collection = shop.records.collections.find(({ id }) => id === inStock);
  // One and the same variant must be in stock and fit in every option. A shirt with Navy in L and
  // a sold-out Olive in M doesn't belong, though it has both a chosen colour and a chosen size. A
  // variant with an option other than these two never fits, as chosen has no entry for it.
  const expected = collection?.products.filter(({ variants }) =>
    variants.some(
      ({ stock, selectedOptions }) =>
        stock > 0 && selectedOptions.every(({ name, value }) => chosen[name]?.includes(value)),
    ),
  );
  // More than one page holds, or the loop above would prove nothing about paging.
  expect(listed.length).toBeGreaterThan(3);
  // Compares the order as well, and would show a product that came on two pages.
  expect(listed).toEqual(expected?.map(({ title }) => title));

  const sizes = (await filterGroups({ collectionId: inStock, selectedFilters: filter })).find(
    ({ label }) => label === 'Size',
  );
  // Relies on the size being the second option of these products.
  const inSizeM = expected?.filter(({ variants }) =>
    variants.some(({ stock, selectedOptions }) => stock > 0 && selectedOptions[1]?.value === 'M'),
  );
  expect(sizes?.values.find(({ id }) => id === 'M')).toMatchObject({ count: inSizeM?.length });
});

test('a part of a collection, to which a link led, offers what is in that part', async () => {
  // The description of the tag becomes { tag: { Linen: { id: 'Linen', label: 'Linen' } } }, the
  // same shape as a shopper's own selection.
  const list = {
    collectionHandle: 'all-shirts',
    filters: answerFilterParams([], { filters: [{ type: 'tag', value: 'Linen' }] }) as FilterSelection,
  };
  const [colours] = (await filterGroups(list)).filter(({ label }) => label === 'Color');
  expect(colours?.values.length).toBeGreaterThan(1);
  // The count beside each colour must equal the total of the list once that colour is chosen on
  // top of the tag.
  for (const value of colours?.values ?? []) {
    const filter = { [String(colours?.id)]: { [value.id]: value } };
    expect((await listPage(list, { filterParams: { filter } })).totalCount).toBe(value.count);
  }
});

test('what is missing in an answer costs nothing else, and products that can’t be read are a failure', async () => {
  const shirt = {
    id: 7,
    title: 'Linen shirt',
    variants: [null, { id: 8, available: true }],
    metafields: [null],
  };
  // Shared reads are forgotten first; an earlier answer to the same question could otherwise be
  // used again, and the fault would wait for some later request.
  const answer = (body: unknown) => {
    forgetReads();
    shop.backend.faults.push({ match: '/filters/', status: 200, body, times: 1 });
  };
  // The null and the product whose variants are a string drop out, and the shirt keeps one of its
  // two variants.
  answer({ products: [null, { id: 6, variants: 'none' }, shirt], total_product: 3 });
  const { edges } = await listPage({ collectionId: inStock });
  expect(edges.map(({ node }) => [node.title, node.variants?.edges.length])).toEqual([['Linen shirt', 1]]);

  // With nothing readable left the list has to fail, as an empty one would look like a collection
  // without products.
  answer({ products: [{ id: 6, variants: 'none' }], total_product: 1 });
  await expect(listPage({ collectionId: inStock })).rejects.toThrow('nothing readable');

  const values = [null, { key: 'Navy' }];
  // Option a, with a number for its values, goes altogether, while b loses only the null among
  // them.
  answer({
    filter: { options: [null, { filterOptionId: 'a', values: 7 }, { filterOptionId: 'b', values }] },
  });
  expect(await filterGroups({ collectionId: inStock })).toMatchObject([
    { id: 'b', values: [{ id: 'Navy' }] },
  ]);
});

test('a product from a list has what its page would get from the shop', async () => {
  const [first] = (await listPage({ collectionId: ids.catalogue.allShirts })).edges;
  const { data } = await shop.client().product({ productId: first?.node.id });
  const own = data.data?.product as unknown as Record<string, unknown>;
  const listed: Record<string, unknown> = { ...first?.node };
  // Whatever has a filled value counts as a metafield; the product's plain fields are strings,
  // numbers or objects without one.
  const metafields = Object.entries(own).filter(([, field]) => (field as { value?: string } | null)?.value);
  // Keeps the loop from passing because it had nothing to compare.
  expect(metafields.length).toBeGreaterThan(15);
  // The name stands on both sides so that a failure tells which field it was.
  for (const [name, { value }] of metafields as [string, { value: string }][])
    expect([name, listed[name]]).toEqual([name, expect.objectContaining({ value })]);

  const plain = [
    'id',
    'title',
    'handle',
    'tags',
    'vendor',
    'productType',
    'descriptionHtml',
    'onlineStoreUrl',
  ];
  for (const name of [...plain, 'availableForSale', 'totalInventory'])
    expect([name, listed[name]]).toEqual([name, own[name]]);
  const [variant] = shop.variantOf(String(own.handle)).product.variants;
  expect(first?.node.variants?.edges[0]?.node).toMatchObject({
    id: variant?.id,
    selectedOptions: variant?.selectedOptions,
    quantityAvailable: variant?.stock,
  });
});

test('a collection is known by its handle, a search by its words, and both by the shopper’s order', async () => {
  await listPage({ collectionHandle: 'polos' }, { filterParams: { sort: 'price-ascending' } });
  // The service gets the bare number from the end of the collection's gid, for which the handle
  // has to be looked up in the shop.
  expect(lastQuery()).toMatchObject({
    path: '/filters/bc-sf-filter/filter',
    collection_scope: polos.split('/').at(-1),
    limit: '50',
    sort: 'price-ascending',
    shop: ids.storeDomain,
  });
  await listPage({ search: 'shirt' }, { page: 2 });
  // A search belongs to no collection, hence the scope of 0, and without a chosen order it is
  // sorted by relevance.
  expect(lastQuery()).toMatchObject({
    path: '/filters/bc-sf-filter/search',
    collection_scope: '0',
    q: 'shirt',
    page: '2',
    sort: 'relevance',
  });
});

test('a product that the shop hides or only announces is in no list', async () => {
  const jumpers = await listPage({ collectionHandle: 'knitwear' });
  // The jumper that must be there shows that the list was filled, so the absence of the other one
  // means something.
  expect(jumpers.titles).toContain('Navy Merino Crew-Neck Jumper');
  expect(jumpers.titles).not.toContain('Forest Green Merino Crew-Neck Jumper');
  expect((await listPage({ search: 'alteration' })).titles).not.toContain('Alteration');
});

test('whoever types gets words, collections and products to go on with', async () => {
  const { data } = await shop.client().predictiveSearch({ query: 'linen' });
  // Further words and products may come along, but the collections must be exactly this one.
  expect(data.data?.predictiveSearch).toMatchObject({
    queries: expect.arrayContaining([expect.objectContaining({ text: 'linen shirt' })]),
    collections: [expect.objectContaining({ handle: 'linen' })],
    products: expect.arrayContaining([
      expect.objectContaining({
        id: expect.stringMatching(/^gid:.*Product\/\d+$/),
        images: { edges: [{ node: expect.objectContaining({ url: expect.any(String) }) }] },
      }),
    ]),
  });
  expect(lastQuery()).toMatchObject({ product_limit: '5', collection_limit: '3', suggestion_limit: '5' });
});

test.each([
  ['the service', { match: '/filters/', status: 500 }],
  ['the service, with a page of its own', { match: '/filters/', status: 200, body: 'We are busy' }],
  [
    'the shop, which knows the collection',
    { match: '/shopify/', status: 200, body: { errors: [{ message: 'Throttled' }] } },
  ],
])('without %s a list fails, and is not taken for an empty or a longer one', async (_, fault) => {
  // Two of the three faults come with status 200, so the failure has to be noticed from the body
  // alone.
  shop.backend.faults.push(fault);
  await expect(listPage({ collectionHandle: 'suits' })).rejects.toThrow();
});

/**
 * A value as the service lists it, under its own id.
 */
const listed = (id: string) => ({ [id]: { id } });
// A star is an open bound and leaves its side empty: '*-500' becomes ':500' and '1000-*' becomes
// '1000:'. A range set by hand is written with two decimals, so 1500 becomes 1500.00.
test.each<[FilterSelection, string[], boolean]>([
  [{ pf_p_price: listed('*-500') }, ['pf_p_price[][]=:500'], true],
  [
    { pf_p_price: { ...listed('100-500'), ...listed('1000-*') } },
    ['pf_p_price[][]=100:500', 'pf_p_price[][]=1000:'],
    true,
  ],
  [{ price: { price: { type: 'PRICE_RANGE', min: 0, max: 1500 } } }, ['price[]=0.00:1500.00'], false],
  [{ colour: listed('off-white & navy') }, ['colour[][]=off-white & navy'], false],
])('tells of %j', (selection, pairs, hasListedPrice) => {
  const told = describeSelection(selection, '[][]');
  expect(told.pairs.map(decodeURIComponent)).toEqual(pairs);
  // The parameter must be absent, not false, when no listed price is chosen.
  expect(told.parameters.pf_p_price_exclude_from_value).toBe(hasListedPrice || undefined);
});

test('reductions are told by their bounds', () => {
  // The values carry no labels and their keys are mere numbers, so the texts expected below can
  // come only from the bounds.
  const values = [{ from: 10, to: 30 }, { from: 30 }, { to: 10 }].map((bounds, index) => ({
    key: `${index}`,
    ...bounds,
  }));
  const [group] = convertFilter([
    { filterOptionId: 'sale', label: 'Sale', filterType: 'percent_sale', values },
  ]);
  expect(group?.values.map(({ label }) => label)).toEqual(['10% - 30%', 'Above 30%', 'Below 10%']);
});
