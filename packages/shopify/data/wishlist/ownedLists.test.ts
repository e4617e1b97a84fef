/*
 * Lets several customers and guests use one phone, with the product and the variant wishlist both
 * following whoever is logged in. The tests build on each other: the last one deletes the account
 * of the customer whose scarf the second one left in the list.
 */
import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { followOwner } from './followOwner';
import { useVariantWishlistStore } from './variantWishlistStore';
import { useWishlistStore } from './wishlistStore';

const { addToWishlist, getWishlist } = useWishlistStore.getState();
const variants = useVariantWishlistStore.getState();

const logIn = (id: string) => appStorageApi().setState({ user: { id }, formerCustomerId: null });
/**
 * An id stands for a login that has run out, null for a real logout.
 */
const endLogin = (formerCustomerId: string | null) =>
  appStorageApi().setState({ user: null, formerCustomerId });
/**
 * The user goes before the event is sent, since the listener does nothing while somebody is logged
 * in.
 */
const logOut = (isAccountDeleted = false) => {
  endLogin(null);
  emitEvent('user.logout', { isAccountDeleted });
};
const badge = () => appStorageApi().getState().saved_items_count;

beforeAll(async () => {
  await Promise.all([appStorageRestored, useWishlistStore.restored, useVariantWishlistStore.restored]);
  for (const { ownership } of [useWishlistStore, useVariantWishlistStore]) followOwner(ownership);
});

it('keeps what a customer has saved for their next login, and shows it to nobody else', () => {
  logIn('ada');
  addToWishlist('default', 'shirt');
  variants.addToWishlist('shirt-m', 'shirt');
  logOut();
  // The lists are emptied in turn. After the first the badge is still 1, the larger of 0 and 1,
  // and after the second it is 0.
  expect([getWishlist(), variants.getWishlist(), badge()]).toEqual([[], {}, 0]);

  // What a guest has saved is his whose login follows.
  addToWishlist('default', 'polo');
  logIn('ben');
  expect([getWishlist(), badge()]).toEqual([['polo'], 1]);
  logOut();

  for (const id of ['belt', 'shirt']) addToWishlist('default', id);
  logIn('ada');
  // What Ada had left comes first, then the guest's belt; the shirt, in both, appears once.
  expect(getWishlist()).toEqual(['shirt', 'belt']);
  expect(useWishlistStore.getState().items).toEqual({ default: ['shirt', 'belt'] });
  expect(variants.getWishlist()).toEqual({ 'shirt-m': 'shirt' });
  // No logout event comes here, so Ada's items are put away only when Ben's login hands the lists
  // over.
  endLogin(null);
  logIn('ben');
  expect([getWishlist(), badge()]).toEqual([['polo'], 1]);
  // The way on from the former customer's logout has taken long.
  emitEvent('user.logout', {});
  expect(getWishlist()).toEqual(['polo']);
  logOut();
});

it('leaves the list there while its customer only has to log in again', () => {
  logIn('cleo');
  addToWishlist('default', 'scarf');
  endLogin('cleo');
  expect(getWishlist()).toEqual(['scarf']);
  logIn('cleo');
  expect(getWishlist()).toEqual(['scarf']);
  // The app ends before the logout is through, and starts again.
  endLogin(null);
  // Nobody is logged in and no former customer is known, so the list is handed to null and Cleo's
  // scarf is put away.
  followOwner(useWishlistStore.ownership);
  expect(getWishlist()).toEqual([]);
  logIn('cleo');
  expect(getWishlist()).toEqual(['scarf']);
  // A start with the same customer writes nothing.
  const stored = useWishlistStore.getState();
  // The owner is the same, so the very same state object has to remain.
  followOwner(useWishlistStore.ownership);
  expect(useWishlistStore.getState()).toBe(stored);
});

it('forgets what was saved with an account that is deleted', () => {
  logOut(true);
  logIn('cleo');
  expect(getWishlist()).toEqual([]);
});
