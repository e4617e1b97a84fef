import { takePendingActions } from '@plovista/app/actions/handleAction';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { storage } from '@plovista/platform/storage';
import { registerShopifyDataSource } from '../ShopifyDataSource';
import { manageShopifyCartMutation } from './cartQueue';
import { clearCart, getCart, getRestoreCart, saveCart } from './storedCart';
import { openShop } from './testing/openShop';

const shirt = 'white-oxford-button-down-shirt';
const polo = 'navy-pique-polo';

beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
});

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});

afterEach(() => {
  jest.restoreAllMocks();
  appStorageApi().setState({ user: {}, country: null, shopifyCart: null, shopifyCartRestore: null });
});

/** What is in the bag on the phone: titles and quantities. */
const bag = () => getCart()?.lines.nodes.map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);

const lineOf = (handle: string) => {
  const line = getCart()?.lines.nodes.find(({ merchandise }) => merchandise.product.handle === handle);
  if (!line) throw new Error(`The bag has no "${handle}".`);
  return line;
};

test('two adds at once make one cart, which survives a restart', async () => {
  const { shop, takeSent, variantOf } = openShop();
  const add = (handle: string) =>
    manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variantOf(handle).id, quantity: 1 }] });
  const results = await Promise.all([add(shirt), add(polo)]);

  expect(takeSent()).toEqual(['CartCreate', 'cartBuyerIdentityUpdate', 'CartManage']);
  expect(shop.carts.size).toBe(1);
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`]);
  expect(results.map((result) => result?.cart?.id)).toEqual([getCart()?.id, getCart()?.id]);

  await new Promise((resolve) => setTimeout(resolve, 5));
  await jest.isolateModulesAsync(async () => {
    jest.doMock('@plovista/platform/storage', () => ({ storage }));
    const next = require('@plovista/core/state/appStorage') as typeof import('@plovista/core/state/appStorage');
    await next.appStorageRestored;
    expect(next.appStorageApi().getState().shopifyCart).toEqual(getCart());
  });
});
