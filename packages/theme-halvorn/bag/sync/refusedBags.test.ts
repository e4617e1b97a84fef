import { appStorageApi } from '@plovista/core/state/appStorage';
import { accountActions } from '@plovista/shopify/actions/account/accountActions';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { sessionActions } from '@plovista/shopify/actions/session/sessionActions';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { openAccount } from '../../../../local-backend/shopify/customers/account';
import { saveBag } from '../../../../local-backend/shopify/customers/savedBag';
import { placeOrder } from '../../../../local-backend/shopify/orders/place';
import { setSettings } from '../../settings';
import { addTo, bag, inBag, switchPhone } from '../testing/switchPhone';
import { restoreSavedCart } from './bagSync';
import { followBag } from './followBag';
import { leaveBag } from './leftBags';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const shop = openShop({ ...accountActions, ...cartActions, ...loginActions, ...sessionActions });
const add = addTo(shop);
const tie = 'silk-knit-tie';
const shirt = 'white-oxford-button-down-shirt';

const metafields = (): Record<string, string> => shop.customer().metafields;

/** The bag that the web store has saved with the customer. */
function saveShirt(): string {
  saveBag(shop.records, shop.customer(), [{ handle: shirt, attributes: {} }]);
  return metafields()['custom.cart_id'] ?? '';
}

beforeAll(followBag);
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  switchPhone();
  setSettings({});
});

afterEach(() => {
  jest.restoreAllMocks();
  appStorageApi().setState({ user: {} });
});

/** The bag is saved anew, and a logout does not lose it. */
async function expectSharedBag(): Promise<void> {
  expect(metafields()['custom.cart_id']).toBe(bag().id);
  await shop.run({ action: 'LOGOUT' });
  // What a logout has to leave on the phone was not saved in time.
  expect(appStorageApi().getState().leftBags ?? []).toEqual([]);
  switchPhone();
  await shop.login();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`]);
}

test.each(['garbage', 'null', 'gid://shopify/Product/1', 'gid://shopify/Cart/unknown'])(
  'a saved id that is none of a cart gives way to the phone’s: %s',
  async (id) => {
    metafields()['custom.cart_id'] = id;
    await shop.login();
    await add(tie);
    await restoreSavedCart();
    await expectSharedBag();
  },
);

test('a saved bag that nobody can change gives way to the phone’s', async () => {
  await add(tie);
  const refusal = { code: 'INVALID', field: ['cartId'], message: 'The cart does not exist.' };
  const body = { data: { cartLinesAdd: { cart: null, userErrors: [refusal], warnings: [] } } };
  shop.backend.faults.push({ match: '/graphql', sent: `"cartId":"${saveShirt()}"`, status: 200, body });
  await shop.login();
  await restoreSavedCart();
  await expectSharedBag();
});

/** Has a rule of the shop's own refuse every line, and all else be done. Gives what ends that. */
function refuseLines(field: string[] | null, message: string): () => void {
  const send = globalThis.fetch;
  const line = jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    const text = String(options?.body);
    if (!text.includes('"shouldAddLines":true')) return send(url, options);
    const body = text.replace('"shouldAddLines":true', '"shouldAddLines":false');
    const answer = await (await send(url, { ...options, body })).json();
    const refusal = { code: 'VALIDATION_CUSTOM', field, message };
    const cartLinesAdd = { cart: null, userErrors: [refusal], warnings: [] };
    return new Response(JSON.stringify({ data: { ...answer.data, cartLinesAdd } }));
  });
  return () => line.mockRestore();
}

test.each([
  ['the bag', null, 'At most one garment at a time.'],
  ['its lines', ['lines'], 'This bag is too large.'],
  ['one of them', ['lines', '0', 'merchandiseId'], 'No ties with shirts.'],
])(
  'two bags that a rule of the shop about %s keeps apart stay, and the shopper reads why',
  async (_, field, message) => {
    await add(tie);
    const saved = saveShirt();
    const allow = refuseLines(field, message);
    await shop.login();
    await restoreSavedCart();
    await restoreSavedCart();
    expect([inBag(), metafields()['custom.cart_id']]).toEqual([[`${tie} 1`], saved]);
    expect(shop.messages()).toEqual([`Your saved bag can’t be added to this one: ${message}`]);
    allow();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
  },
);

test('a bag that the shop keeps apart from the saved one waits for its customer after a logout', async () => {
  await add(tie);
  saveShirt();
  const allow = refuseLines(['lines'], 'This bag is too large.');
  await shop.login();
  await restoreSavedCart();
  await shop.run({ action: 'LOGOUT' });
  expect(getCart()).toBeNull();

  const next = { email: 'ada@home.example', password: 'linen-and-tea' };
  openAccount(shop.records, { ...next, firstName: 'Ada', lastName: 'Lace' });
  await shop.login(next.email);
  await restoreSavedCart();
  expect(inBag()).toEqual([]);
  await shop.run({ action: 'LOGOUT' });

  await shop.login();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`]);
  allow();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
  switchPhone();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
});

test.each([
  ['comes back with its customer', false, [`${tie} 1`]],
  ['stays away once it was bought', true, []],
])(
  'a bag that could not be saved before a logout %s',
  async (_, isBought, expected) => {
    await shop.login();
    shop.backend.faults.push({ match: '/updateCartMetadata', status: 500 });
    await add(tie);
    const record = shop.records.carts.get(bag().id);
    await shop.run({ action: 'LOGOUT' });
    shop.backend.faults.length = 0;
    if (isBought && record)
      placeOrder(shop.records, record, { email: 'arjun@halvorn.example', isPaid: true });
    await shop.login();
    await restoreSavedCart();
    expect(inBag()).toEqual(expected);
  },
  15_000,
);

test('a bag that was not saved when the login ran out waits while another customer is there', async () => {
  const next = { email: 'ada@home.example', password: 'linen-and-tea' };
  openAccount(shop.records, { ...next, firstName: 'Ada', lastName: 'Lace' });
  const logIn = (username: string) =>
    shop.run({
      action: 'LOGIN_USER',
      params: { username, password: next.password, ignoreLoginRedirect: true },
    });
  const accessToken = await shop.login();
  shop.backend.faults.push({ match: '/updateCartMetadata', status: 500 });
  await add(tie);
  shop.records.sessions.delete(accessToken);
  await shop.run({ action: 'CHECK_LOGIN_EXPIRED' });
  shop.backend.faults.length = 0;
  await logIn(next.email);
  await restoreSavedCart();
  expect(inBag()).toEqual([]);
  await shop.run({ action: 'LOGOUT' });
  await logIn(shop.customer().email);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`]);
});

describe('a bag that waits on the phone', () => {
  /** Has the phone keep the bag for its customer, who is there again. */
  async function leaveAndLogin(): Promise<void> {
    await add(tie);
    const cart = bag();
    switchPhone();
    const customerId = shop.customer().id;
    appStorageApi().setState({ leftBags: [{ customerId, cart }] });
    await shop.login();
  }

  test('and the first garment of a new one, which is on its way as it comes back, both stay', async () => {
    shop.backend.faults.push({ match: '/graphql', sent: 'cartCreate', delay: 500 });
    await leaveAndLogin();
    await Promise.all([add(shirt), restoreSavedCart()]);
    shop.backend.faults.length = 0;
    await restoreSavedCart();
    expect(inBag().sort()).toEqual([`${tie} 1`, `${shirt} 1`].sort());
  });

  test('brings nothing twice that a newer bag of its customer has taken over', async () => {
    await add(tie);
    const cart = bag();
    await shop.login();
    await restoreSavedCart();
    await shop.run({ action: 'LOGOUT' });
    shop.records.carts.delete(cart.id);
    await add(tie);
    metafields()['custom.cart_id'] = bag().id;
    switchPhone();
    appStorageApi().setState({ leftBags: [{ customerId: shop.customer().id, cart }] });
    await shop.login();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tie} 1`]);
  });

  test.each([{}, { lines: { nodes: [null] } }])('does no harm when it can’t be read: %j', async (rest) => {
    const cart = { id: 'gid://shopify/Cart/unknown', ...rest } as unknown as ShopifyCart;
    appStorageApi().setState({ leftBags: [{ customerId: shop.customer().id, cart }] });
    await shop.login();
    await restoreSavedCart();
    await add(shirt);
    expect(inBag()).toEqual([`${shirt} 1`]);
  });

  test('is kept without its buyer, also when an earlier version has stored none', async () => {
    await add(tie);
    await shop.login();
    const { buyerIdentity: _, ...cart } = bag();
    saveCart(cart as ShopifyCart);
    leaveBag();
    expect(appStorageApi().getState().leftBags).toMatchObject([{ cart: { id: cart.id, buyerIdentity: {} } }]);
  });

  test('goes with the account of its customer, and no other does', async () => {
    await add(tie);
    const cart = bag();
    switchPhone();
    await shop.login();
    await restoreSavedCart();
    const others = {
      customerId: 'gid://shopify/Customer/1',
      cart: { ...cart, id: 'gid://shopify/Cart/other' },
    };
    appStorageApi().setState({ leftBags: [{ customerId: shop.customer().id, cart }, others] });
    await shop.run({ action: 'DELETE_ACCOUNT' });
    expect(
      appStorageApi()
        .getState()
        .leftBags?.map(({ customerId }) => customerId),
    ).toEqual([others.customerId]);
  });
});
