import { analytics } from '@plovista/core/analytics/analytics';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { shop as catalogue } from '@plovista/platform/shop';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { sessionActions } from '@plovista/shopify/actions/session/sessionActions';
import { allChangesMade } from '@plovista/shopify/data/cart/change/cartQueue';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import { openShop } from '@plovista/shopify/testing/openShop';
import { focusManager } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { addTo } from '../testing/switchPhone';
import { restoreSavedCart, saveCartIdToCustomer } from './bagSync';
import { followBag } from './followBag';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const shop = openShop({ ...cartActions, ...loginActions, ...sessionActions });
const add = addTo(shop);
const tie = 'silk-knit-tie';
const shirt = 'white-oxford-button-down-shirt';
const tee = 'long-staple-crew-t-shirt';

const savedId = () => shop.customer().metafields['custom.cart_id'];
const savesSent = () => shop.backend.requests.filter(({ url }) => url.endsWith('/updateCartMetadata')).length;
const inBag = () =>
  getCart()?.lines.nodes.map(({ merchandise, quantity }) => `${merchandise.product.handle} ${quantity}`);

/** As if it had never been on this phone. */
const leaveBag = () => appStorageApi().setState({ shopifyCart: null, checkout: null, formerCarts: null });

/** The customer's other phone, which never knew of this one's bag. */
async function onOtherPhone(work: () => Promise<void>): Promise<void> {
  const own = getCart();
  leaveBag();
  await work();
  leaveBag();
  if (own) saveCart(own);
}

async function buy(checkoutUrl: string): Promise<void> {
  const address = { firstName: 'A', lastName: 'M', address1: 'Road 1', city: 'Pune', zip: '411001' };
  const form = { ...address, email: 'arjun@halvorn.example', phone: '+919000000001' };
  await fetch(checkoutUrl, {
    method: 'POST',
    body: new URLSearchParams(form).toString(),
    redirect: 'manual',
  });
}

beforeAll(followBag);
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  appStorageApi().setState({ formerCarts: null, checkedOutId: undefined });
  setSettings({});
});

test('a guest’s bag stays at the first login, and goes along at the next ones', async () => {
  await add(tie);
  expect(savesSent()).toBe(0);
  const logIn = () =>
    shop.run({ action: 'LOGIN_USER' }, { username: 'arjun@halvorn.example', password: 'linen-and-tea' });
  await logIn();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`]);
  expect(savedId()).toBe(getCart()?.id);

  analytics.track('user_logout');
  appStorageApi().setState({ user: {} });
  expect(getCart()).toBeNull();
  await add(shirt, tee);
  await logIn();
  await restoreSavedCart();
  expect(inBag()?.sort()).toEqual([`${tee} 1`, `${tie} 1`, `${shirt} 1`].sort());
  expect(getCart()?.id).toBe(savedId());
});

test('one save tells of a new bag, and changes of it need none', async () => {
  await shop.login();
  await add(tie);
  await add(shirt);
  expect(savedId()).toBe(getCart()?.id);
  expect(savesSent()).toBe(1);
});

test.each<[string, () => Promise<unknown>]>([
  ['the home page', restoreSavedCart],
  ['a logout', () => shop.run({ action: 'LOGOUT' })],
])('a bag that could not be saved stays, and %s saves it', async (_, save) => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  shop.records.carts.clear();
  shop.backend.faults.push({ match: '/halvorn', status: 500 });
  await add(shirt);
  const id = getCart()?.id;
  shop.backend.faults.length = 0;
  expect(inBag()).toEqual([`${shirt} 1`]);
  await save();
  expect(savedId()).toBe(id);
});

test('other phones are told only of a bag that the shop has', async () => {
  const bag = await shop.fillBag(tie);
  shop.records.carts.clear();
  shop.backend.faults.push({ match: '/graphql', sent: 'mutation CartCreate', status: 500 });
  await shop.login();
  await restoreSavedCart();
  expect(savedId()).toBeUndefined();
  shop.backend.faults.length = 0;
  await restoreSavedCart();
  expect(savedId()).toBe(getCart()?.id);
  expect(savedId()).not.toBe(bag.id);
  expect(inBag()).toEqual([`${tie} 1`]);
});

test('who comes back to the app after long finds what the other phone has put into a bag of its own', async () => {
  await shop.login();
  await add(tie);
  await onOtherPhone(async () => {
    shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
    await add(shirt);
    shop.backend.faults.length = 0;
    await saveCartIdToCustomer();
  });
  const clock = jest.spyOn(Date, 'now');
  focusManager.setFocused(false);
  clock.mockReturnValue(Date.now() + 3_600_000);
  focusManager.setFocused(true);
  clock.mockRestore();
  await waitFor(() => expect(inBag()?.sort()).toEqual([`${tie} 1`, `${shirt} 1`].sort()));
});

test('a bag that holds nothing but a note takes no saved one’s place', async () => {
  await shop.login();
  await add(tie);
  const saved = savedId();
  leaveBag();
  await manageShopifyCartMutation({ cartNoteToUpdate: 'Ring twice' });
  await restoreSavedCart();
  expect([savedId(), inBag()]).toEqual([saved, [`${tie} 1`]]);
});

test('two phones that each began a bag end with both', async () => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  await add(shirt);
  expect(inBag()).toEqual([`${tie} 1`, `${shirt} 1`]);
  expect(getCart()?.id).toBe(savedId());
});

test.each([
  ['a guest had the same', 2, 0, 2],
  ['one more comes since the login', 0, 1, 3],
  ['a guest had the same, and one more comes', 2, 1, 3],
])('two ties of the saved bag, where %s, make the right number', async (_, before, since, all) => {
  const ties = (count: number) => shop.fillBag(...Array<string>(count).fill(tie));
  await shop.login();
  await add(tie, tie);
  // The page of the bag has seen that it is saved.
  await restoreSavedCart();
  appStorageApi().setState({ user: {} });
  leaveBag();
  if (before) await ties(before);
  shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', delay: 300, times: 1 });
  await shop.login();
  if (since) await ties(since);
  await restoreSavedCart();
  expect([getCart()?.id, inBag()]).toEqual([savedId(), [`${tie} ${all}`]]);
});

test('of a gift that both bags bring along, one piece stays', async () => {
  const bought = { variantId: shop.variantOf(tie).id, quantity: 1 };
  const gift = { ...bought, customAttributes: [{ key: 'gift_id', value: 'summer' }] };
  const fill = async () => {
    await shop.run({ action: 'MANAGE_CART', params: { lineItemsToAdd: [bought, gift] } });
    await saveCartIdToCustomer();
  };
  await shop.login();
  await onOtherPhone(fill);
  await fill();
  expect(inBag()).toEqual([`${tie} 2`, `${tie} 1`]);
});

test('what a guest brings along comes once, though the answer to that gets lost', async () => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  appStorageApi().setState({ user: {} });
  const bag = await shop.fillBag(tie, shirt);
  shop.loseAnswers(1, 'mutation CartManage');
  await shop.login();
  await restoreSavedCart();
  await restoreSavedCart();
  expect(shop.backend.faults).toMatchObject([{ times: 0 }]);
  expect(getCart()?.id).not.toBe(bag.id);
  expect(inBag()).toEqual([`${tie} 1`, `${shirt} 1`]);
  expect(getCart()?.id).toBe(savedId());
});

test.each([
  ['the shop does not say who the customer is', { match: '/graphql', sent: 'GetUser', status: 500 }],
  ['the saved bag can’t be read', { match: '/graphql', sent: 'query CurrentCart', status: 500 }],
  ['the saved bag takes no lines', { match: '/graphql', sent: 'mutation CartManage', status: 500 }],
])('the bag stays as it is while %s', async (_, fault) => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  await shop.fillBag(shirt);
  shop.backend.faults.push(fault);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`]);
  shop.backend.faults.length = 0;
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`, `${shirt} 1`]);
});

test('what the shop no longer sells keeps nothing else out of the saved bag', async () => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  const { variant } = shop.records;
  const gone = shop.variantOf(shirt).id;
  const bag = shop.fillBag(shirt, tee);
  shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
  await bag;
  await saveCartIdToCustomer();
  shop.backend.faults.length = 0;
  shop.records.variant = (id) => (id === gone ? undefined : variant(id));
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`, `${tee} 1`]);
});

test('a bag that was bought elsewhere is empty, one that the shop has lost is not', async () => {
  await shop.login();
  await add(tie);
  shop.records.carts.clear();
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`]);

  await buy(getCart()?.checkoutUrl ?? '');
  await restoreSavedCart();
  expect(getCart()).toBeNull();
});

test.each(['the app', 'the web store'])(
  'a bag of %s that was changed and bought elsewhere does not come back',
  async (origin) => {
    await shop.login();
    await add(tie);
    const bag = shop.records.carts.get(getCart()?.id ?? '');
    if (origin !== 'the app' && bag) bag.attributes = [];
    await restoreSavedCart();
    await add(shirt);
    const seen = getCart();
    const [first, second] = seen?.lines.nodes ?? [];
    const design = { id: first?.id, customAttributes: [{ key: 'Monogram', value: 'AP' }] };
    const params = { lineItemsToUpdate: [design], lineItemsToRemove: [second?.id] };
    await shop.run({ action: 'MANAGE_CART', params });
    await buy(getCart()?.checkoutUrl ?? '');
    if (seen) saveCart(seen);
    await restoreSavedCart();
    expect(getCart()).toBeNull();
  },
);

test('two phones whose bag the shop has lost end with one, which has what either of them has seen', async () => {
  await shop.login();
  await add(tie);
  const others = getCart();
  await add(shirt);
  const own = getCart();
  if (!others || !own) throw new Error('There is no bag');
  shop.records.carts.clear();

  saveCart(others);
  await runShopifyMethod('cartById', others.id);
  await waitFor(() => expect(savedId()).toBe(getCart()?.id));
  expect(savedId()).not.toBe(own.id);

  // It was changed later.
  saveCart({ ...own, updatedAt: '2100-01-01T00:00:00Z' });
  await restoreSavedCart();
  expect([getCart()?.id, inBag()]).toEqual([savedId(), [`${tie} 1`, `${shirt} 1`]]);
});

test('what was paid on this phone does not join the bag that another one has begun', async () => {
  await shop.login();
  await onOtherPhone(() => add(shirt));
  await buy((await shop.fillBag(tie)).checkoutUrl);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`]);
});

test('no checkout opens while the bag is joined with the saved one', async () => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  await shop.fillBag(shirt);
  void restoreSavedCart();
  await allChangesMade();
  expect([getCart()?.id, inBag()]).toEqual([savedId(), [`${tie} 1`, `${shirt} 1`]]);
});

test('a garment that comes into the bag while that joins the saved one stays in it', async () => {
  await shop.login();
  await onOtherPhone(() => add(tie));
  shop.backend.faults.push({ match: '/graphql', sent: 'mutation CartManage', delay: 200, times: 1 });
  await shop.fillBag(tee);
  const { requests } = shop.backend;
  await waitFor(() => expect(requests.at(-1)?.body).toContain('mutation CartManage'));
  await add(shirt);
  expect([getCart()?.id, inBag()]).toEqual([savedId(), [`${tie} 1`, `${tee} 1`, `${shirt} 1`]]);
});

test('what was bought elsewhere does not come back with the next thing that is put in', async () => {
  await shop.login();
  await add(tie);
  await buy(getCart()?.checkoutUrl ?? '');
  await add(shirt);
  expect(inBag()).toEqual([`${shirt} 1`]);
});

test('who buys one piece at once keeps the bag, though the shop loses it later', async () => {
  await shop.login();
  await add(tie, tie, shirt, tee);
  const own = getCart();
  leaveBag();
  await buy((await shop.fillBag(tie)).checkoutUrl);
  saveCart(own);
  shop.records.carts.clear();
  await add(tee);
  expect(inBag()).toEqual([`${tie} 2`, `${shirt} 1`, `${tee} 2`]);
});

test('of a restored bag only the web store’s membership changes', async () => {
  const { membershipVariant, webMembership } = catalogue.catalogue;
  setSettings({ web_membership_id: webMembership, membership_product_variant: membershipVariant });
  await shop.login();
  const sold = shop.records.products.find(({ id }) => id === webMembership)?.handle ?? '';
  await add(tie, tie, sold);
  await restoreSavedCart();
  expect(getCart()?.lines.nodes.map(({ merchandise, quantity }) => [merchandise.id, quantity])).toEqual([
    [shop.variantOf(tie).id, 2],
    [membershipVariant, 1],
  ]);
});
