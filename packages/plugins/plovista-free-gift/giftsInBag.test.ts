import { handleAction } from '@plovista/app/actions/handleAction';
import { runActions } from '@plovista/app/testing/actions';
import { emitEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { forgetCustomer } from '@plovista/shopify/actions/session/forgetCustomer';
import { allChangesMade } from '@plovista/shopify/data/cart/change/cartQueue';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { productsStore } from '@plovista/shopify/data/catalogue/productsStore';
import { registerShopifyDataSource } from '@plovista/shopify/data/ShopifyDataSource';
import { createRandom, turns } from '@plovista/shopify/testing/chance';
import { directShop } from '@plovista/shopify/testing/directShop';
import type { SentRequest } from '@plovista/shopify/testing/fakeStorefront';
import { freeGift } from './freeGift';

jest.mock('@plovista/core/config/requestConfig', () => ({ requestConfig: async () => ({}) }));
jest.mock('@plovista/platform/storage', () => ({ storage: { get: async () => null, set: async () => {} } }));

const shirt = 'white-oxford-button-down-shirt';
const belt = 'full-grain-leather-belt';
const tie = 'silk-knit-tie';

const slowness = 400;
const random = createRandom(20270109);
type Loss = (request: SentRequest) => boolean;

/** Whose answers don't arrive, one after another. */
let losses: Loss[] = [];
const { requests, variantOf } = directShop(async (_operation, serve) => {
  const request = requests.at(-1);
  await turns(random.upTo(slowness));
  const answered = await serve();
  await turns(random.upTo(slowness));
  if (request && losses[0]?.(request)) {
    losses.shift();
    throw new Error('The answer was lost');
  }
  return answered;
});

const settings = {
  check_on_cart_open: true,
  free_gifts: [
    {
      name: 'Tie',
      status: true,
      type: 'cart_value',
      cart_value_amount: '5000',
      products: [{ product_gid: variantOf(tie).product.id, variant_gid: variantOf(tie).id }],
    },
  ],
};

runActions(cartActions);

beforeAll(async () => {
  registerShopifyDataSource();
  await appStorageRestored;
  for (const handle of [shirt, belt, tie]) variantOf(handle).stock = 100_000;
  await freeGift.activate({ id: freeGift.id, settings });
  appPluginStoreApi().setState({ plugins: { [freeGift.id]: { id: freeGift.id, settings } } });
});

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  requests.length = 0;
  appStorageApi().setState({ user: {}, shopifyCart: null });
});

const run = (action: string, params: UnknownRecord = {}) =>
  handleAction({ action, params }, { pageState: {}, appStorageState: appStorageApi().getState() });
const add = (handle: string, quantity = 1) =>
  run('ADD_TO_CART_V2', { variant: { node: { id: variantOf(handle).id } }, quantity });
/** What the page of the bag does when it opens. */
const openBag = () => emitEvent('shopify-cart-response', { cart: { cart: getCart() ?? null } });

const lines = () => getCart()?.lines.nodes ?? [];
const gifts = () =>
  lines()
    .filter(({ attributes }) => attributes.some(({ key }) => key === 'gift_id'))
    .map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);

test('however soon after an add the bag is opened, a gift is there once before anybody can check out', async () => {
  for (let round = 0; round < 20; round++) {
    appStorageApi().setState({ shopifyCart: null });
    const adds = [add(shirt, 3), add(belt)];
    await turns(random.upTo(2000));
    openBag();
    await turns(random.upTo(2000));
    openBag();
    await allChangesMade();
    expect(gifts()).toEqual([`1 ${tie}`]);
    await Promise.all(adds);
  }
});

const addsGift: Loss = ({ variables }) => JSON.stringify(variables).includes('gift_id');
const readsBag: Loss = ({ query }) => query.startsWith('query CurrentCart');

test.each([
  ['the answer to its request is lost', [addsGift]],
  ['the bag can’t be read after that either', [addsGift, readsBag]],
])('a gift comes once, though %s', async (_name, expected) => {
  losses = [...expected];
  await Promise.all([add(shirt, 3), add(belt), add(belt)]);
  await allChangesMade();
  expect([losses, gifts()]).toEqual([[], [`1 ${tie}`]]);
});

test('what is put into the bag by several lines at once earns its gift at once', async () => {
  const lineItemsToAdd = [shirt, belt].map((handle) => ({ variantId: variantOf(handle).id, quantity: 2 }));
  expect(await run('MANAGE_CART', { lineItemsToAdd })).toMatchObject({ status: 'success' });
  expect(gifts()).toEqual([`1 ${tie}`]);
});

test('a gift that had sold out in the bag is given again', async () => {
  await add(shirt, 3);
  variantOf(tie).stock = 0;
  await add(belt);
  expect(gifts()).toEqual([`0 ${tie}`]);
  variantOf(tie).stock = 100_000;
  await add(belt);
  expect(gifts()).toEqual([`1 ${tie}`]);
});

test('one in reserve takes the place of a gift that has sold out in the bag', async () => {
  const polo = 'navy-pique-polo';
  const [gift, reserve] = [tie, polo].map((handle) => ({
    product_gid: variantOf(handle).product.id,
    variant_gid: variantOf(handle).id,
  }));
  const free_gifts = settings.free_gifts.map((rule) => ({
    ...rule,
    products: [{ ...gift, backup_products: [reserve] }],
  }));
  const use = (own: object) =>
    appPluginStoreApi().setState({ plugins: { [freeGift.id]: { id: freeGift.id, settings: own } } });
  use({ ...settings, free_gifts });
  await add(shirt, 3);
  expect(gifts()).toEqual([`1 ${tie}`]);
  variantOf(tie).stock = 0;
  await add(belt);
  expect(gifts()).toEqual([`1 ${polo}`]);
  variantOf(tie).stock = 100_000;
  use(settings);
  await productsStore.loadProductByIds([variantOf(tie).product.id]);
});

test('after random changes by two phones the bag has the gift that it has earned, and no other', async () => {
  appStorageApi().setState({ user: { id: '1' } });
  await add(shirt);
  let other = getCart();
  const seen = new Set<string>();
  for (let round = 0; round < 40; round++) {
    const own = lines().filter(({ attributes }) => !attributes.some(({ key }) => key === 'gift_id'));
    const count = () => run('UPDATE_CART_V2', { lineItemId: random.pick(own).id, quantity: random.upTo(4) });
    const changes = [];
    for (let step = 0; step < 3; step++) {
      changes.push(own.length === 0 || random.chance(0.3) ? add(random.pick([shirt, belt, tie])) : count());
      if (random.chance(0.3)) openBag();
      await turns(random.upTo(800));
    }
    await Promise.all(changes);
    await allChangesMade();
    const value = lines().reduce(
      (sum, { attributes, merchandise, quantity }) =>
        attributes.some(({ key }) => key === 'gift_id')
          ? sum
          : sum + quantity * Number(merchandise.price.amount),
      0,
    );
    expect(gifts()).toEqual(value >= 5000 ? [`1 ${tie}`] : []);
    seen.add(gifts().join());
    const left = getCart();
    saveCart(other ?? left);
    other = left;
  }
  expect(seen.size).toBe(2);
});

test('a gift stays in no bag alone, and comes into none that was given up', async () => {
  await add(shirt, 3);
  expect(gifts()).toEqual([`1 ${tie}`]);
  await run('UPDATE_CART_V2', { lineItemId: lines()[0]?.id, quantity: 0 });
  expect(lines()).toEqual([]);

  appStorageApi().setState({ user: { id: '1' } });
  for (let round = 0; round < 10; round++) {
    const added = add(shirt, 3);
    await turns(random.upTo(3000));
    openBag();
    forgetCustomer();
    await added;
    await allChangesMade();
    expect(getCart()).toBeNull();
  }
});
