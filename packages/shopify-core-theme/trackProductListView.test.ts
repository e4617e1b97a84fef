/*
 * Checks which product lists are reported as viewed and which are passed over. In both cases the
 * caller must get back the very answer it gave.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { trackProductListView } from './trackProductListView';

const track = jest.spyOn(analytics, 'track').mockImplementation();
// Clears the recorded calls but keeps the stub, so nothing is really tracked.
beforeEach(() => track.mockClear());

const edges = [{ node: { id: 'gid://shopify/Product/1' } }];
const shirts = { id: 'gid://shopify/Collection/42', handle: 'shirts', title: 'Shirts' };
/**
 * Leaving out `products` gives one product; null stands for an answer without a list.
 */
const answer = (collection?: object, products: object | null = { edges }) => ({
  data: { data: { collection, products } },
});

// The list's id is the short collection id, `42` here. Without an id the handle takes its place,
// and without a collection all three fields are undefined.
test.each([
  [shirts, { item_list_id: '42', item_list_name: 'Shirts', item_list_handle: 'shirts' }],
  [{ handle: 'shirts' }, { item_list_id: 'shirts', item_list_name: undefined, item_list_handle: 'shirts' }],
  [undefined, { item_list_id: undefined, item_list_name: undefined, item_list_handle: undefined }],
])('the list of %j is reported as %j', async (collection, list) => {
  const response = answer(collection);
  // `toBe` checks for the same object, as a copy would not do. The answer is given as a promise
  // here and as a plain value below.
  expect(await trackProductListView(Promise.resolve(response), { search: 'linen' }, { page: 1 })).toBe(
    response,
  );
  const context = expect.objectContaining({ query: 'linen', data: response.data.data });
  expect(track.mock.calls).toEqual([['view_item_list', { ...list, items: [expect.anything()] }, context]]);
});

// Each row has one reason to be passed over: a later page, a headless request, a side surface, no
// products, no answer. Where no page is given it counts as 1, so the page is not what stops those
// rows.
test.each([
  [answer(shirts), {}, { page: 2 }],
  [answer(shirts), { headless: true }, {}],
  [answer(shirts), { surface: 'product-scroller' }, {}],
  [answer(shirts, null), {}, {}],
  [null, {}, {}],
])('%j with %j on %j is not', async (response, params, context) => {
  expect(await trackProductListView<unknown>(response, params, context)).toBe(response);
  expect(track).not.toHaveBeenCalled();
});
