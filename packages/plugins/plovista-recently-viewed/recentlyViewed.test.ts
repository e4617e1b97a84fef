/*
 * Follows product views from the tracking call to the phone's storage. The helper reports events,
 * waits for the writes and reads back the stored ids, so the assertions cover the saved form that
 * themes read and not just the state in memory.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { allStored } from '@plovista/core/state/persist';
import { storage } from '@plovista/platform/storage';
import { recentlyViewed } from './recentlyViewed';

const moment = () => new Promise((resolve) => setTimeout(resolve, 5));

/** What themes read, once these products have been reported. */
async function stored(...views: [event: string, params: object, context?: object][]): Promise<unknown> {
  for (const [event, params, context] of views)
    analytics.track(event, { ...params }, context && { ...context });
  // The pause comes before the wait for writes, so that changes made meanwhile are among them.
  await moment();
  await allStored();
  return JSON.parse((await storage.get('recently-viewed-v2')) ?? '{}').state?.items;
}

const seen = (id: string): [string, object, object] => [
  'product_viewed',
  { item_id: 1 },
  { product: { id } },
];

test('the last products are kept for the shopper who has looked at them, the newest first', async () => {
  // Has to be stored before activation, which is what reads it back.
  await storage.set('recently-viewed-v2', '{"state":{"items":["last week"]}}');
  recentlyViewed.activate({ id: recentlyViewed.id });
  await moment();
  // The limit is set after activation and still counts, because it is read at each addition.
  appPluginStoreApi()
    .getState()
    .setPlugins({ [recentlyViewed.id]: { id: recentlyViewed.id, settings: { limit: '3 or so' } } });
  expect(await stored(seen('a'), seen('b'), seen('a'))).toEqual(['a', 'b', 'last week']);
  const others: Parameters<typeof stored> = [
    ['product_swiped', { product_id: 'c' }, { product: { id: 'no' } }],
    ['product_viewed', {}],
    ['collection_view', {}, { product: { id: 'no' } }],
  ];
  // A swipe's own product_id wins over the context. With a limit of 3, adding c pushes out the
  // oldest entry.
  expect(await stored(...others)).toEqual(['c', 'a', 'b']);

  emitEvent('user.logout', {});
  expect(await stored(seen('d'))).toEqual(['d']);
});
