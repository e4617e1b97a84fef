/*
 * Checks the search plug-in mostly from outside, by asking the shop's client for products, filters
 * and orders and looking at what comes back. The test backend records the requests, which shows
 * what was sent to the service and whether it was asked at all. Settings are put back before each
 * test, so a test may change them freely.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { ProductListParams } from '@plovista/shopify/data/catalogue/productList';
import type { MethodContext } from '@plovista/shopify/data/client/methods';
import { openShop } from '@plovista/shopify/testing/openShop';
import { plugins } from '../../../shop/plugins';
import { answerProducts } from './answers';
import { convertSingleProduct } from './convertProducts';
import { searchTap } from './searchTap';
import { settingsSearchTap } from './settings';

const shop = openShop();
/**
 * Replaces all settings at once. A change to undefined takes a configured value away, because the
 * spread copies the key as well.
 */
const configure = (changes = {}) => settingsSearchTap.setSettings({ ...plugins.searchtap, ...changes });
// Activated without an entry, the plug-in only registers its handlers. The settings come from
// configure, which runs after this and before each test.
beforeAll(() => void searchTap.activate());
beforeEach(() => configure());

const searched = () => shop.backend.requests.filter(({ url }) => url === '/search/v2');
/**
 * Without any search this reads as an empty object, so a comparison fails on the missing fields
 * and not on parsing.
 */
const lastSearch = () => JSON.parse(searched().at(-1)?.body ?? '{}') as Record<string, unknown>;

/**
 * A missing answer also gives an empty list, so a test that expects products has to check that
 * there are some.
 */
async function find(params: ProductListParams, context: MethodContext = {}) {
  const { data } = await shop.client().products(params, context);
  return data.data?.products.edges.map(({ node }) => node) ?? [];
}

test('a search comes in pages, in the shopper’s order before the shop’s, narrowed by what he has chosen', async () => {
  // Only the keys below color are sent on: the two entries become ['Olive', 'Ecru'].
  const filter = { color: { Olive: { id: 'Olive' }, Ecru: { id: 'Ecru' } } };
  const context = { filterParams: { filter, sort: '-discounted_price' } };
  const found = await find({ search: 'linen' }, context);
  // Worked out from the shop's records: tagged as linen, at least one variant in stock, and one of
  // the chosen colours in the first option.
  const expected = shop.records.products.filter(
    ({ tags, options, variants }) =>
      tags.includes('Linen') &&
      variants.some(({ stock }) => stock > 0) &&
      options[0]?.values.some((colour) => ['Olive', 'Ecru'].includes(colour)),
  );
  // Both sides are sorted because this is about which products come; their order is checked by
  // price below.
  expect(found.map(({ id }) => id).sort()).toEqual(expected.map(({ id }) => id).sort());
  const prices = found.map(({ priceRange }) => Number(priceRange?.minVariantPrice?.amount));
  // Sorting works in place, so it needs a copy, or the list would be compared with itself.
  expect(prices).toEqual([...prices].sort((one, other) => other - one));

  // Pages count from 1 and hold 15, so the third skips 15 * (3 - 1) = 30.
  await find({ search: 'linen' }, { page: 3, ...context });
  expect(lastSearch()).toMatchObject({
    query: 'linen',
    skip: 30,
    count: 15,
    sort: ['-discounted_price', '-isActive', '-_rank'],
    textFacetFilters: { color: ['Olive', 'Ecru'] },
  });
});

test('a filter that was taken back is none', async () => {
  // A null filter converts to undefined, for which getProducts puts in an empty object.
  const found = await find({ search: 'linen' }, { filterParams: { filter: null } });
  expect(found).not.toEqual([]);
  expect(lastSearch()).toMatchObject({ textFacetFilters: {} });
});

test('a search can be narrowed by the texts that occur in what it finds', async () => {
  // The second facet has no label, so its key has to appear as one.
  configure({ text_facets: [{ key: 'product_type', label: 'Product Type' }, { key: 'color' }] });
  const { data } = await shop.client().productFiltersNext({ searchQuery: 'linen' });
  const groups = data.data?.collection?.products.filters;
  expect(groups?.map(({ id, label }) => [id, label])).toEqual([
    ['product_type', 'Product Type'],
    ['color', 'color'],
  ]);
  expect(groups?.[0]?.values).toContainEqual({ id: 'Shirt', label: 'Shirt', count: expect.any(Number) });
});

test('a search has the service’s orders, a collection keeps its own and is not searched', async () => {
  const own = [{ label: 'Newest', value: 'new' }];
  const options = (type: string) => applyFilters('shopify-custom-sort-options', own, { type });
  expect(options('search')).toEqual(plugins.searchtap?.sort_values);
  // The very same list has to come back, not a copy.
  expect(options('default')).toBe(own);
  configure({ sort_values: undefined });
  expect(options('search')).toEqual([]);

  expect(await find({ collectionHandle: 'linen' })).not.toHaveLength(0);
  // Searches of earlier tests must not be in the record by now, or they would count here.
  expect(searched()).toHaveLength(0);
});

test('whoever needs whole products gets the shop’s own, in the order in which they were found', async () => {
  const parts = await find({ search: 'linen' });
  // The mark is set by convertSingleProduct, which shows that the service's record was used.
  expect(parts[0]).toMatchObject({ open_product_by_id: true });
  const whole = await find({ search: 'linen', requireFullProductData: true });
  expect(whole.map(({ id }) => id)).toEqual(parts.map(({ id }) => id));
  // The conversion of the service's records sets no media, so these can only be the shop's.
  expect(whole[0]?.media?.edges).not.toHaveLength(0);
});

test('without the service the shop’s own search answers, and nobody reads the token', async () => {
  const written = jest.spyOn(console, 'log').mockImplementation(() => {});
  shop.backend.faults.push({ match: '/search/', status: 500 });
  const found = await find({ search: 'linen' });
  expect(found.map(({ title }) => title)).toContain('White Irish Linen Shirt');
  // Exactly one line, with nothing but the message: the request and its headers are not written.
  expect(written.mock.calls).toEqual([['error - Request failed with status code 500']]);

  const earlier = { data: { data: { products: { edges: [] } } } };
  expect(await answerProducts(earlier, { search: 'linen' })).toBe(earlier);
});

test('a record says of reviews, reductions and stock only what there is', () => {
  const { node } = convertSingleProduct({
    id: 7,
    price: 900,
    reviews_average: 0,
    reviews_count: 3,
    options: [{ name: 'size', values: ['M'] }],
    variants: [{ admin_graphql_api_id: 'a', price: 900, inventory_quantity: 0, option1: 'M' }],
    metafields: [{ namespace: 'custom', key: 'fit', value: 'Slim' }],
  });
  expect(node).toMatchObject({
    id: 'gid://shopify/Product/7',
    reviews_count: '3',
    options: [{ name: 'Size' }],
    custom_fit: { value: 'Slim' },
    variants: {
      edges: [
        {
          node: {
            availableForSale: false,
            compareAtPrice: { amount: '900' },
            selectedOptions: [{ name: 'size', value: 'M' }],
          },
        },
      ],
    },
  });
  // The average of 0 must leave no key behind, not even one with the text 0.
  expect(node).not.toHaveProperty('reviews_average_rating');
});
