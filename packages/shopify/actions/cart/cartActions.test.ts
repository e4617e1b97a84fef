import { analytics } from '@plovista/core/analytics/analytics';
import { addFilterByName, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { createPageStateStore } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import partition from 'lodash/partition';
import type { Variant } from '../../../../local-backend/shopify/catalogue/records';
import { getCart } from '../../data/cart/stored/storedCart';
import { shopConfig } from '../../data/shop/shopConfig';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { forgetCustomer } from '../session/forgetCustomer';
import { addBagRule, removeBagRule } from './bagRules';
import { cartActions } from './cartActions';
import type { CartChangeRequest, RequestedLine } from './cartChangeRequest';

const shop = openShop(cartActions);

const track = jest.spyOn(analytics, 'track').mockImplementation();
const logged = jest.spyOn(console, 'error').mockImplementation();

const shirt = 'white-oxford-button-down-shirt';
const polo = 'navy-pique-polo';
const tie = 'silk-knit-tie';

function variantOf(handle: string): Variant {
  const variant = shop.records.products.find((product) => product.handle === handle)?.variants[0];
  if (!variant) throw new Error(`There is no product "${handle}".`);
  return variant;
}

/** A product as a page has it. */
function offer(handle: string) {
  const { id, title, product } = variantOf(handle);
  return { product: { node: { id: product.id, title: product.title } }, variant: { node: { id, title } } };
}

const run = (action: string, params: UnknownRecord = {}) => shop.run({ action, params }, { pageId: 'shelf' });
const add = (handle: string, params: UnknownRecord = {}) =>
  run('ADD_TO_CART_V2', { ...offer(handle), ...params });

const lines = () => getCart()?.lines.nodes ?? [];
const bag = () => lines().map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);
const lineOf = (handle: string) =>
  lines().find(({ merchandise }) => merchandise.product.handle === handle)?.id ?? 'gone';
const attributes = () => getCart()?.attributes.map(({ key, value }) => `${key} ${value}`);

/** The names of the events since the last call. */
const takeEvents = () => track.mock.calls.splice(0).map(([name]) => name);

const triggers = ['manage-cart-before-update', 'manage-cart-after-response', 'cart-after-response'] as const;
const cartFunction = (
  trigger: (typeof triggers)[number],
  change: (request: CartChangeRequest) => CartChangeRequest | undefined,
) => addFilterByName(trigger, 'test', change);

beforeEach(() => {
  configureShop({});
  for (const trigger of triggers) defaultHooks.removeFilter(trigger, 'test');
  jest.clearAllMocks();
});

test('a line comes into the bag, changes and leaves it, and the shop knows which app it came from', async () => {
  createPageStateStore({ pageId: 'cartPageCheckout' })();
  const customAttributes = [{ key: 'Monogram', value: 'AP' }];
  expect(await add(shirt, { customAttributes })).toEqual({ status: 'success', message: 'Added to cart' });
  expect(takeEvents()).toEqual(['cart_created', 'product_added_to_cart']);
  expect(attributes()).toEqual([
    'plovista_platform ios',
    'plovista_checkout_version v3',
    expect.stringMatching(/^app_version ./),
    expect.stringMatching(/^plovista_sdk_version ./),
    expect.stringMatching(/^_bag \w{12}$/),
  ]);

  const change = (params: object) =>
    run('UPDATE_CART_V2', { lineItemId: lineOf(shirt), ...offer(shirt), ...params });
  expect(await change({ quantity: '3' })).toEqual({ status: 'success', message: 'Cart Updated' });
  expect(takeEvents()).toEqual(['cart_updated', 'update_cart']);
  expect(bag()).toEqual([`3 ${shirt}`]);
  expect(lines()[0]?.attributes.map(({ key }) => key)).toEqual(['Monogram', '_plovista']);

  const removed = { node: expect.objectContaining({ id: lineOf(shirt) }) };
  expect(await change({ quantity: 0, showMessage: true })).toBeUndefined();
  // Reports look up there how the garment came into the bag.
  const before = { prevCart: expect.objectContaining({ lineItems: { edges: [removed] } }) };
  expect(track.mock.lastCall?.[2]).toMatchObject(before);
  expect(takeEvents()).toEqual(['cart_updated', 'remove_from_cart']);
  expect(bag()).toEqual([]);
  expect(shop.messages()).toEqual([]);
});

describe('a change that was not made', () => {
  const goDown = () => void shop.backend.faults.push({ match: '/shopify', status: 503 });
  const sellOut = () => {
    variantOf(shirt).stock = 0;
  };
  const line = (quantity: number) => () => ({ ...offer(polo), lineItemId: lineOf(polo), quantity });
  const wrong = 'Something went wrong';

  test.each<[string, () => void, string, () => UnknownRecord, string]>([
    ['an add, with the shop down', goDown, 'ADD_TO_CART_V2', () => offer(shirt), wrong],
    [
      'an add of what is sold out',
      sellOut,
      'ADD_TO_CART_V2',
      () => offer(shirt),
      'White Oxford Button-Down Shirt is sold out.',
    ],
    ['another quantity, with the shop down', goDown, 'UPDATE_CART_V2', line(2), wrong],
    ['a removal, with the shop down', goDown, 'UPDATE_CART_V2', line(0), wrong],
    [
      'several lines, one of them unknown',
      () => {},
      'MANAGE_CART',
      () => ({ lineItemsToAdd: [{ variantId: variantOf(shirt).id }, { variantId: 'x' }] }),
      'This product is no longer available',
    ],
  ])('is never reported as one that was: %s', async (_name, makeTrouble, action, params, message) => {
    await add(polo);
    makeTrouble();
    takeEvents();
    const status = action === 'MANAGE_CART' ? 'error' : 'fail';
    expect(await run(action, params())).toEqual({ status, message });
    expect(shop.messages()).toEqual([]);
    await run(action, { ...params(), showMessage: true });
    expect(shop.messages()).toEqual([message]);
    const events = takeEvents();
    expect(events).toContain('cart_error');
    expect(events.filter((name) => !name.startsWith('cart_'))).toEqual([]);
    expect(bag()).toEqual([`1 ${polo}`]);
  });

  test('is not what the shop says of a line that has sold out before, and that can become something else', async () => {
    await add(tie);
    variantOf(tie).stock = 0;
    const asGift = { customAttributes: [{ key: 'Gift', value: 'yes' }] };
    expect(await add(tie, asGift)).toEqual({ status: 'fail', message: 'Silk Knit Tie is sold out.' });
    expect(await add(shirt)).toEqual({ status: 'success', message: 'Added to cart' });
    expect(await run('UPDATE_CART_V2', { lineItemId: lineOf(shirt), quantity: 2 })).toMatchObject({
      status: 'success',
    });
    expect(bag()).toEqual([`0 ${tie}`, `2 ${shirt}`]);
    const lineItemsToUpdate = [{ id: lineOf(tie), variantId: variantOf(polo).id }];
    expect(await run('MANAGE_CART', { lineItemsToUpdate })).toMatchObject({ status: 'success' });
    expect(bag()).toEqual([`1 ${polo}`, `2 ${shirt}`]);
  });

  test('is told for a line that left with the rest of the bag', async () => {
    await add(polo);
    const lineItemId = lineOf(polo);
    const update = (quantity: number) => run('UPDATE_CART_V2', { ...offer(polo), lineItemId, quantity });
    const lineItemsToUpdate = [{ id: lineItemId, quantity: 2 }];
    // A note begins a new bag, but none with the line.
    const withNote = { lineItemsToUpdate, cartNoteToUpdate: 'Ring twice' };
    const results = await Promise.all([update(0), update(2), run('MANAGE_CART', withNote)]);
    const refusal = { status: 'fail', message: wrong };
    expect(results).toEqual([undefined, refusal, { ...refusal, status: 'error' }]);
  });
});

describe('cart functions', () => {
  const gift = (handle: string) => ({ variantId: variantOf(handle).id, quantity: 1 });

  test('put nothing into the bag of whoever comes after a logout', async () => {
    appStorageApi().setState({ user: { id: '1' } });
    cartFunction('manage-cart-after-response', () => {
      forgetCustomer();
      return { lineItemsToAdd: [gift(tie)] };
    });
    await add(shirt);
    expect(getCart()).toBeNull();
  });

  test('can rewrite a change, and what they add to it does not make it fail', async () => {
    await add(polo);
    variantOf(tie).stock = 0;
    cartFunction('manage-cart-before-update', (request) => {
      request.lineItemsToAdd?.push(gift(tie));
      request.cartCustomAttributes?.push({ key: 'offer', value: 'tie' });
      return { ...request, lineItemsToUpdate: [{ id: 'gone', quantity: 2 }] };
    });
    expect(await add(shirt)).toMatchObject({ status: 'success' });
    expect(bag()).toEqual([`1 ${polo}`, `1 ${shirt}`]);
    expect(attributes()).toContain('offer tie');
    expect(logged).toHaveBeenCalledWith(expect.stringContaining('came along'), [
      expect.objectContaining({ step: 'cartLinesAdd' }),
      expect.objectContaining({ step: 'cartLinesUpdate' }),
    ]);
    variantOf(shirt).stock = 1;
    expect(await add(shirt)).toMatchObject({ status: 'fail' });
  });

  test('can take a line out again, and say why', async () => {
    const message = 'One for each of you';
    cartFunction('manage-cart-before-update', ({ lineItemsToAdd = [], ...request }) => ({
      ...request,
      lineItemsToAdd: lineItemsToAdd.filter(({ variantId }) => variantId !== variantOf(shirt).id),
      messages: [{ message }],
    }));
    expect(await add(shirt)).toEqual({ status: 'fail', message });
    const several = { lineItemsToAdd: [gift(shirt), gift(polo)] };
    expect(await run('MANAGE_CART', several)).toEqual({ status: 'error', message });
    expect(bag()).toEqual([`1 ${polo}`]);
  });

  test('see no list of new lines where there is none', async () => {
    await add(polo);
    const seen: unknown[] = [];
    cartFunction('manage-cart-before-update', (request) => void seen.push(request.lineItemsToAdd));
    await run('UPDATE_CART_V2', { lineItemId: lineOf(polo), quantity: 2 });
    await run('MANAGE_CART', { lineItemsToRemove: [lineOf(polo)] });
    expect(seen).toEqual([undefined, undefined]);
  });

  test('can add a gift once the bag has changed', async () => {
    const after: unknown[] = [];
    cartFunction('manage-cart-after-response', ({ currentCart, ...request }) => {
      const hasGift = currentCart?.lineItems.edges.some(({ node }) => node.variant.id === variantOf(tie).id);
      return { ...request, lineItemsToAdd: hasGift ? [] : [gift(tie)] };
    });
    cartFunction('cart-after-response', (request) => void after.push(request.lineItemsToAdd?.[0]?.variantId));
    expect(await add(shirt, { fromCart: true })).toMatchObject({ status: 'success' });
    expect(bag()).toEqual([`1 ${shirt}`, `1 ${tie}`]);
    expect(after).toEqual([variantOf(tie).id, variantOf(shirt).id]);
    expect(takeEvents()).toEqual(['cart_created', 'cart_updated', 'product_added_to_cart']);

    // Who makes several changes at once says what there is to be.
    await run('MANAGE_CART', { lineItemsToRemove: [lineOf(tie)] });
    expect([bag(), after.length]).toEqual([[`1 ${shirt}`], 2]);
  });

  test.each<[string, () => void, number]>([
    [
      'that is sold out',
      () => {
        variantOf(tie).stock = 0;
      },
      // The last one takes out the empty line.
      3,
    ],
    ['that is never enough', () => {}, 5],
    ['whose request is lost', () => shop.backend.faults.push({ match: '/shopify', status: 503 }), 2],
  ])('take nothing from the shopper’s own change with a gift %s', async (_name, makeTrouble, passes) => {
    cartFunction('manage-cart-after-response', () => {
      makeTrouble();
      return { lineItemsToAdd: [gift(tie)] };
    });
    expect(await add(shirt)).toEqual({ status: 'success', message: 'Added to cart' });
    expect(bag()[0]).toBe(`1 ${shirt}`);
    const changes = shop.backend.requests.filter(({ body }) => /CartManage|CartCreate/.test(body));
    expect(changes).toHaveLength(passes);
  });
});

test('a rule decides on the bag as it is by then, and tells the shopper why', async () => {
  const message = 'One of each, please';
  addBagRule('one-of-each', {
    about: 'limits',
    rule(change, bag) {
      const isIn = ({ variantId }: RequestedLine) =>
        bag.lines.nodes.some(({ merchandise }) => merchandise.id === variantId);
      const [refused, lineItemsToAdd] = partition(change.lineItemsToAdd, isIn);
      const [raised, lineItemsToUpdate] = partition(
        change.lineItemsToUpdate,
        ({ quantity = 1 }) => quantity > 1,
      );
      if (refused.length + raised.length === 0) return change;
      return { ...change, lineItemsToAdd, lineItemsToUpdate, messages: [{ message }] };
    },
  });
  const refusal = { status: 'fail', message };
  expect(await Promise.all([add(shirt), add(polo), add(shirt)])).toMatchObject([
    { status: 'success' },
    { status: 'success' },
    refusal,
  ]);
  expect(await run('UPDATE_CART_V2', { lineItemId: lineOf(shirt), quantity: 2 })).toEqual(refusal);
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`]);
  removeBagRule('one-of-each');
});

test('quick changes keep each other’s attributes, and what is deleted stays deleted', async () => {
  const put = (...cartCustomAttributes: object[]) =>
    run('UPDATE_CART_CUSTOM_ATTRIBUTES', { cartCustomAttributes });
  await Promise.all([put({ key: 'gift', value: 'no' }), put({ key: 'card', value: 'Hello' }), add(shirt)]);
  expect(attributes()).toEqual(expect.arrayContaining(['gift no', 'card Hello']));
  await Promise.all([put({ key: 'card', delete: true }), put({ key: 'gift', value: 'yes' })]);
  expect(attributes()).toContain('gift yes');
  expect(attributes()).toHaveLength(6);
  expect(shop.records.carts.size).toBe(1);
});

test('a quantity that a template failed to give takes no line out', async () => {
  await add(shirt, { quantity: 2 });
  const change = (quantity: string) => run('UPDATE_CART_V2', { lineItemId: lineOf(shirt), quantity });
  await expect(change('two')).rejects.toThrow('"two" is no quantity');
  await change('');
  expect(bag()).toEqual([`1 ${shirt}`]);
});

test('a note changes nothing else, and its failure is told', async () => {
  await add(shirt);
  await run('ADD_ORDER_NOTE', { orderNote: 'Ring twice' });
  expect([getCart()?.note, bag(), attributes()?.length]).toEqual(['Ring twice', [`1 ${shirt}`], 5]);
  expect(shop.messages()).toEqual([]);

  shop.backend.faults.push({ match: '/shopify', status: 503, times: 1 });
  await run('ADD_ORDER_NOTE', { orderNote: 'Ring once' });
  expect(shop.messages()).toEqual(['Error updating order notes']);
  await run('ADD_ORDER_NOTE');
  expect(getCart()?.note).toBe('');
});

test('a shop can keep its bag for customers', async () => {
  configureShop({ enable_cart_force_login: 'true' });
  expect(await add(shirt)).toMatchObject({ status: 'success' });
  configureShop({ enable_cart_force_login: true });
  expect(await add(shirt)).toEqual({ status: 'fail' });
  expect(shop.dispatched.slice(-2).map(({ action }) => action)).toEqual(['SHOW_MESSAGE', 'OPEN_LOGIN_PAGE']);
  expect(bag()).toEqual([`1 ${shirt}`]);
});

test('a bag can be shared as a link, unless it is empty', async () => {
  shopConfig.set({ shop: { primaryDomain: { host: '', sslEnabled: true, url: 'https://halvorn.example' } } });
  expect(await run('SHARE_CART')).toEqual({ status: 'fail', message: 'Cart is empty' });
  await run('MANAGE_CART', {
    lineItemsToAdd: [
      { variantId: variantOf(shirt).id, quantity: 1 },
      { variantId: variantOf(polo).id, quantity: 3 },
    ],
  });
  const numbers = [shirt, polo].map((handle) => variantOf(handle).id.split('/').at(-1));
  const permalink = `https://halvorn.example/cart/${numbers[0]}:1,${numbers[1]}:3?storefront=true`;
  expect(await run('SHARE_CART', { message: 'Look' })).toEqual({ status: 'success', permalink });
  expect(shop.dispatched.at(-1)).toEqual({
    action: 'SHARE_ITEM',
    params: { message: 'Look', url: permalink },
  });
});

test.each([
  ['cleared', () => run('CLEAR_CART')],
  ['left by a guest who logs out', async () => forgetCustomer()],
])(
  'what was asked for before the bag was %s comes no more, what is asked for later does',
  async (_name, leave) => {
    const early = [add(shirt), add(tie)];
    await new Promise(setImmediate);
    await leave();
    const late = add(polo);
    expect(await Promise.all(early)).toEqual([
      expect.objectContaining({ status: 'fail' }),
      expect.objectContaining({ status: 'fail' }),
    ]);
    expect(await late).toMatchObject({ status: 'success' });
    expect(bag()).toEqual([`1 ${polo}`]);
  },
);
