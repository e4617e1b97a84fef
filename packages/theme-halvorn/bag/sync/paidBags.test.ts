import { appStorageApi } from '@plovista/core/state/appStorage';
import { markFromOutside } from '@plovista/core/template/outside';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { checkoutActions } from '@plovista/shopify/actions/checkout/checkoutActions';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { orderActions } from '@plovista/shopify/actions/order/orderActions';
import { sessionActions } from '@plovista/shopify/actions/session/sessionActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { placeOrder } from '../../../../local-backend/shopify/orders/place';
import { setSettings } from '../../settings';
import { addTo, bag, inBag, passSecond, switchPhone } from '../testing/switchPhone';
import { restoreSavedCart } from './bagSync';
import { followBag } from './followBag';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const shop = openShop({
  ...cartActions,
  ...checkoutActions,
  ...loginActions,
  ...orderActions,
  ...sessionActions,
});
const add = addTo(shop);
const tie = 'silk-knit-tie';
const shirt = 'white-oxford-button-down-shirt';

const email = 'arjun@halvorn.example';
const savedId = () => shop.customer().metafields['custom.cart_id'];

/** Pays for the bag at a shop that keeps it, and whose orders show it only once that is asked for. */
async function pay(): Promise<() => void> {
  await shop.run({ action: 'START_CHECKOUT' });
  const cart = shop.records.carts.get(bag().id);
  if (!cart) throw new Error('The shop has no such bag');
  const order = placeOrder(shop.records, cart, { email, isPaid: true });
  shop.records.carts.set(cart.id, cart);
  const { customer } = order;
  order.customer = undefined;
  return () => {
    order.customer = customer;
  };
}

async function buy({ id }: ShopifyCart): Promise<void> {
  const cart = shop.records.carts.get(id);
  if (cart) placeOrder(shop.records, cart, { email, isPaid: true });
}

/** Has the web store begin another bag for the phone's customer. */
async function beginInWeb(): Promise<void> {
  const { user, shopifyCart, checkedOutId, checkedOutHistory } = appStorageApi().getState();
  appStorageApi().setState({ user: {} });
  switchPhone();
  const { id } = await shop.fillBag(shirt);
  switchPhone(shopifyCart ?? undefined);
  Object.assign(shop.customer().metafields, { 'custom.cart_id': id });
  appStorageApi().setState({ user, checkedOutId, checkedOutHistory });
}

const hearOfOrder = () => shop.run({ action: 'SET_ORDER_COMPLETE' });

beforeAll(followBag);
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  switchPhone();
  setSettings({});
  await shop.login();
});

describe('a bag that was paid, while the shop keeps it and no order shows', () => {
  test('comes back on no phone, and the same garment can be wanted again', async () => {
    await add(tie);
    const paid = bag();
    const showOrder = await pay();
    await hearOfOrder();
    await restoreSavedCart();
    expect([inBag(), savedId() === paid.id]).toEqual([[], false]);
    const { paidCarts } = appStorageApi().getState();

    switchPhone(paid);
    await restoreSavedCart();
    expect(inBag()).toEqual([]);
    switchPhone();
    await restoreSavedCart();
    expect(inBag()).toEqual([]);

    await add(tie);
    appStorageApi().setState({ paidCarts });
    for (const happen of [() => {}, showOrder, () => switchPhone(paid), switchPhone]) {
      happen();
      await restoreSavedCart();
      expect(inBag()).toEqual([`${tie} 1`]);
    }
  });

  test('leaves another phone what that has put into it since', async () => {
    await add(tie);
    const paid = bag();
    const showOrder = await pay();
    await hearOfOrder();
    await restoreSavedCart();
    switchPhone(paid);
    await passSecond();
    await add(shirt);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);
    showOrder();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);
  });

  test.each([
    ['a phone that has not heard of it', 1, []],
    ['the phone that has paid, while another one takes it out of the paid bag', -1, [tie]],
  ])('has its garment again when that is wanted again on %s', async (_, change, wanted) => {
    await add(tie);
    const paid = bag();
    const showOrder = await pay();
    await hearOfOrder();
    await restoreSavedCart();
    for (const handle of wanted) await add(handle);
    shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
    switchPhone(paid);
    await passSecond();
    const lineItemsToUpdate = [{ id: paid.lines.nodes[0]?.id, quantity: 1 + change }];
    await shop.run({ action: 'MANAGE_CART', params: { lineItemsToUpdate } });
    shop.backend.faults.length = 0;
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tie} 1`]);
    showOrder();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tie} 1`]);
  });

  test.each([
    ['has nothing else', []],
    ['has put another one into that since', ['long-staple-crew-t-shirt']],
  ])('leaves a phone that still has the one whose garments it had taken over, and %s', async (_, since) => {
    await add(tie);
    const before = bag();
    await beginInWeb();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
    const showOrder = await pay();
    await hearOfOrder();
    await restoreSavedCart();
    showOrder();
    shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
    switchPhone(before);
    await passSecond();
    for (const handle of since) await add(handle);
    shop.backend.faults.length = 0;
    await restoreSavedCart();
    expect(inBag()).toEqual(since.map((handle) => `${handle} 1`));
  });

  test('leaves another phone before its checkout opens, though an answer gets lost', async () => {
    await add(tie);
    const paid = bag();
    await pay();
    await hearOfOrder();
    await restoreSavedCart();
    shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500, times: 1 });
    switchPhone(paid);
    await shop.run({ action: 'START_CHECKOUT' });
    expect(inBag()).toEqual([]);
  });

  test('leaves another phone before its checkout opens, though nobody could find out as its shopper came to the bag', async () => {
    await add(tie);
    const paid = bag();
    await pay();
    await hearOfOrder();
    await restoreSavedCart();
    switchPhone(paid);
    for (const sent of ['GetUser', 'query CurrentCart']) {
      shop.backend.faults.push({ match: '/graphql', sent, status: 500 });
      await restoreSavedCart();
      shop.backend.faults.length = 0;
      expect(inBag()).toEqual([`${tie} 1`]);
    }
    await shop.run({ action: 'START_CHECKOUT' });
    expect(inBag()).toEqual([]);
  });

  test('takes nothing else along from a phone that has gone on with it until the shop forgot it', async () => {
    await add(tie);
    const paid = bag();
    await pay();
    shop.backend.faults.push({ match: '/updateCartMetadata', status: 500 });
    await hearOfOrder();
    const { paidCarts } = appStorageApi().getState();
    switchPhone(paid);
    shop.backend.faults.length = 0;
    await passSecond();
    await add(shirt);
    shop.records.carts.clear();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tie} 1`, `${shirt} 1`]);
    switchPhone();
    appStorageApi().setState({ paidCarts });
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);
  });

  test('stays sold when nothing could be saved before the app ended, or the customer left', async () => {
    await add(tie);
    const paid = bag();
    await pay();
    shop.backend.faults.push({ match: '/updateCartMetadata', status: 500 });
    await hearOfOrder();
    await shop.run({ action: 'LOGOUT' });
    expect([getCart(), savedId()]).toEqual([null, paid.id]);
    shop.backend.faults.length = 0;
    await shop.login();
    await restoreSavedCart();
    expect([inBag(), savedId() === paid.id]).toEqual([[], false]);
    switchPhone(paid);
    await restoreSavedCart();
    expect(inBag()).toEqual([]);
  }, 15_000);
});

test.each(['SET_ORDER_COMPLETE', 'SET_ORDER_COMPLETE_V2'])(
  'a push message that tells of an order by %s does not cost the customer the saved bag',
  async (action) => {
    await add(tie);
    const { id } = bag();
    await shop.run({ action: 'START_CHECKOUT' });
    await shop.run(markFromOutside({ action }));
    await restoreSavedCart();
    expect([inBag(), savedId()]).toEqual([[`${tie} 1`], id]);
  },
);

test.each([
  { paidCarts: {} },
  { paidCarts: [null, {}, { id: 'a' }, { id: 'b', history: [null] }] },
  { formerCarts: {} },
  { formerCarts: [null, { mark: 'a' }] },
])('a bag can be filled, emptied and paid beside %j in storage', async (stored) => {
  const storeAnyway = () => void Object.assign(appStorageApi().getState(), stored);
  storeAnyway();
  await add(tie);
  expect(inBag()).toEqual([`${tie} 1`]);
  await shop.run({ action: 'CLEAR_CART' });
  expect(inBag()).toEqual([]);
  await restoreSavedCart();
  storeAnyway();
  await pay();
  await hearOfOrder();
  await restoreSavedCart();
  expect(inBag()).toEqual([]);
});

test('a bag that was paid leaves the one that has taken it over while its checkout was open, each time that this is told', async () => {
  await add(tie);
  const showOrder = await pay();
  await beginInWeb();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
  for (const happen of [hearOfOrder, hearOfOrder, showOrder]) {
    await happen();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);
  }
});

test.each([[[]], [['long-staple-crew-t-shirt']]])(
  'of a bag that was paid while another one was begun elsewhere, a phone that still has it brings only what came since: %j',
  async (since) => {
    await add(tie);
    const paid = bag();
    const showOrder = await pay();
    await beginInWeb();
    await hearOfOrder();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);

    shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
    switchPhone(paid);
    await passSecond();
    for (const handle of since) await add(handle);
    shop.backend.faults.length = 0;
    for (const happen of [() => {}, showOrder]) {
      happen();
      await restoreSavedCart();
      expect(inBag()).toEqual([shirt, ...since].map((handle) => `${handle} 1`));
    }
  },
);

test('who wants the same again keeps it, on a phone that still shows what another one has paid', async () => {
  await add(tie);
  const shown = bag();
  await shop.run({ action: 'START_CHECKOUT' });
  await buy(shown);
  await hearOfOrder();
  await restoreSavedCart();
  switchPhone(shown);
  await add(tie);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`]);
});

const takeMore = (quantity: number) =>
  shop.run({
    action: 'MANAGE_CART',
    params: { lineItemsToUpdate: [{ id: bag().lines.nodes[0]?.id, quantity }] },
  });

test('of a garment that was paid, those that were wanted since are left, on each phone', async () => {
  await add(tie);
  const others = bag();
  const showOrder = await pay();
  await passSecond();
  await takeMore(3);
  const grown = bag();
  showOrder();
  for (const cart of [grown, others, grown]) {
    switchPhone(cart);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tie} 2`]);
  }
  await shop.run({ action: 'MANAGE_CART', params: { lineItemsToRemove: [bag().lines.nodes[0]?.id] } });
  switchPhone(grown);
  await restoreSavedCart();
  expect(inBag()).toEqual([]);
});

test('a bag that has taken over a garment loses only the pieces that were paid with the one before', async () => {
  await add(tie);
  const paid = bag();
  await beginInWeb();
  await restoreSavedCart();
  const line = bag().lines.nodes.find(({ merchandise }) => merchandise.product.handle === tie);
  await passSecond();
  await shop.run({ action: 'MANAGE_CART', params: { lineItemsToUpdate: [{ id: line?.id, quantity: 3 }] } });
  await buy(paid);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`, `${tie} 2`]);
});

test.each([[[]], [['long-staple-crew-t-shirt']]])(
  'what was paid with another bag leaves before the checkout opens, though no bag can be read: with %j added since',
  async (since) => {
    await add(tie);
    const paid = bag();
    await beginInWeb();
    await restoreSavedCart();
    await buy(paid);
    shop.backend.faults.push({ match: '/graphql', sent: 'query CurrentCart', status: 500 });
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
    for (const handle of since) await add(handle);
    await shop.run({ action: 'START_CHECKOUT' });
    shop.backend.faults.length = 0;
    expect(inBag()).toEqual([shirt, ...since].map((handle) => `${handle} 1`));
  },
);

test('nothing is sold again that another phone has paid with the next bag, though no bag can be read', async () => {
  await add(tie);
  const own = bag();
  await beginInWeb();
  await restoreSavedCart();
  await buy(bag());
  switchPhone();
  await add(shirt);
  switchPhone(own);
  shop.backend.faults.push({ match: '/graphql', sent: 'query CurrentCart', status: 500 });
  shop.dispatched.length = 0;
  for (let tap = 0; tap < 4; tap += 1) await shop.run({ action: 'START_CHECKOUT' });
  shop.backend.faults.length = 0;
  expect(inBag()).toEqual([]);
  expect(shop.dispatched.map(({ action }) => action)).not.toContain('OPEN_INAPP_PAGE');
});

test('a bag that the shop still has leaves with the order that shows, and what has come into it since stays', async () => {
  await add(tie);
  const showOrder = await pay();
  await passSecond();
  await add(shirt);
  const paid = bag();
  showOrder();
  await restoreSavedCart();
  expect([inBag(), savedId()]).toEqual([[`${shirt} 1`], bag().id]);
  expect(bag().id).not.toBe(paid.id);
  await add(tie);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
});
