import { type appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { allStored } from '@plovista/core/state/persist';
import { storage } from '@plovista/platform/storage';
import { openShop } from '../../../testing/openShop';
import { storeCartOnce } from './followStoredCart';
import { getCheckout } from './storedCart';

const shop = openShop();

/** What the next start of the app reads back. */
async function restart() {
  let state: ReturnType<ReturnType<typeof appStorageApi>['getState']> | undefined;
  await jest.isolateModulesAsync(async () => {
    jest.doMock('@plovista/platform/storage', () => ({ storage }));
    const next =
      require('@plovista/core/state/appStorage') as typeof import('@plovista/core/state/appStorage');
    (require('./followStoredCart') as typeof import('./followStoredCart')).storeCartOnce();
    await next.appStorageRestored;
    state = next.appStorageApi().getState();
  });
  return state;
}

test('a cart is stored once, and its older shape is there again after a restart', async () => {
  await appStorageRestored;
  storeCartOnce();
  await shop.fillBag('navy-pique-polo', 'silk-knit-tie');
  await allStored();
  expect(JSON.parse((await storage.get('app-Storage')) ?? '').state).not.toHaveProperty('checkout');
  expect(JSON.stringify((await restart())?.checkout)).toBe(JSON.stringify(getCheckout()));
});

test('a checkout that an earlier version has left stays as it is', async () => {
  const checkout = { id: 'gid://shopify/Checkout/7', lineItems: { edges: [] } };
  await storage.set('app-Storage', JSON.stringify({ state: { checkout } }));
  expect((await restart())?.checkout).toEqual(checkout);
});
