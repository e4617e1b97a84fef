/*
 * Runs the wishlist handlers straight from their table and looks at the store afterwards, with
 * analytics replaced by a spy and event listeners that write into a shared array. Before each test
 * the default list is set to `a` and both recordings are emptied, so a test sees only what its own
 * actions caused. One test follows a single product through saving and removal; the table covers
 * missing ids, batches and overwriting.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { onEvent } from '@plovista/core/hooks/events';
import type { ActionHandler } from '@plovista/core/types';
import { useWishlistStore } from '../../data/wishlist/wishlistStore';
import { wishlistActions } from './wishlistActions';

const track = jest.spyOn(analytics, 'track').mockImplementation();
const events: unknown[] = [];
for (const event of ['wishlist.add', 'wishlist.remove'] as const)
  onEvent(event, (detail) => events.push([event, detail]));

/**
 * The wider type lets the tests look handlers up by plain string and pass parameters the declared
 * actions would refuse, such as `ids: 'c'`.
 */
const handlers: Record<string, ActionHandler | undefined> = wishlistActions;
const run = (action: string, params?: object) =>
  handlers[action]?.({ action, params: params && { ...params } }, { handleAction: jest.fn() });
const saved = () => useWishlistStore.getState().items.default;

// Jest waits for a returned promise, so restoring is over before `beforeEach` sets the list; a
// later restore could replace it.
beforeAll(() => useWishlistStore.restored);
beforeEach(() => {
  useWishlistStore.getState().replaceWishlist('default', ['a']);
  // Emptied in place, because the listeners registered above keep pushing into this same array.
  events.length = 0;
  track.mockClear();
});

const variant = { node: { id: 'gid://shopify/ProductVariant/9', title: 'M' } };
const node = { id: 'gid://shopify/Product/7', title: 'Linen shirt', variants: { edges: [variant] } };

test('saving and removing a product are reported with its first variant', () => {
  run('ADD_WISHLIST', { id: 'b', item: { node } });
  expect(saved()).toEqual(['a', 'b']);
  run('REMOVE_WISHLIST', { id: 'b', item: { node } });
  expect(saved()).toEqual(['a']);
  const detail = { ...node, pageId: '' };
  expect(events).toEqual([
    ['wishlist.add', detail],
    ['wishlist.remove', detail],
  ]);
  // Analytics gets the last part of each id, `7` and `9`, while the event and the context keep the
  // full ones.
  const params = expect.objectContaining({ item_id: '7', variant_id: '9', quantity: 1 });
  const context = expect.objectContaining({ product: node, pageId: '' });
  expect(track.mock.calls).toEqual([
    ['product_added_to_wishlist', params, context],
    ['product_removed_from_wishlist', params, context],
  ]);
});

// Each row gives the action, its parameters, the list it leaves when starting from `a`, and the
// events it emits. Adding without an id still emits its event, while removing without one does
// nothing. A batch emits for each id sent, even for `a`, which is already saved. An empty list
// overwrites the wishlist, but the plain string `c` is no list and changes nothing.
test.each<[string, object, string[], string[]]>([
  ['ADD_WISHLIST', { item: { node } }, ['a'], ['wishlist.add']],
  ['REMOVE_WISHLIST', { item: { node } }, ['a'], []],
  ['ADD_WISHLIST_IN_BATCH', { ids: ['a', 'b'] }, ['a', 'b'], ['wishlist.add', 'wishlist.add']],
  ['ADD_WISHLIST_IN_BATCH', { ids: { 0: 'b' }, sendEvent: false }, ['a', 'b'], []],
  ['BATCH_REMOVE_WISHLIST', { ids: ['a'] }, [], ['wishlist.remove']],
  ['BATCH_REMOVE_WISHLIST', { ids: [] }, ['a'], []],
  ['OVERWRITE_WISHLIST', { ids: ['c', 'd'] }, ['c', 'd'], []],
  ['OVERWRITE_WISHLIST', { ids: [] }, [], []],
  ['OVERWRITE_WISHLIST', { ids: 'c' }, ['a'], []],
])('%s with %j', (action, params, expected, announced) => {
  run(action, params);
  expect(saved()).toEqual(expected);
  expect(events.map((event) => (event as string[])[0])).toEqual(announced);
});
