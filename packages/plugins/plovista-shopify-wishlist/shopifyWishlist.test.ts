/*
 * Drives the plugin through its registered actions and data source, with the shop's products
 * answered here. The one test is a single story: each step builds on the lists, the user and the
 * outage left by the steps before, so their order matters.
 */
import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { emitEvent } from '@plovista/core/hooks/events';
import { actions } from '@plovista/core/registries/actions';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { useWishlistStore } from '@plovista/shopify/data/wishlist/wishlistStore';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { shopifyWishlist } from './shopifyWishlist';

let isDown = false;
answerMethods({
  // Echoes the ids it was asked for, which shows what was sent. An outage comes as an answer with
  // errors, not as a rejected request.
  products: ({ params }) =>
    isDown ? { data: { errors: [{ message: 'closed' }] } } : { data: { data: { products: params.ids } } },
});

beforeAll(() => shopifyWishlist.activate());

const change = (action: 'ADD_WISHLIST' | 'REMOVE_WISHLIST', params: UnknownRecord) =>
  actions.getAllActions()[action]?.({ action, params }, { handleAction: async () => undefined });

const ask = async (methodName: string, params?: object) => {
  const [result] = await runDataSource(
    { dataSource: { source: shopifyWishlist.id } },
    { methodName, params },
  );
  return result;
};

test('the phone keeps lists by name, each product once, and for each customer their own', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Neither call leaves a trace: there is nothing to remove yet, and an action without an id ends
  // early.
  await change('REMOVE_WISHLIST', { id: 'a' });
  await change('ADD_WISHLIST', {});
  expect(await ask('getAllItemsIds')).toEqual({});
  for (const id of ['a', 'b', 'a']) await change('ADD_WISHLIST', { id });
  await change('ADD_WISHLIST', { id: 'c', key: 'gifts' });
  await change('REMOVE_WISHLIST', { id: 'a' });
  expect(await ask('getAllItemsIds')).toEqual({ default: { products: ['b'] }, gifts: { products: ['c'] } });
  // The store behind the hearts holds products of both lists together, whatever their names.
  expect(useWishlistStore.getState().allItems).toEqual(['b', 'c']);

  expect(await ask('getAllProducts')).toMatchObject({ data: { data: { products: ['b'] } } });
  expect(await ask('getAllProducts', { key: 'none' })).toBeUndefined();
  // An outage must not look like an empty list.
  isDown = true;
  await expect(ask('getAllProducts')).rejects.toThrow('closed');

  const logIn = (id: string) => appStorageApi().setState({ user: { id } });
  const logOut = () => {
    appStorageApi().setState({ user: null });
    emitEvent('user.logout', {});
  };
  // Ada takes over what was saved before she logged in. Her logout leaves it with her, so the
  // phone then shows nothing, to Ben neither.
  logIn('ada');
  logOut();
  expect(await ask('getAllItemsIds')).toEqual({});
  logIn('ben');
  expect(await ask('getAllItemsIds')).toEqual({});
  logOut();
  // Saved while nobody is logged in, "d" joins the lists Ada left, behind her "b".
  await change('ADD_WISHLIST', { id: 'd' });
  logIn('ada');
  expect(await ask('getAllItemsIds')).toEqual({
    default: { products: ['b', 'd'] },
    gifts: { products: ['c'] },
  });
});
