import { applyFilters, applyFiltersByName } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import { configureShop } from '../../testing/configureShop';
import { registerHiddenProducts } from './hiddenProducts';

beforeAll(registerHiddenProducts);
afterEach(() => appPluginStoreApi().getState().setPlugins({}));

const edge = (title: string, availableForSale: boolean, hidden?: unknown) => ({
  node: {
    title,
    availableForSale,
    plovista_hide_product_status: hidden === undefined ? null : { value: hidden },
  },
});
const edges = () => [
  edge('shirt', true),
  edge('sold out', false),
  edge('hidden', true, 'true'),
  edge('secret', true, true),
  edge('shown', true, 'false'),
];
type Edges = ReturnType<typeof edges>;

const list = () => ({ edges: edges(), pageInfo: { hasNextPage: true } });
const titles = (thinned: Edges) => thinned.map(({ node }) => node.title);

const thinSearch = (response: object) => applyFiltersByName('shopify-custom-search-response-data', response);

const soldOutToo = { hide_oos_products: true };

it.each<[string, UnknownRecord, UnknownRecord, string[]]>([
  ['hidden ones go', {}, { method: 'productsByCollection' }, ['shirt', 'sold out', 'shown']],
  ['sold-out ones too', soldOutToo, { method: 'productsByCollection' }, ['shirt', 'shown']],
  [
    'only a real true counts',
    { hide_oos_products: 'true' },
    { method: 'productsByCollection' },
    ['shirt', 'sold out', 'shown'],
  ],
  ['other lists keep sold-out ones', soldOutToo, {}, ['shirt', 'sold out', 'shown']],
  ['a list may ask for hidden ones', {}, { params: { showHiddenProducts: true } }, titles(edges())],
  ['the shop may hide nothing', { disable_product_hide: true }, {}, titles(edges())],
])('%s', async (_, values, request, expected) => {
  configureShop(values);
  const products = list();
  const response = { status: 200, data: { data: { products, collection: { id: '1', products } } } };
  expect(await applyFilters('shopify-response-data', response, request)).toBe(response);
  const { data } = response.data;
  expect(titles(data.products.edges)).toEqual(expected);
  expect(titles(data.collection.products.edges)).toEqual(expected);
  expect(data.collection.products.pageInfo).toEqual({ hasNextPage: true });
});

it('recommendations lose hidden products, never sold-out ones', async () => {
  configureShop(soldOutToo);
  const response = { data: { data: { productRecommendations: edges() } } };
  await applyFilters('shopify-response-data', response, {});
  expect(titles(response.data.data.productRecommendations)).toEqual(['shirt', 'sold out', 'shown']);
});

it('searches lose sold-out products where the shop wants that', async () => {
  const response = { data: { data: { products: list() } } };
  await thinSearch(response);
  expect(response.data.data.products.edges).toHaveLength(5);
  configureShop(soldOutToo);
  await thinSearch(response);
  expect(titles(response.data.data.products.edges)).not.toContain('sold out');
});

it('an answer without products passes', async () => {
  configureShop(soldOutToo);
  for (const data of [
    { errors: [{ message: 'Throttled' }] },
    { data: null },
    { data: { collection: null } },
  ]) {
    const response = { data };
    expect(await applyFilters('shopify-response-data', response, { method: 'productsByCollection' })).toBe(
      response,
    );
    expect(await thinSearch(response)).toBe(response);
  }
});
