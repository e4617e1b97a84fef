import { takePendingActions } from '@plovista/app/actions/handleAction';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { storage } from '@plovista/platform/storage';
import { configureShop } from '../../testing/configureShop';
import { directShop } from '../../testing/directShop';
import type { ShopifyCart } from '../client/documents/types';
import { registerShopifyDataSource } from '../ShopifyDataSource';
import type { StoredCartChange } from './cartChange';
import type { CartUserErrorHandler } from './cartErrors';
import { manageShopifyCartMutation } from './manageShopifyCart';
import { clearCart, getCart, getRestoreCart } from './storedCart';

const shirt = 'white-oxford-button-down-shirt';
const polo = 'navy-pique-polo';
const tie = 'silk-knit-tie';

beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
});

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});

afterEach(() => {
  jest.restoreAllMocks();
  appPluginStoreApi().setState({ plugins: {} });
  appStorageApi().setState({ user: {}, country: null, shopifyCart: null, shopifyCartRestore: null });
});

/** What is in the bag on the phone. */
const bag = () =>
  getCart()?.lines.nodes.map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);

const lineOf = (handle: string) => {
  const line = getCart()?.lines.nodes.find(({ merchandise }) => merchandise.product.handle === handle);
  if (!line) throw new Error(`The bag has no "${handle}".`);
  return line.id;
};

/** A shop where the shopper has a shirt and a polo in the bag. */
async function openShopWithBag(meet?: Parameters<typeof directShop>[0]) {
  const opened = directShop(meet);
  const toAdd = (...handles: string[]): StoredCartChange => ({
    lineItemsToAdd: handles.map((handle) => ({ variantId: opened.variantOf(handle).id, quantity: 1 })),
  });
  await manageShopifyCartMutation({
    ...toAdd(shirt, polo),
    cartCustomAttributes: [
      { key: 'gift', value: 'yes' },
      { key: 'card', value: 'Happy birthday' },
    ],
  });
  opened.takeSent();
  return { ...opened, toAdd };
}

const failed = { errors: [{ message: 'Something went wrong' }] };

test('two adds at once make one cart, which survives a restart', async () => {
  const { shop, takeSent, variantOf } = directShop();
  const results = await Promise.all(
    [shirt, polo].map((handle) =>
      manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variantOf(handle).id, quantity: 1 }] }),
    ),
  );
  expect(takeSent()).toEqual(['CartCreate', 'cartBuyerIdentityUpdate', 'CartManage']);
  expect(shop.carts.size).toBe(1);
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`]);
  expect(results.map((result) => result?.cart?.id)).toEqual([getCart()?.id, getCart()?.id]);

  await new Promise((resolve) => setTimeout(resolve, 5));
  await jest.isolateModulesAsync(async () => {
    jest.doMock('@plovista/platform/storage', () => ({ storage }));
    const next =
      require('@plovista/core/state/appStorage') as typeof import('@plovista/core/state/appStorage');
    await next.appStorageRestored;
    expect(next.appStorageApi().getState().shopifyCart).toEqual(getCart());
  });
});

test.each<[string, StoredCartChange, object | undefined]>([
  ['a note that is cleared', { cartNoteToUpdate: '' }, { shouldUpdateCartNote: true, note: '' }],
  ['no more codes', { removeDiscountCode: true }, { shouldUpdateDiscountCodes: true, discountCodes: [] }],
  ['one code', { applyDiscountCode: 'A' }, { shouldUpdateDiscountCodes: true, discountCodes: ['A'] }],
  ['an attribute less', { cartCustomAttributes: [] }, { shouldUpdateCartAttributes: true, attributes: [] }],
  [
    'the same attributes',
    { cartCustomAttributes: (current) => [...current], applyDiscountCode: '' },
    undefined,
  ],
])('asks only for what changes: %s', async (_name, change, asked) => {
  const { requests } = await openShopWithBag();
  const result = await manageShopifyCartMutation(change);
  const isOn = ([name, value]: [string, unknown]) => name.startsWith('should') && value;
  const steps = requests.flatMap(({ variables }) => Object.entries(variables).filter(isOn));
  expect(steps).toHaveLength(asked ? 1 : 0);
  expect(requests[0]?.variables).toEqual(asked && expect.objectContaining(asked));
  expect(result?.cart).toEqual(asked && getCart());
});

describe('when the shop has forgotten the cart', () => {
  test.each([
    ['by itself', [], [`1 ${polo}`]],
    ['with another change waiting', [tie], [`1 ${tie}`, `1 ${polo}`]],
  ])('what the shopper removes stays out, %s', async (_name, waiting, expected) => {
    const { shop, toAdd } = await openShopWithBag();
    shop.carts.clear();
    const results = await Promise.all([
      manageShopifyCartMutation({ lineItemsToRemove: [lineOf(shirt)] }),
      ...waiting.map((handle) => manageShopifyCartMutation(toAdd(handle))),
    ]);
    expect(bag()).toEqual(expected);
    expect(shop.carts.size).toBe(1);
    expect(results.map((result) => result?.cart)).toEqual(results.map(() => getCart()));
    expect(getRestoreCart()).toBeNull();
  });

  test.each<[string, StoredCartChange['cartCustomAttributes'], string[]]>([
    [
      'a plain list gets the keys that it lacks',
      [{ key: 'gift', value: 'no' }],
      ['gift no', 'card Happy birthday'],
    ],
    [
      'a function has the last word',
      (current) => current.filter(({ key }) => key !== 'gift'),
      ['card Happy birthday'],
    ],
  ])('its attributes come back: %s', async (_name, cartCustomAttributes, expected) => {
    const { shop } = await openShopWithBag();
    shop.carts.clear();
    await manageShopifyCartMutation({ cartCustomAttributes });
    expect(getCart()?.attributes.map(({ key, value }) => `${key} ${value}`)).toEqual(expected);
  });

  test('a line that is no longer sold is left behind, and one that is sold out is no fault of the change', async () => {
    const { shop, toAdd, variantOf } = await openShopWithBag();
    const { variant } = shop;
    const gone = variantOf(shirt).id;
    shop.variant = (id) => (id === gone ? undefined : variant(id));
    variantOf(polo).stock = 0;
    shop.carts.clear();
    expect(await manageShopifyCartMutation(toAdd(tie))).toMatchObject({
      cart: { totalQuantity: 1 },
      userErrors: [],
    });
    expect(bag()).toEqual([`1 ${tie}`]);
  });

  test('a change that is refused twice has failed', async () => {
    const { shop, toAdd } = await openShopWithBag(async (operation, serve) => {
      if (operation === 'CartManage') shop.carts.clear();
      return serve();
    });
    const results = await Promise.all([shirt, tie].map((handle) => manageShopifyCartMutation(toAdd(handle))));
    expect(results).toEqual([failed, expect.objectContaining({ userErrors: [] })]);
  });
});

test('lines that can’t be read hide no others', async () => {
  const { shop } = await openShopWithBag(async (operation, serve) => {
    const answer = await serve();
    if (operation !== 'CartManage') return answer;
    const { cart } = Object.values(answer.data as Record<string, { cart: ShopifyCart }>)[0] ?? {};
    const nodes = cart?.lines.nodes ?? [];
    const broken = [
      null,
      { ...nodes[0], merchandise: null },
      { ...nodes[0], merchandise: { product: null } },
    ];
    Object.assign(cart?.lines ?? {}, { nodes: [...broken, ...nodes] });
    return answer;
  });
  await manageShopifyCartMutation({ cartNoteToUpdate: 'Ring twice' });
  expect(getCart()?.note).toBe('Ring twice');
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`]);
  expect(shop.carts.size).toBe(1);
});

test('quick changes of the attributes build on each other', async () => {
  await openShopWithBag();
  const put = (key: string) =>
    manageShopifyCartMutation({ cartCustomAttributes: (current) => [...current, { key, value: '1' }] });
  await Promise.all([put('a'), put('b')]);
  expect(getCart()?.attributes.map(({ key }) => key)).toEqual(['gift', 'card', 'a', 'b']);
});

test('what is refused or sold out is told with its step, and the rest is done', async () => {
  const { toAdd, variantOf } = await openShopWithBag();
  variantOf(tie).stock = 0;
  const results = [
    await manageShopifyCartMutation({ ...toAdd(tie), cartNoteToUpdate: 'Ring twice' }),
    await manageShopifyCartMutation({
      lineItemsToUpdate: [{ id: 'gone', quantity: 2 }],
      cartNoteToUpdate: 'Ring once',
    }),
  ];
  clearCart();
  results.push(await manageShopifyCartMutation(toAdd(tie)));
  expect(results).toMatchObject([
    {
      cart: { note: 'Ring twice' },
      userErrors: [{ code: 'MERCHANDISE_OUT_OF_STOCK', step: 'cartLinesAdd' }],
    },
    {
      cart: { note: 'Ring once' },
      userErrors: [{ code: 'INVALID_MERCHANDISE_LINE', step: 'cartLinesUpdate' }],
    },
    { cart: {}, userErrors: [{ code: 'MERCHANDISE_OUT_OF_STOCK', step: 'cartCreate' }] },
  ]);
});

test('lines that another phone has taken out keep nothing from being done to the others', async () => {
  const { shop } = await openShopWithBag();
  const shown = getCart()?.lines.nodes.map(({ id }) => id) ?? [];
  for (const cart of shop.carts.values()) cart.lines.shift();
  expect(await manageShopifyCartMutation({ lineItemsToRemove: shown.slice(0, 1) })).toMatchObject({
    userErrors: [],
  });
  expect(bag()).toEqual([`1 ${polo}`]);

  const lineItemsToUpdate = shown.map((id, place) => ({ id, quantity: 2 * place }));
  expect(await manageShopifyCartMutation({ lineItemsToUpdate })).toMatchObject({ userErrors: [] });
  expect(bag()).toEqual([`2 ${polo}`]);
});

describe('when something fails', () => {
  test('a lost request is a failed change, and the next one runs', async () => {
    let lost = 'CartManage';
    const { toAdd } = await openShopWithBag(async (operation, serve) => {
      if (operation !== lost) return serve();
      lost = '';
      throw new Error('offline at 10.0.0.1');
    });
    const results = await Promise.all([shirt, tie].map((handle) => manageShopifyCartMutation(toAdd(handle))));
    expect(results).toEqual([failed, { cart: getCart(), userErrors: [] }]);
    expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`, `1 ${tie}`]);
  });

  test('a new cart stands, whatever becomes of its address and buyer', async () => {
    configureShop({ advanced: { enable_cart_address_associate: true } });
    appStorageApi().setState({ user: { defaultAddress: { address1: '1 Mill Lane' } } });
    const { takeSent, variantOf } = directShop(async (operation, serve) => {
      if (operation === 'CartCreate') return serve();
      throw new Error('offline');
    });
    const result = await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variantOf(tie).id }] });
    expect(takeSent()).toEqual(['CartCreate', 'cartDeliveryAddressesAdd', 'cartBuyerIdentityUpdate']);
    expect(result).toEqual({ cart: getCart(), userErrors: [] });
    expect(bag()).toEqual([`1 ${tie}`]);
  });

  test('an expired login is renewed, and a plug-in may answer with a change of its own', async () => {
    const { variantOf } = directShop();
    const change = { lineItemsToAdd: [{ variantId: variantOf(tie).id }] };
    appStorageApi().setState({ user: { accessToken: 'expired' } });
    takePendingActions();
    expect(await manageShopifyCartMutation(change)).toEqual({
      errors: [{ message: 'Your session has expired. Please login again.' }],
    });
    expect(takePendingActions().map(({ action }) => action)).toEqual(['CHECK_LOGIN_EXPIRED', 'SHOW_MESSAGE']);

    const asGuest: CartUserErrorHandler = {
      key: 'as-guest',
      if: () => true,
      async handler() {
        appStorageApi().setState({ user: {} });
        return manageShopifyCartMutation(change);
      },
    };
    addFilter('cart-user-error-handlers', 'test', (handlers: CartUserErrorHandler[]) => [
      asGuest,
      ...handlers,
    ]);
    expect(await manageShopifyCartMutation(change)).toMatchObject({ cart: { totalQuantity: 1 } });

    appStorageApi().setState({ user: { accessToken: 'expired' }, shopifyCart: null });
    asGuest.handler = () => Promise.reject(new Error('broken'));
    expect(await manageShopifyCartMutation(change)).toEqual(failed);
    defaultHooks.removeFilter('cart-user-error-handlers', 'test');
  });
});

test('a bag that is emptied while a change is under way stays empty', async () => {
  const { toAdd } = await openShopWithBag(async (operation, serve) => {
    if (operation === 'CartManage') clearCart();
    return serve();
  });
  expect(await manageShopifyCartMutation(toAdd(tie))).toEqual(failed);
  expect(getCart()).toBeNull();
});

describe('a waiting change belongs to whoever asked for it', () => {
  const next = { shopifyCart: null, shopifyCartRestore: null };

  test.each<[string, UnknownRecord, object, boolean, string[] | undefined]>([
    ['a customer who logs out', { id: '1' }, { user: null, ...next }, false, undefined],
    [
      'a customer whose bag the shop loses as they log out',
      { id: '1' },
      { user: null, ...next },
      true,
      undefined,
    ],
    ['a customer who makes way for another', { id: '1' }, { user: { id: '2' }, ...next }, false, undefined],
    ['a guest who logs in', {}, { user: { id: '1' } }, false, [`1 ${shirt}`, `1 ${polo}`, `2 ${tie}`]],
  ])('%s', async (_name, user, then, isLost, expected) => {
    appStorageApi().setState({ user });
    const { shop, toAdd } = await openShopWithBag(async (operation, serve) => {
      if (operation === 'CartManage') {
        appStorageApi().setState(then);
        if (isLost) shop.carts.clear();
      }
      return serve();
    });
    const results = await Promise.all([tie, tie].map((handle) => manageShopifyCartMutation(toAdd(handle))));
    expect(bag()).toEqual(expected);
    expect(shop.carts.size).toBe(isLost ? 0 : 1);
    expect(results.map((result) => Boolean(result?.errors))).toEqual([!expected, !expected]);
  });
});

test('a refused code leaves those of before, also when the next one is already waiting', async () => {
  const { takeSent } = await openShopWithBag();
  const codes = () => getCart()?.discountCodes.map(({ code }) => code);
  await manageShopifyCartMutation({ applyDiscountCode: 'WELCOME10' });
  takeSent();
  await manageShopifyCartMutation({ applyDiscountCode: 'DIWALI25', cartNoteToUpdate: 'Ring twice' });
  expect([codes(), getCart()?.note]).toEqual([['WELCOME10'], 'Ring twice']);
  expect(takeSent()).toEqual(['CartManage', 'cartDiscountCodesUpdate']);
  await Promise.all(
    ['DIWALI25', 'LINEN15', 'EXPRESS'].map((applyDiscountCode) =>
      manageShopifyCartMutation({ applyDiscountCode }),
    ),
  );
  expect(codes()).toEqual(['EXPRESS']);
});

test.each([
  ['of a customer who logs out meanwhile is not left for the next one', { id: '1' }, null, undefined],
  ['of a guest who logs in meanwhile becomes theirs', {}, { id: '1', email: 'a@b.example' }, 'a@b.example'],
])('a new cart %s', async (_name, before, after, email) => {
  appStorageApi().setState({ user: before });
  const { requests, variantOf } = directShop(async (operation, serve) => {
    if (operation === 'CartCreate') appStorageApi().getState().setkeyValue('user', after);
    return serve();
  });
  const result = await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variantOf(tie).id }] });
  expect(bag()).toEqual(email && [`1 ${tie}`]);
  expect(Boolean(result?.errors)).toBe(!email);
  expect(requests[1]?.variables.buyerIdentity).toEqual(email && { email });
});
