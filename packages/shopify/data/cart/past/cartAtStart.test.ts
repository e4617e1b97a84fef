import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { readStoredBags } from '@plovista/core/state/storedBags';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { storage } from '@plovista/platform/storage';
import { directShop } from '../../../testing/directShop';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { manageShopifyCartMutation } from '../change/changeInTurn';
import { clearCart, getCart } from '../stored/storedCart';
import { checkShopifyCartValidity } from './cartAtStart';
import { migrateCheckoutToCart } from './checkoutMigration';
import { noteCheckout } from './soldCarts';

beforeAll(async () => {
  registerShopifyDataSource();
  checkShopifyCartValidity();
  await appStorageRestored;
});

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});

afterEach(() => {
  jest.restoreAllMocks();
  clearCart();
  appStorageApi().setState({ checkedOutId: undefined });
});

const settled = () => new Promise((resolve) => setTimeout(resolve, 50));

describe('as the app starts', () => {
  const day = 24 * 60 * 60 * 1000;

  /** A bag that was last changed some days ago. */
  async function openShopWithOldBag(days: number) {
    const opened = directShop();
    const variantId = opened.variantOf('silk-knit-tie').id;
    await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 2 }] });
    const shopifyCart = { ...getCart(), updatedAt: new Date(Date.now() - days * day).toISOString() };
    storeAnyway({ shopifyCart });
    opened.takeSent();
    return opened;
  }

  test.each([
    ['a fresh one is left alone', 7.9, true, []],
    ['an old one that is still there stays', 8, false, ['CurrentCart']],
    ['one that was dropped is made again', 8, true, ['CurrentCart', 'CartCreate']],
  ])('the bag is checked: %s', async (_name, days, isDropped, expected) => {
    const { shop, takeSent } = await openShopWithOldBag(days);
    if (isDropped) shop.carts.clear();
    emitEvent('app-load', {});
    await settled();
    expect(takeSent()).toEqual(expected);
    expect(getCart()?.totalQuantity).toBe(2);
  });

  test('a bag that the shop has lost is there when its page opens, as many as the badge counts', async () => {
    let isDown = true;
    const { shop, variantOf } = directShop(async (operation, serve) => {
      if (isDown && operation === 'CartCreate' && shop.carts.size === 0 && getCart())
        throw new Error('offline');
      return serve();
    });
    const variantId = variantOf('silk-knit-tie').id;
    await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 2 }] });
    shop.carts.clear();
    const lost = getCart();
    const open = () =>
      runDataSource({ dataSource: { source: 'shopify' } }, { methodName: 'cartById', params: lost?.id });

    await expect(open()).rejects.toThrow('Something went wrong');
    expect(getCart()).toBe(lost);
    isDown = false;
    const pages = await Promise.all([open(), open()]);
    expect(pages.map(([page]) => page)).toEqual(pages.map(() => ({ data: { cart: getCart() } })));
    expect(getCart()).toMatchObject({ totalQuantity: 2 });
    expect([shop.carts.size, getCart()?.id === lost?.id]).toEqual([1, false]);
  });

  test('what comes into the bag while its page loads is on that page', async () => {
    let arrive = () => {};
    const { variantOf } = directShop(async (operation, serve) => {
      const answered = await serve();
      if (operation === 'CurrentCart') await new Promise<void>((resolve) => (arrive = resolve));
      return answered;
    });
    const add = (handle: string) =>
      manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variantOf(handle).id, quantity: 1 }] });
    await add('silk-knit-tie');
    const request = { methodName: 'cartById', params: getCart()?.id };
    const page = runDataSource({ dataSource: { source: 'shopify' } }, request);
    await add('navy-pique-polo');
    arrive();
    expect((await page)[0]).toEqual({ data: { cart: getCart() } });
    expect(getCart()?.totalQuantity).toBe(2);
  });

  test.each([
    ['soon after its checkout was opened was paid', 7.9, undefined],
    ['later on is made again', 8, 2],
  ])('a guest’s bag that is gone %s', async (_name, days, expected) => {
    const { shop } = await openShopWithOldBag(days);
    const bag = getCart();
    if (bag) noteCheckout(bag);
    shop.carts.clear();
    const request = { methodName: 'cartById', params: bag?.id };
    await runDataSource({ dataSource: { source: 'shopify' } }, request);
    expect(getCart()?.totalQuantity).toBe(expected);
  });

  test('a bag that another phone has changed counts as its page shows it', async () => {
    const { variantOf } = directShop();
    const add = () =>
      manageShopifyCartMutation({
        lineItemsToAdd: [{ variantId: variantOf('silk-knit-tie').id, quantity: 1 }],
      });
    await add();
    const known = getCart();
    await add();
    appStorageApi().setState({ shopifyCart: known });
    const request = { methodName: 'cartById', params: known?.id };
    await runDataSource({ dataSource: { source: 'shopify' } }, request);
    expect(getCart()?.totalQuantity).toBe(2);
  });

  test('a bag that an earlier version had lost is there again', async () => {
    const { shop } = await openShopWithOldBag(0);
    shop.carts.clear();
    appStorageApi().setState({ shopifyCart: null, shopifyCartRestore: getCart() });
    emitEvent('app-load', {});
    expect(getCart()?.totalQuantity).toBe(2);
    await manageShopifyCartMutation({ cartNoteToUpdate: 'Ring twice' });
    expect(getCart()).toMatchObject({ totalQuantity: 2, note: 'Ring twice' });
    expect(appStorageApi().getState().shopifyCartRestore).toBeUndefined();
  });

  test('a stored bag that lacks most of what it should hold keeps nobody from buying', async () => {
    const { variantOf } = directShop();
    storeAnyway(readStoredBags({ shopifyCart: { id: 'gid://shopify/Cart/gone?key=1' } }));
    const variantId = variantOf('silk-knit-tie').id;
    await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 2 }] });
    expect(getCart()?.totalQuantity).toBe(2);
  });

  test('a bag that was emptied while the shop was asked stays empty', async () => {
    const { shop, takeSent } = await openShopWithOldBag(30);
    shop.carts.clear();
    emitEvent('app-load', {});
    clearCart();
    await settled();
    expect(takeSent()).toEqual(['CurrentCart']);
    expect(getCart()).toBeNull();
  });
});

test('an older checkout moves into a cart once', async () => {
  let isOnline = false;
  const { variantOf, takeSent } = directShop(async (_operation, serve) => {
    if (!isOnline) throw new Error('offline');
    return serve();
  });
  const checkout = {
    id: 'gid://shopify/Checkout/1',
    note: 'Ring twice',
    lineItems: {
      edges: [
        { node: { quantity: 2, variant: { id: variantOf('silk-knit-tie').id } } },
        { node: { quantity: 1, variant: null } },
        { node: { quantity: 1, variant: { id: 'gid://shopify/ProductVariant/1' } } },
      ],
    },
    discountApplications: { edges: [{ node: { __typename: 'DiscountCodeApplication', code: 'WELCOME10' } }] },
  };
  const isOff = { advanced: { disable_checkout_migration: true } };
  expect(await migrateCheckoutToCart({ checkout, settings: isOff })).toBeNull();
  expect(await migrateCheckoutToCart({ checkout: { ...checkout, id: 'gid://shopify/Cart/1' } })).toBeNull();
  expect(takeSent()).toEqual([]);

  expect(await migrateCheckoutToCart({ checkout })).toHaveProperty('errors');
  expect(await storage.get('shopify_checkout_migrated')).toBeNull();
  isOnline = true;
  await migrateCheckoutToCart({ checkout });
  expect(getCart()).toMatchObject({
    totalQuantity: 2,
    note: 'Ring twice',
    discountCodes: [{ code: 'WELCOME10' }],
  });

  clearCart();
  expect(await migrateCheckoutToCart({ checkout })).toBeNull();
});
