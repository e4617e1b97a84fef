import { ShopifyDataSourceConfig as requests } from './ShopifyDataSourceConfig';

it.each([
  ['Reviews', { productId: 4711 }, { productId: 'gid://shopify/Product/4711' }],
  ['ProductsByCollection', { collectionHandle: '' }, { collectionId: 'gid://shopify/Collection/1' }],
  ['ProductsByCollection', {}, { collectionHandle: 'linen' }],
  ['ProductsByIdHandles', { ids: [] }, { ids: [], handles: ['linen'] }],
  ['ProductsBySearch', undefined, { searchQuery: 'shirt' }],
] as const)('%s asks nothing with %j', (name, missing, params) => {
  expect(requests[name](missing)).toBeUndefined();
  expect(requests[name](params)).toMatchObject({ source: 'shopify', params });
});

it('finds the items and the page information in an answer', () => {
  const products = { edges: [{ node: { id: '1' } }], pageInfo: { hasNextPage: false } };
  const request = requests.ProductsByCollection({ collectionHandle: 'linen' });
  expect(request?.dataExtractor?.({ data: { data: { products } } })).toBe(products.edges);
  expect(request?.pageInfoExtractor?.({ data: { data: { products } } })).toBe(products.pageInfo);
  expect(requests.Orders()?.dataExtractor?.({ data: { data: { customer: null } } })).toBeUndefined();
  expect(requests.Orders()).toMatchObject({ methodName: 'orders', params: {} });
  const options = [{ label: 'Featured' }];
  expect(requests.ProductSort()?.dataExtractor?.(options)).toBe(options);
});
