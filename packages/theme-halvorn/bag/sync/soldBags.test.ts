import { appStorageApi } from '@plovista/core/state/appStorage';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { clearCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { addTo, bag, inBag, passSecond, switchPhone } from '../testing/switchPhone';
import { restoreSavedCart, saveCartIdToCustomer } from './bagSync';
import { followBag } from './followBag';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const shop = openShop({ ...cartActions, ...loginActions });
const add = addTo(shop);
const tie = 'silk-knit-tie';
const shirt = 'white-oxford-button-down-shirt';
const tee = 'long-staple-crew-t-shirt';

/** What the shop keeps with the customer. */
const metafields = (): Record<string, string> => shop.customer().metafields;

async function buy({ checkoutUrl }: ShopifyCart): Promise<void> {
  const address = { firstName: 'A', lastName: 'M', address1: 'Road 1', city: 'Pune', zip: '411001' };
  const form = { ...address, email: 'arjun@halvorn.example', phone: '+919000000001' };
  const body = new URLSearchParams(form).toString();
  await fetch(checkoutUrl, { method: 'POST', body, redirect: 'manual' });
}

beforeAll(followBag);
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  appStorageApi().setState({ formerCarts: null, checkedOutId: undefined });
  setSettings({});
  await shop.login();
});

test.each([
  ['the web store has made', false],
  ['an earlier version of the app has stored', true],
])('a bag that %s stays sold, though it has no mark', async (_, isStored) => {
  await add(tie);
  const record = shop.records.carts.get(bag().id);
  if (record) record.attributes = [];
  switchPhone(isStored ? { ...bag(), attributes: [] } : undefined);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${tie} 1`]);
  await buy(bag());
  await restoreSavedCart();
  expect(inBag()).toEqual([]);
});

test('when two phones have made a forgotten bag again, what one of them buys leaves the other', async () => {
  await add(tie);
  const forgotten = bag();
  shop.records.carts.clear();
  shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
  await add(shirt);
  const others = bag();
  shop.backend.faults.length = 0;

  switchPhone(forgotten);
  await restoreSavedCart();
  expect([bag().id === others.id, inBag()]).toEqual([false, [`${tie} 1`]]);
  await buy(bag());
  switchPhone(others);
  await restoreSavedCart();
  expect(inBag()).toEqual([`${shirt} 1`]);
});

test('lines that wait for a second request are not taken for removed ones when that gets lost', async () => {
  await add(tie);
  switchPhone();
  shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
  await shop.fillBag(shirt, tee);
  await saveCartIdToCustomer();
  shop.backend.faults.length = 0;

  const { variant, node } = shop.records;
  const gone = shop.variantOf(shirt).id;
  shop.records.variant = (id) => (id === gone ? undefined : variant(id));
  shop.records.node = (id) => (id === gone ? undefined : node(id));
  const send = globalThis.fetch;
  let changes = 0;
  const line = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    if (String(request[1]?.body).includes('mutation CartManage')) changes += 1;
    if (changes === 2) throw new Error('lost');
    return send(...request);
  });
  await restoreSavedCart();
  line.mockRestore();
  await restoreSavedCart();
  Object.assign(shop.records, { variant, node });
  expect(inBag()).toEqual([`${tie} 1`, `${tee} 1`]);
});

test('what two phones bring at the same moment comes once, though the later one hears no answer', async () => {
  await add(tie);
  const saved = bag();
  switchPhone();
  shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
  await shop.fillBag(shirt, tee);
  await saveCartIdToCustomer();
  shop.backend.faults.length = 0;

  const send = globalThis.fetch;
  const line = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    if (!String(request[1]?.body).includes('mutation CartManage')) return send(...request);
    // The other phone has the same bag, and sends the same.
    await send(...request);
    await send(...request);
    throw new Error('lost');
  });
  await restoreSavedCart();
  line.mockRestore();
  expect(bag().id).not.toBe(saved.id);
  await restoreSavedCart();
  expect([bag().id, inBag()]).toEqual([saved.id, [`${tie} 1`, `${shirt} 1`, `${tee} 1`]]);
});

describe('a bag of the web store that has taken over the phone’s', () => {
  async function takeOver() {
    await add(tie);
    const phones = bag();
    const { user } = appStorageApi().getState();
    switchPhone();
    appStorageApi().setState({ user: {} });
    await add(shirt);
    metafields()['custom.cart_id'] = bag().id;
    switchPhone(phones);
    appStorageApi().setState({ user });
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
    return { phones, web: bag() };
  }

  test('takes what was sold with it along', async () => {
    const { phones, web } = await takeOver();
    await buy(web);
    switchPhone(phones);
    await restoreSavedCart();
    expect(inBag()).toEqual([]);
  });

  test('was sold, and the phone’s keeps the same once it is wanted again', async () => {
    const { phones, web } = await takeOver();
    await buy(web);
    switchPhone(phones);
    await add(tee);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tee} 1`]);
    const wanted = [`${tee} 1`, `${tie} 1`];
    await add(tie);
    delete metafields()['custom.cart_id'];
    await restoreSavedCart();
    expect(inBag()).toEqual(wanted);
    const others = bag();
    switchPhone();
    await restoreSavedCart();
    expect(inBag()).toEqual(wanted);
    shop.records.carts.clear();
    await restoreSavedCart();
    expect(inBag()).toEqual(wanted);
    await add(shirt);
    await buy(bag());
    switchPhone(others);
    await restoreSavedCart();
    expect(inBag()).toEqual([]);
  });

  test('loses what the phone has paid meanwhile', async () => {
    const { phones } = await takeOver();
    switchPhone(phones);
    await buy(phones);
    clearCart();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);
  });

  test('loses it also when another phone looks first, and keeps the same once it is wanted again', async () => {
    const { phones, web } = await takeOver();
    await buy(phones);
    switchPhone(web);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`]);
    await add(tie);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
  });

  test('can give way to the phone’s again, whose lines can still be changed', async () => {
    const { phones, web } = await takeOver();
    shop.records.carts.delete(web.id);
    metafields()['custom.cart_id'] = phones.id;
    await restoreSavedCart();
    expect(bag().id).toBe(phones.id);
    const lineItemsToUpdate = [{ id: bag().lines.nodes[0]?.id, quantity: 3 }];
    await shop.run({ action: 'MANAGE_CART', params: { lineItemsToUpdate } });
    expect(inBag()).toEqual([`${tie} 3`, `${shirt} 1`]);
  });
});

test('what was sold while a login had ended does not return with the next one', async () => {
  await add(tie);
  const phones = bag();
  await buy(phones);
  const { user } = appStorageApi().getState();
  switchPhone();
  await add(tee);
  const others = bag();
  // The phone has made its old copy again.
  switchPhone({ ...phones, updatedAt: '2020-01-01T00:00:00Z' });
  appStorageApi().setState({ user: {} });
  await add(shirt);
  expect(inBag()).toEqual([`${tie} 1`, `${shirt} 1`]);
  appStorageApi().setState({ user });
  await restoreSavedCart();
  expect([bag().id === others.id, inBag()]).toEqual([true, [`${tee} 1`, `${shirt} 1`]]);
});

test('a garment for which two phones have chosen other designs comes once', async () => {
  const design = async (monogram: string) => {
    const customAttributes = [{ key: 'Monogram', value: monogram }];
    const lineItemsToUpdate = [{ id: bag().lines.nodes[0]?.id, customAttributes }];
    await shop.run({ action: 'MANAGE_CART', params: { lineItemsToUpdate } });
  };
  await add(shirt);
  const forgotten = bag();
  shop.records.carts.clear();
  shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
  await design('AP');
  const others = bag();
  switchPhone(forgotten);
  await design('BP');
  shop.backend.faults.length = 0;
  await saveCartIdToCustomer();
  switchPhone(others);
  await restoreSavedCart();
  expect(bag().lines.nodes.map(({ attributes }) => attributes.map(({ value }) => value))).toEqual([['BP']]);
});

test('a note and a code that were taken off do not come back with another phone’s copy of the bag', async () => {
  await add(tie);
  await manageShopifyCartMutation({ cartNoteToUpdate: 'Ring twice', applyDiscountCode: 'WELCOME10' });
  const forgotten = bag();
  shop.records.carts.clear();
  await restoreSavedCart();
  expect([bag().note, bag().discountCodes.length]).toEqual(['Ring twice', 1]);
  await manageShopifyCartMutation({ cartNoteToUpdate: '', removeDiscountCode: true });
  switchPhone(forgotten);
  await restoreSavedCart();
  expect([bag().note || '', bag().discountCodes]).toEqual(['', []]);
});

test('a failed save is made up for, and a bag that another phone has saved at the same moment is found', async () => {
  await add(tie);
  const others = bag();
  switchPhone();
  delete metafields()['custom.cart_id'];
  shop.backend.faults.push({ match: '/updateCartMetadata', status: 500 });
  await add(shirt);
  expect(metafields()['custom.cart_id']).toBeUndefined();
  shop.backend.faults.length = 0;
  await waitFor(() => expect(metafields()['custom.cart_id']).toBe(bag().id), { timeout: 4000 });

  delete metafields()['custom.cart_id'];
  await add(tee);
  metafields()['custom.cart_id'] = others.id;
  await waitFor(() => expect(inBag()).toEqual([`${tie} 1`, `${shirt} 1`, `${tee} 1`]), { timeout: 4000 });
});

describe('who has bought a garment and wants the same again keeps it', () => {
  test('when another phone still has an earlier state of the bag that was sold', async () => {
    await add(tie);
    const others = bag();
    await passSecond();
    await add(shirt);
    await buy(bag());
    await restoreSavedCart();
    await add(tie);
    switchPhone(others);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${tie} 1`]);
  });

  test('when two phones have made different states of a bag again, and the shop loses that, too', async () => {
    await add(tie);
    const forgotten = bag();
    await passSecond();
    await add(shirt);
    shop.records.carts.clear();
    shop.backend.faults.push({ match: '/graphql', sent: 'GetUser', status: 500 });
    await add(tee);
    const others = bag();
    shop.backend.faults.length = 0;
    switchPhone(forgotten);
    await restoreSavedCart();
    await buy(bag());
    switchPhone(others);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tee} 1`]);
    await add(tie);
    shop.records.carts.clear();
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tee} 1`, `${tie} 1`]);
  });
});

describe('a bag that was begun elsewhere', () => {
  /** Begins one without the customer's phone, and notes it as theirs. */
  async function begin(handle: string): Promise<ShopifyCart> {
    const { user, shopifyCart } = appStorageApi().getState();
    switchPhone();
    appStorageApi().setState({ user: {} });
    const begun = await shop.fillBag(handle);
    metafields()['custom.cart_id'] = begun.id;
    switchPhone(shopifyCart ?? undefined);
    appStorageApi().setState({ user });
    return begun;
  }

  test('loses what was sold with the one that both bags come from, and keeps the same once it is wanted again', async () => {
    await add(tie);
    const sold = bag();
    await begin(shirt);
    await restoreSavedCart();
    const first = bag();
    switchPhone(sold);
    await begin(tee);
    await restoreSavedCart();
    metafields()['custom.cart_id'] = first.id;
    await buy(sold);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tee} 1`]);
    await add(tie);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tee} 1`, `${tie} 1`]);
  });

  test('gets all of one from the web store, also what an order of another one has, too', async () => {
    const phones = await begin(tie);
    const other = await begin(tie);
    for (const { id } of [phones, other]) {
      const record = shop.records.carts.get(id);
      if (record) record.attributes = [];
    }
    switchPhone({ ...phones, attributes: [] });
    await buy(other);
    await begin(shirt);
    await restoreSavedCart();
    expect(inBag()).toEqual([`${shirt} 1`, `${tie} 1`]);
  });

  test('gets nothing of a stranger’s who has taken over the phone meanwhile', async () => {
    const saved = await begin(tie);
    const strangers = await begin(shirt);
    metafields()['custom.cart_id'] = saved.id;
    shop.backend.faults.push({ match: '/graphql', sent: 'query CurrentCart', delay: 300 });
    const { requests } = shop.backend;
    const restored = restoreSavedCart();
    await waitFor(() => expect(requests.at(-1)?.body).toContain('query CurrentCart'));
    appStorageApi().setState({ user: {} });
    saveCart(strangers);
    await restored;
    expect(shop.records.carts.get(saved.id)?.lines).toHaveLength(1);
    expect(bag().id).toBe(strangers.id);
  });
});

test('a start brings the customer’s bag before any page has been reported', async () => {
  await add(tie);
  switchPhone();
  followBag();
  await waitFor(() => expect(inBag()).toEqual([`${tie} 1`]));
});
