/*
 * Checks which request buildProductRequest picks for a query, and that it builds none when nothing
 * is named. Where a query names several things, the rows show which one wins.
 */
import { buildProductRequest } from './productRequest';

const grid = { limit: 4, surface: 'grid' };
const gridParams = { productsLimit: 4, surface: 'grid' };

// The limit travels as productsLimit, except for recommendations, which get it back as limit. In
// the second row the explicit 9 replaces the 4.
it.each([
  [
    { productIds: ['1'], searchQuery: 'shirt' },
    grid,
    'products',
    { ids: ['1'], showHiddenProducts: true, ...gridParams },
  ],
  [
    { searchQuery: 'shirt', collectionId: 'c1' },
    { ...grid, productsLimit: 9, tag: 'new' },
    'products',
    { searchQuery: 'shirt', surface: 'grid', productsLimit: 9, tag: 'new' },
  ],
  [{ collectionHandle: 'linen', collectionId: 'c1' }, {}, 'products', { collectionHandle: 'linen' }],
  [{ collectionId: 'c1', handles: ['a'] }, grid, 'products', { collectionId: 'c1', ...gridParams }],
  [
    { productRecommendationId: '1' },
    grid,
    'productRecommendations',
    { productId: '1', limit: 4, surface: 'grid' },
  ],
  [{ handles: ['a'] }, {}, 'productsByHandles', { handles: ['a'] }],
])('%j with %j asks for %s', (query, options, methodName, params) => {
  expect(buildProductRequest(query, options)).toMatchObject({ source: 'shopify', methodName });
  expect(JSON.parse(JSON.stringify(buildProductRequest(query, options)?.params))).toEqual(params);
});

// An empty array is truthy, so its builder still runs and the request itself comes back undefined.
it.each([undefined, {}, { productIds: [] }])('asks nothing for %j', (query) => {
  expect(buildProductRequest(query)).toBeUndefined();
});
