import { takePendingActions } from '@plovista/app/actions/handleAction';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { storage } from '@plovista/platform/storage';
import { configureShop } from '../../../testing/configureShop';
import { directShop } from '../../../testing/directShop';
import type { ShopifyCart } from '../../client/documents/types';
import { registerShopifyDataSource } from '../../ShopifyDataSource';
import { clearCart, getCart } from '../stored/storedCart';
import type { CartUserErrorHandler } from './cartErrors';
import { allChangesMade } from './cartQueue';
import { type Bag, changeInTurn, manageShopifyCartMutation, replaceLostCart } from './changeInTurn';
import { type StoredCartChange, toAttributes } from './changeRecord';

const shirt = 'white-oxford-button-down-shirt';
const polo = 'navy-pique-polo';
const tie = 'silk-knit-tie';
const socks = 'ribbed-cotton-socks';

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
  appStorageApi().setState({ user: {}, country: null, shopifyCart: null });
});

/** What is in the bag on the phone. */
const bag = () =>
  getCart()?.lines.nodes.map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);

const lineOf = (handle: string) => {
  const line = getCart()?.lines.nodes.find(({ merchandise }) => merchandise.product.handle === handle);
  if (!line) throw new Error(`The bag has no "${handle}".`);
  return line.id;
};

const wishes = [
  { key: 'gift', value: 'yes' },
  { key: 'card', value: 'Happy birthday' },
];

/** What tells the cart from others. */
const mark = { key: '_bag', value: expect.stringMatching(/^\w{12}$/) };

/** A shop where the shopper has a shirt and a polo in the bag. */
async function openShopWithBag(meet?: Parameters<typeof directShop>[0]) {
  const opened = directShop(meet);
  const toAdd = (...handles: string[]): StoredCartChange => ({
    lineItemsToAdd: handles.map((handle) => ({ variantId: opened.variantOf(handle).id, quantity: 1 })),
  });
  await manageShopifyCartMutation({ ...toAdd(shirt, polo), cartCustomAttributes: wishes });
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
  expect(takeSent()).toEqual(['CartCreate', 'CartManage']);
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
  [
    'its own attributes gone',
    { cartCustomAttributes: [] },
    { shouldUpdateCartAttributes: true, attributes: [mark] },
  ],
  ['the same attributes', { cartCustomAttributes: wishes, applyDiscountCode: '' }, undefined],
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
    ['with another change waiting', [tie], [`1 ${polo}`, `1 ${tie}`]],
  ])('what the shopper removes stays out, %s', async (_name, waiting, expected) => {
    const { shop, toAdd } = await openShopWithBag();
    shop.carts.clear();
    const results = await Promise.all([
      manageShopifyCartMutation({ lineItemsToRemove: [lineOf(shirt)] }),
      ...waiting.map((handle) => manageShopifyCartMutation(toAdd(handle))),
    ]);
    expect(bag()).toEqual(expected);
    expect(shop.carts.size).toBe(1);
    expect(results.at(-1)?.cart).toEqual(getCart());
  });

  test('all that it held besides comes back, and changes that still name its lines find them', async () => {
    const { shop, toAdd } = await openShopWithBag();
    await manageShopifyCartMutation({ cartNoteToUpdate: 'Ring twice', applyDiscountCode: 'WELCOME10' });
    const [first, second] = [lineOf(shirt), lineOf(polo)];
    shop.carts.clear();
    const results = await Promise.all([
      manageShopifyCartMutation(toAdd(tie)),
      manageShopifyCartMutation({ lineItemsToRemove: [first] }),
      manageShopifyCartMutation({ lineItemsToUpdate: [{ id: second, quantity: 3 }] }),
    ]);
    expect(results.map((result) => result?.userErrors)).toEqual([[], [], []]);
    expect(bag()).toEqual([`3 ${polo}`, `1 ${tie}`]);
    expect(getCart()).toMatchObject({
      attributes: [...wishes, mark, { key: '_bags_before', value: expect.any(String) }],
      note: 'Ring twice',
      discountCodes: [{ code: 'WELCOME10' }],
    });
  });

  test('it is empty from then on where the shop restores none', async () => {
    configureShop({ advanced: { disable_restore_cart: true } });
    const { shop, toAdd } = await openShopWithBag();
    const lost = getCart()?.id ?? '';
    shop.carts.clear();
    await replaceLostCart(lost);
    expect(getCart()).toBeNull();
    await manageShopifyCartMutation(toAdd(tie));
    expect(bag()).toEqual([`1 ${tie}`]);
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
    expect(bag()).toEqual([`0 ${polo}`, `1 ${tie}`]);
  });

  test('a cart that the shop refuses for its past is made without that', async () => {
    const tellsPast = () => JSON.stringify(opened?.requests.at(-1)).includes('_bags_before');
    let opened: Awaited<ReturnType<typeof openShopWithBag>> | undefined;
    opened = await openShopWithBag(async (operation, serve) => {
      if (!opened || operation !== 'CartCreate' || !tellsPast()) return serve();
      const field = ['input', 'attributes', '3', 'value'];
      const userErrors = [{ code: 'INVALID', field, message: 'The value is too long.' }];
      return { data: { cartCreate: { cart: null, userErrors, warnings: [] } } };
    });
    const { shop, takeSent, toAdd } = opened;
    shop.carts.clear();
    expect(await manageShopifyCartMutation(toAdd(tie))).toMatchObject({ userErrors: [] });
    expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`, `1 ${tie}`]);
    expect(takeSent()).toEqual(['CartManage', 'CartCreate', 'CartCreate', 'CartManage']);
    expect(getCart()?.attributes).toEqual([...wishes, mark]);
  });

  test('a change that is refused twice has failed, and the next one finds all that was there', async () => {
    let losses = 2;
    const { shop, toAdd } = await openShopWithBag(async (operation, serve) => {
      if (operation === 'CartManage' && losses-- > 0) shop.carts.clear();
      return serve();
    });
    const results = await Promise.all([shirt, tie].map((handle) => manageShopifyCartMutation(toAdd(handle))));
    expect(results).toEqual([failed, expect.objectContaining({ userErrors: [] })]);
    expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`, `1 ${tie}`]);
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

test('a change is settled on what the ones before it have left', async () => {
  await openShopWithBag();
  const put = (key: string) =>
    changeInTurn(
      {},
      {
        settle: (_asked, { attributes }) => ({
          cartCustomAttributes: [...toAttributes(attributes), { key, value: '1' }],
        }),
      },
    );
  await Promise.all([put('a'), put('b')]);
  expect(getCart()?.attributes.map(({ key }) => key)).toEqual(['gift', 'card', 'a', 'b', '_bag']);
});

test.each([
  ['is answered', 'ok', ['raw,slim', 'slim', '']],
  ['gets lost', 'request', ['raw', '']],
  ['loses its answer', 'answer', ['raw,slim', 'slim', '']],
])('lines follow an addition that %s as another phone has left them', async (_case, fate, expected) => {
  let next = 'ok';
  let answers = 0;
  const { shop, toAdd } = await openShopWithBag(async (operation, serve) => {
    const met = operation === 'CartManage' ? next : 'ok';
    if (met !== 'ok') next = 'ok';
    if (met === 'request') throw new Error('The request was lost');
    const answered = await serve();
    answers += 1;
    if (met === 'answer') throw new Error('The answer was lost');
    return answered;
  });
  /** Marks all lines that are there, beside what they say already. */
  const follow = (_asked: StoredCartChange, { lines }: Bag) =>
    lines.nodes.map(({ id, attributes }) => ({
      id,
      attributes: [...toAttributes(attributes), { key: 'fit', value: 'slim' }],
    }));
  const settle = (asked: StoredCartChange, bag: Bag) => ({
    ...asked,
    lineItemsToUpdate: follow(asked, bag),
  });
  const [first] = [...shop.carts.values()][0]?.lines ?? [];
  if (!first) throw new Error('The bag is empty');
  first.attributes = [{ key: 'hem', value: 'raw' }];
  answers = 0;
  next = fate;
  const result = await changeInTurn(toAdd(tie), { settle, follow });
  expect(result).toMatchObject(fate === 'request' ? failed : { userErrors: [] });
  // Nobody waits for the lines that follow.
  if (fate === 'ok') expect(answers).toBe(1);
  await allChangesMade();
  const said = getCart()?.lines.nodes.map(({ attributes }) => attributes.map(({ value }) => value).join());
  expect(said).toEqual(expected);
});

test('after a lost answer, nothing is sent until the cart could be read', async () => {
  let failing: string[] = [];
  const { toAdd, variantOf } = await openShopWithBag(async (operation, serve) => {
    const answered = await serve();
    if (failing.includes(operation)) throw new Error('The answer was lost');
    return answered;
  });
  const gift = { variantId: variantOf(socks).id, quantity: 1, isExtra: true };
  /** A rule that sees to one piece. */
  const settle = (asked: StoredCartChange, { lines }: Bag): StoredCartChange =>
    lines.nodes.some(({ merchandise }) => merchandise.id === gift.variantId)
      ? asked
      : { ...asked, lineItemsToAdd: [...(asked.lineItemsToAdd ?? []), gift] };

  failing = ['CartManage', 'CurrentCart'];
  expect(await changeInTurn({}, { settle })).toEqual(failed);
  failing = ['CurrentCart'];
  expect(await changeInTurn(toAdd(tie), { settle })).toEqual(failed);
  failing = [];
  await changeInTurn(toAdd(tie), { settle });
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`, `1 ${socks}`, `1 ${tie}`]);
});

test('of what nobody has asked for, one piece stays, though another phone adds it at the same moment', async () => {
  let isElsewhere = false;
  const { toAdd, variantOf } = await openShopWithBag(async (_operation, serve) => {
    if (isElsewhere) await serve();
    isElsewhere = false;
    return serve();
  });
  const gift = { variantId: variantOf(socks).id, quantity: 1, isExtra: true };
  isElsewhere = true;
  await manageShopifyCartMutation({ lineItemsToAdd: [gift] });
  await manageShopifyCartMutation(toAdd(tie));
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${polo}`, `1 ${socks}`, `1 ${tie}`]);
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

test('a garment that is added again takes the place of its line that has sold out, and of no other', async () => {
  let isLost = false;
  const { variantOf } = await openShopWithBag(async (operation, serve) => {
    const answered = await serve();
    if (!isLost || operation !== 'CartManage') return answered;
    isLost = false;
    throw new Error('The answer was lost');
  });
  let time = 0;
  const addTie = async (knot: string) => {
    time += 1;
    const attributes = Object.entries({ knot, _referrerName: `page ${time}`, _timestamp: String(time) }).map(
      ([key, value]) => ({
        key,
        value,
      }),
    );
    const result = await manageShopifyCartMutation({
      lineItemsToAdd: [{ variantId: variantOf(tie).id, quantity: 1, attributes }],
    });
    // Nobody waits for the old line to leave.
    await allChangesMade();
    return result;
  };
  await addTie('plain');
  await addTie('double');
  variantOf(tie).stock = 0;
  const soldOut = [`0 ${tie}`, `0 ${tie}`];
  const others = [`1 ${shirt}`, `1 ${polo}`];
  // Nothing takes the place of what can't be had yet.
  expect((await addTie('plain'))?.userErrors?.[0]?.code).toBe('MERCHANDISE_OUT_OF_STOCK');
  expect(bag()).toEqual([...others, ...soldOut]);

  variantOf(tie).stock = 5;
  await addTie('plain');
  expect(bag()).toEqual([...others, `0 ${tie}`, `1 ${tie}`]);
  isLost = true;
  await addTie('double');
  expect(bag()).toEqual([...others, `1 ${tie}`, `1 ${tie}`]);

  // Of two that are the same, each comes back by itself.
  await addTie('plain');
  variantOf(tie).stock = 0;
  await addTie('plain');
  variantOf(tie).stock = 5;
  const isOut = ({ quantity }: { quantity: number }) => quantity === 0;
  const lines = getCart()?.lines.nodes.filter(isOut) ?? [];
  await Promise.all(
    lines.map(({ id }) => manageShopifyCartMutation({ lineItemsToUpdate: [{ id, quantity: 1 }] })),
  );
  await allChangesMade();
  expect(bag()).toEqual([...others, ...Array(3).fill(`1 ${tie}`)]);

  // Another one that had sold out, too, becomes the same.
  variantOf(tie).stock = 0;
  variantOf(polo).stock = 0;
  await addTie('plain');
  variantOf(tie).stock = 5;
  const [id, variantId] = [lineOf(polo), variantOf(tie).id];
  const attributes = [{ key: 'knot', value: 'double' }];
  await manageShopifyCartMutation({ lineItemsToUpdate: [{ id, variantId, attributes }] });
  await allChangesMade();
  expect(bag()).toEqual([`1 ${shirt}`, `1 ${tie}`, `0 ${tie}`, `0 ${tie}`]);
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

  test.each([
    ['the cart can be read', ['CartManage']],
    ['the shopper adds it again', ['CartManage', 'CurrentCart']],
  ])(
    'what has arrived though its answer got lost is there once, and told as soon as %s',
    async (_case, lost) => {
      let losing: string[] = [];
      const { toAdd } = await openShopWithBag(async (operation, serve) => {
        const answered = await serve();
        if (losing.includes(operation)) throw new Error('The answer was lost');
        return answered;
      });
      losing = lost;
      const first = await manageShopifyCartMutation(toAdd(polo, tie));
      losing = [];
      const told = lost.length === 1 ? first : await manageShopifyCartMutation(toAdd(polo, tie));
      expect(told).toEqual({ cart: getCart(), userErrors: [] });
      expect(bag()).toEqual([`1 ${shirt}`, `2 ${polo}`, `1 ${tie}`]);
      await manageShopifyCartMutation(toAdd(tie));
      expect(bag()).toEqual([`1 ${shirt}`, `2 ${polo}`, `2 ${tie}`]);
    },
  );

  test.each<[string, () => StoredCartChange]>([
    ['a removal', () => ({ lineItemsToRemove: [lineOf(polo)] })],
    ['a number', () => ({ lineItemsToUpdate: [{ id: lineOf(polo), quantity: 3 }] })],
    ['a design', () => ({ lineItemsToUpdate: [{ id: lineOf(polo), customAttributes: wishes }] })],
    ['a code', () => ({ applyDiscountCode: 'WELCOME10' })],
    ['a note', () => ({ cartNoteToUpdate: 'Ring twice' })],
  ])('%s without an answer counts as made if it was', async (_case, ask) => {
    let fate = '';
    await openShopWithBag(async (operation, serve) => {
      if (operation !== 'CartManage') return serve();
      if (fate === 'answer lost') await serve();
      throw new Error(fate);
    });
    fate = 'request lost';
    expect(await manageShopifyCartMutation(ask())).toEqual(failed);
    fate = 'answer lost';
    expect(await manageShopifyCartMutation(ask())).toEqual({ cart: getCart(), userErrors: [] });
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
  const next = { shopifyCart: null };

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
