import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { createPageStateStore } from '@plovista/core/state/pageState';
import { focusManager } from '@tanstack/react-query';
import { directShop } from '../../../testing/directShop';
import { runShopifyMethod } from '../../requests/runShopifyMethod';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { allChangesMade } from '../change/cartQueue';
import { manageShopifyCartMutation } from '../change/changeInTurn';
import { noteCheckout } from '../past/soldCarts';
import type { CartLike } from '../shown/legacyCart';
import { followStoredCart } from './followStoredCart';
import { keepCartCurrent } from './keepCurrent';
import { clearCart, getCart } from './storedCart';

const page = createPageStateStore({ pageId: 'cartPageCheckout' })().getState;

beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
  followStoredCart();
  keepCartCurrent();
});

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'setTimeout', 'queueMicrotask', 'nextTick'] });
  jest.spyOn(console, 'error').mockImplementation();
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  clearCart();
  appStorageApi().setState({ checkedOutId: undefined });
});

const minute = 60_000;
const day = 24 * 60 * minute;

async function beAwayFor(time: number): Promise<void> {
  focusManager.setFocused(false);
  jest.setSystemTime(Date.now() + time);
  focusManager.setFocused(true);
  await allChangesMade();
}

async function openShopWithBag() {
  const opened = directShop();
  const variant = opened.variantOf('silk-knit-tie');
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variant.id, quantity: 1 }] });
  opened.takeSent();
  return { ...opened, variant };
}

const shownPrice = () =>
  Number((page().blockData as CartLike | null)?.lines?.nodes[0]?.merchandise.price.amount);

test.each([
  ['that the shop still has', false, ['CurrentCart']],
  ['that the shop has dropped', true, ['CurrentCart', 'CartCreate']],
])('an open bag %s costs what it costs now when the shopper is back', async (_, isDropped, expected) => {
  const { shop, variant, takeSent } = await openShopWithBag();
  variant.price += 81_000;
  if (isDropped) shop.carts.clear();
  await beAwayFor(21 * day);
  expect(takeSent()).toEqual(expected);
  expect(shownPrice()).toBe(variant.price / 100);
  // Who goes to and fro finds it as it is.
  for (const seconds of [2, 5, 60]) await beAwayFor(1000 * seconds);
  expect(takeSent()).toEqual([]);
});

test('a change that is under way as the shopper comes back is in the bag', async () => {
  const { variantOf } = await openShopWithBag();
  const shirt = variantOf('white-oxford-button-down-shirt').id;
  const change = manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: shirt, quantity: 1 }] });
  await beAwayFor(day);
  await change;
  expect(getCart()?.totalQuantity).toBe(2);
});

test('while its checkout is open a bag is left alone, until the shopper is back at it', async () => {
  const { shop, takeSent } = await openShopWithBag();
  const bag = getCart();
  if (!bag) throw new Error('There is no bag');
  noteCheckout(bag);
  shop.carts.clear();
  await beAwayFor(10 * minute);
  expect([takeSent(), getCart()]).toEqual([[], bag]);
  await runShopifyMethod('cartById', bag.id);
  expect(getCart()).toBeNull();
});
