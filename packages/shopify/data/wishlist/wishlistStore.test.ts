/*
 * Pins down how the product wishlist keeps its named lists, the flat `allItems`, the count and the
 * badge in step, and how it survives a restart. All tests work on one store, emptied before each,
 * through a state taken once at the top.
 */
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { storage } from '@plovista/platform/storage';
import { getWishlistProductIds, useWishlistStore, wishlistStoreApi } from './wishlistStore';

const wishlist = wishlistStoreApi().getState();
const badge = () => appStorageApi().getState().saved_items_count;
/**
 * Picks the three fields that are compared, so that whatever else the state holds does not matter.
 */
const saved = () => {
  const { items, allItems, count } = useWishlistStore.getState();
  return { items, allItems, count };
};

beforeAll(() => Promise.all([appStorageRestored, useWishlistStore.restored]));

beforeEach(() => wishlist.clearWishlist());

it('saves a product as often as it is told, and removes it altogether', () => {
  // Single additions are not checked for repeats, so 'a' counts twice until one removal takes out
  // both.
  for (const id of ['a', 'b', 'a']) wishlist.addToWishlist('default', id);
  expect(saved()).toEqual({ items: { default: ['a', 'b', 'a'] }, allItems: ['a', 'b', 'a'], count: 3 });
  expect(badge()).toBe(3);
  wishlist.removeFromWishlist('default', 'a');
  expect(saved()).toEqual({ items: { default: ['b'] }, allItems: ['b'], count: 1 });
  expect(badge()).toBe(1);
});

it('saves a batch in the default list, each new id once', () => {
  wishlist.addToWishlist('default', 'a');
  // The name 'gifts' is not used here: the ids go to the default list, without 'a', which is
  // there, and without the second 'b'.
  wishlist.addToWishlistInBatch('gifts', ['b', 'a', 'c', 'b']);
  expect(saved().items).toEqual({ default: ['a', 'b', 'c'] });
  wishlist.setWishlist('gifts', ['a', 'c']);
  // Setting a list leaves the count alone, so it is still the 3 of the default list.
  expect(saved().count).toBe(3);
  wishlist.removeFromWishlistInBatch('gifts', ['a', 'b']);
  // The removal counts anew from 'gifts' alone: 'c' is left there, which makes 1, while the
  // default list keeps its three.
  expect(saved()).toEqual({ items: { default: ['a', 'b', 'c'], gifts: ['c'] }, allItems: ['c'], count: 1 });
  expect(badge()).toBe(1);
});

it('replaces the whole wishlist, and leaves it alone where nothing fits', () => {
  wishlist.replaceWishlist('default', ['x', 'y']);
  const before = saved();
  expect(before).toEqual({ items: { default: ['x', 'y'] }, allItems: ['x', 'y'], count: 2 });
  // A badge that is no number shows that none of the four calls below writes it.
  storeAnyway({ saved_items_count: 'untouched' });
  wishlist.addToWishlist('unknown', 'z');
  wishlist.removeFromWishlist('unknown', 'x');
  // The cast gets a plain text past the types; what is not an array must change nothing.
  wishlist.replaceWishlist('default', 'x' as unknown as string[]);
  wishlist.addToWishlistInBatch('default');
  expect(saved()).toEqual(before);
  expect(badge()).toBe('untouched');
});

it('brings the wishlist back after a restart, with what was saved while it was read', async () => {
  wishlist.replaceWishlist('default', ['a', 'b']);
  // Gives the write to the phone's storage time to finish before the second copy reads it.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await jest.isolateModulesAsync(async () => {
    jest.doMock('@plovista/platform/storage', () => ({ storage }));
    const next = require('./wishlistStore') as typeof import('./wishlistStore');
    // Taken from the same fresh set of modules as the store, since the outer app storage would
    // show the first copy's badge.
    const { appStorageApi: nextStorage } =
      require('@plovista/core/state/appStorage') as typeof import('@plovista/core/state/appStorage');
    expect(next.getWishlistProductIds()).toEqual([]);
    // Saved before the stored list is back; it has to end up behind 'a' and 'b' and not be
    // overwritten.
    next.useWishlistStore.getState().addToWishlist('default', 'c');
    await next.useWishlistStore.restored;
    expect(next.getWishlistProductIds()).toEqual(['a', 'b', 'c']);
    // The edit was counted as 1 at first; once the rest is back the badge is written again, with
    // 3.
    expect(nextStorage().getState().saved_items_count).toBe(3);
  });
  // The first copy has its own state and does not see 'c'.
  expect(getWishlistProductIds()).toEqual(['a', 'b']);
});
