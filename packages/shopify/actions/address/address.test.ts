import { wordFor } from '@plovista/app/testing/actions';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionHandler, UnknownRecord } from '@plovista/core/types';
import { waitFor } from '@testing-library/react-native';
import mapValues from 'lodash/mapValues';
import { manageShopifyCartMutation } from '../../data/cart/change/changeInTurn';
import { findDestination, forgetBagAddress } from '../../data/cart/stored/bagAddress';
import { getCart, saveCart } from '../../data/cart/stored/storedCart';
import { getLocalAddress } from '../../data/customer/guestAddress';
import { sessionExpired } from '../../data/format/failureText';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { olderCheckoutActions } from '../cart/olderCheckoutActions';
import { checkoutActions } from '../checkout/checkoutActions';
import { loginActions } from '../login/loginActions';
import { keepFormerCustomer } from '../session/formerCustomer';
import { addressActions } from './addressActions';
import { missedText } from './addressBook';
import { settleAddressBeforeCheckout } from './settleBeforeCheckout';
import { lostAddressText, settleDelivery } from './watchDelivery';

const coreDispatch = jest.fn();
const handlers: Record<string, ActionHandler> = addressActions;
const onPage = mapValues(
  handlers,
  (handler): ActionHandler =>
    (action, deps) =>
      handler(action, { ...deps, coreDispatch }),
);
const shop = openShop({ ...loginActions, ...checkoutActions, ...olderCheckoutActions, ...onPage });
const logged = jest.spyOn(console, 'error').mockImplementation();

beforeEach(() => {
  jest.clearAllMocks();
});

/** As a form holds it. */
const form = {
  email: 'arjun@halvorn.example',
  firstName: 'Arjun',
  lastName: 'Mehta',
  address1: '3 Tailor Street',
  city: 'Pune',
  country: 'IN',
  province: 'MH',
  zip: '411001',
  phone: '+919000000001',
};

const customer = () => shop.records.customers.find(({ email }) => email === form.email);
const book = () => customer()?.addresses ?? [];

async function logIn(): Promise<void> {
  const params = { username: form.email, password: 'linen-and-tea', ignoreLoginRedirect: true };
  await shop.run({ action: 'LOGIN_USER', params });
  shop.dispatched.length = 0;
}

async function fillBag(): Promise<void> {
  const variantId = shop.records.products[0]?.variants[0]?.id ?? '';
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 1 }] });
}

/** What followed the action: messages as their texts, other actions by their names. */
async function follow(action: string, params?: UnknownRecord, _formData?: UnknownRecord) {
  shop.dispatched.length = 0;
  await shop.run({ action, params }, { _formData });
  return shop.dispatched.slice(1).map(wordFor);
}

const saved = ['Address Updated', 'leavePage'];

/** Every way to save an address, as its page dispatches it. */
const ways: [string, (address: UnknownRecord) => [UnknownRecord?, UnknownRecord?], string[]][] = [
  ['SET_GUEST_ADDRESS_V2', (address) => [{ address }], saved],
  ['SET_GUEST_ADDRESS', (address) => [undefined, address], saved],
  ['CREATE_ADDRESS', (address) => [undefined, address], saved],
  ['UPDATE_ADDRESS_V2', (address) => [{ address }], saved],
  ['UPDATE_ADDRESS', (address) => [undefined, address], ['Address Updated']],
];

describe.each(ways)('%s', (action, give, told) => {
  const id = () => (action.startsWith('UPDATE') ? { id: book()[0]?.id } : {});

  it('saves a customer’s address', async () => {
    await logIn();
    expect(await follow(action, ...give({ ...form, ...id(), formatted: ['3 Tailor Street'] }))).toEqual(told);
    const { email: _, country, province, ...rest } = form;
    const entry = book().find(({ city }) => city === 'Pune');
    expect(entry).toMatchObject({ ...rest, countryCode: country });
    expect(book()).toHaveLength(action.startsWith('UPDATE') ? 2 : 3);
  });

  it('keeps a guest’s address on the phone', async () => {
    expect(await follow(action, ...give({ ...form, address1: action }))).toEqual(told);
    expect(await getLocalAddress()).toMatchObject({ address1: action, city: 'Pune' });
  });

  it('says why an address was not saved, and leaves the form open', async () => {
    await logIn();
    const elsewhere = give({ ...form, ...id(), country: 'Atlantis' });
    expect(await follow(action, ...elsewhere)).toEqual(['We do not deliver to Atlantis.']);
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    expect(await follow(action, ...give({ ...form, ...id() }))).toEqual(['Something went wrong']);
    expect(logged).toHaveBeenCalledTimes(1);
    expect(book().some(({ city }) => city === 'Pune')).toBe(false);
  });
});

describe('a new address', () => {
  const { city, country, zip } = form;

  it.each<[string, UnknownRecord, string]>([
    [
      'SET_GUEST_ADDRESS_V2',
      { city, country, zip, email: 'arjun@' },
      'Please enter a valid email address Enter an address Enter a first name Enter a last name Please enter a valid mobile number Select a Province',
    ],
    [
      'SET_GUEST_ADDRESS',
      { city, country, email: 'a', address1: ' ' },
      'Enter an address Enter a last name Enter a PIN code Select a Province',
    ],
  ])('%s names everything that is missing, and sends nothing', async (action, address, faults) => {
    expect(await follow(action, { address }, address)).toEqual([faults]);
    expect(shop.backend.requests).toEqual([]);
  });

  it('needs a province only where there are some, and where the older form asks for it', async () => {
    const places = ['US', 'United States', 'GB', 'SG'].map((country) => ({ ...form, country, province: '' }));
    const told = async (action: string) => {
      const messages = [];
      for (const address of places) messages.push((await follow(action, { address }, address))[0]);
      return messages;
    };
    const [missing, fine] = ['Select a Province', 'Address Updated'];
    expect(await told('SET_GUEST_ADDRESS_V2')).toEqual([missing, missing, missing, fine]);
    expect(await told('SET_GUEST_ADDRESS')).toEqual([missing, missing, fine, fine]);
  });

  it('meets the rules of a plug-in too', async () => {
    addFilter('shipping-address-validator', 'test', ({ phone: _, ...rules }, yup) => ({
      ...rules,
      company: yup.string().required('Enter a company'),
    }));
    expect(await follow('SET_GUEST_ADDRESS_V2', { address: { ...form, phone: '' } })).toEqual([
      'Enter a company',
    ]);
    defaultHooks.removeFilter('shipping-address-validator', 'test');
    expect(await follow('SET_GUEST_ADDRESS_V2', { address: form })).toEqual(saved);
  });

  it('can become the default, as can a changed one', async () => {
    await logIn();
    await follow('SET_GUEST_ADDRESS_V2', { address: form, setDefault: true });
    expect(customer()?.defaultAddressId).toBe(book().at(-1)?.id);
    await follow('UPDATE_ADDRESS_V2', { address: { ...form, id: book()[0]?.id }, setDefault: true });
    expect(customer()?.defaultAddressId).toBe(book()[0]?.id);
  });

  it('is saved though it may not be the default, which the customer reads', async () => {
    await logIn();
    shop.backend.faults.push({ match: 'graphql', sent: 'customerDefaultAddressUpdate', status: 500 });
    const told = ['The address is saved. Please choose it once more as your default', 'leavePage'];
    expect(await follow('SET_GUEST_ADDRESS_V2', { address: form, setDefault: true })).toEqual(told);
    const address = { ...form, id: book()[1]?.id };
    expect(await follow('UPDATE_ADDRESS_V2', { address, setDefault: true })).toEqual(told);
  });

  it('stands in the book once, though the answer got lost and the customer saves it again', async () => {
    await logIn();
    shop.loseAnswers();
    expect(await follow('SET_GUEST_ADDRESS_V2', { address: form })).toEqual(['Something went wrong']);
    const again = { address: form, setDefault: true };
    expect(await follow('SET_GUEST_ADDRESS_V2', again)).toEqual(saved);
    expect(book()).toHaveLength(3);
    expect(customer()?.defaultAddressId).toBe(book().at(-1)?.id);
    await follow('SET_GUEST_ADDRESS_V2', { address: form });
    expect(book()).toHaveLength(4);
  });

  it('stands there once also when the answer to another one got lost meanwhile', async () => {
    await logIn();
    const add = (address1: string) => follow('SET_GUEST_ADDRESS_V2', { address: { ...form, address1 } });
    for (const street of ['1 Lost Street', '2 Lost Street']) {
      shop.loseAnswers();
      await add(street);
    }
    expect(await add('1 Lost Street')).toEqual(saved);
    expect(await add('2 Lost Street')).toEqual(saved);
    expect(book()).toHaveLength(4);
  });

  it('goes to an older checkout too, which has no say in it', async () => {
    await fillBag();
    shop.backend.requests.length = 0;
    expect(await follow('SET_GUEST_ADDRESS_V2', { address: form })).toEqual(saved);
    while (shop.backend.requests.length < 2) await new Promise((resolve) => setTimeout(resolve, 5));
    const variables = shop.backend.requests.map(({ body }) => JSON.parse(body).variables);
    const { email, ...shippingAddress } = form;
    const checkoutId = getCart()?.id;
    // They are sent at once, and may overtake each other.
    expect(new Set(variables.map((sent) => Object.values(sent)))).toEqual(
      new Set([
        [checkoutId, shippingAddress],
        [checkoutId, email],
      ]),
    );
  });
});

describe('deleting an address', () => {
  it('shows the list without it', async () => {
    await logIn();
    const [first, second] = book();
    const isDeleted = await shop.run({ action: 'DELETE_ADDRESS', params: { id: first?.id } });
    expect([isDeleted, shop.messages()]).toEqual([true, ['Address Deleted']]);
    const [{ type, blockData }] = coreDispatch.mock.lastCall;
    expect(type).toBe('SET_BLOCK_DATA');
    expect(blockData.addresses.edges.map(({ node }: { node: object }) => node)).toMatchObject([
      { id: second?.id },
    ]);
  });

  it('knows that one has gone of whose end only the answer got lost', async () => {
    await logIn();
    const [first, second] = book();
    shop.loseAnswers();
    expect(await follow('DELETE_ADDRESS', { id: first?.id })).toEqual(['Address Deleted']);
    shop.loseAnswers();
    // Nor can the book be read then.
    shop.backend.faults.push({ match: 'graphql', sent: 'addresses', status: 503, times: 2 });
    expect(await follow('DELETE_ADDRESS', { id: second?.id })).toEqual(['Something went wrong']);
    expect(await follow('DELETE_ADDRESS', { id: second?.id })).toEqual(['Address Deleted']);
    expect(book()).toEqual([]);
  });

  it('never says so of one that is still there, and shows the book as it is', async () => {
    await logIn();
    const refusal = { customerAddressDelete: { customerUserErrors: [{ message: 'Not today.' }] } };
    shop.backend.faults.push({ match: 'graphql', status: 200, body: { data: refusal }, times: 1 });
    expect(await follow('DELETE_ADDRESS', { id: book()[0]?.id })).toEqual(['Not today.']);
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    expect(await follow('DELETE_ADDRESS', { id: book()[0]?.id })).toEqual(['Something went wrong']);
    expect(coreDispatch.mock.calls).toMatchObject([
      [
        {
          type: 'SET_BLOCK_DATA',
          blockData: { addresses: { edges: book().map(({ id }) => ({ node: { id } })) } },
        },
      ],
    ]);
  });
});

describe('choosing where the bag goes', () => {
  const chosen = () => ({ ...form, id: book()[1]?.id, countryCode: 'IN', provinceCode: 'MH' });
  const hideModal = { type: 'SET_PAGE_VAR', name: 'isAddressModalVisible', value: false };

  it('stores the cart with the address, in both of its shapes', async () => {
    await logIn();
    await fillBag();
    const before = customer()?.defaultAddressId;
    expect(await follow('SET_SHIPPING_ADDRESS_V2', { address: chosen() })).toEqual([]);
    const { checkout } = appStorageApi().getState();
    expect(getCart()?.delivery.addresses).toMatchObject([{ selected: true, address: { city: 'Pune' } }]);
    expect(checkout).toMatchObject({ webUrl: getCart()?.checkoutUrl, shippingAddress: { city: 'Pune' } });
    expect(coreDispatch.mock.calls).toEqual([
      [hideModal],
      [{ type: 'SET_BLOCK_DATA', blockData: getCart() }],
    ]);
    expect(customer()?.defaultAddressId).toBe(before);

    coreDispatch.mockClear();
    const params = { address: chosen(), skipSettingBlockData: true, setDefault: true };
    await follow('SET_SHIPPING_ADDRESS_V2', params);
    expect(coreDispatch.mock.calls).toEqual([[hideModal]]);
    expect(customer()?.defaultAddressId).toBe(chosen().id);
  });

  it('follows the address when the customer corrects it, and no other one', async () => {
    await logIn();
    await fillBag();
    const [first, second] = book();
    const { country: _, province: __, ...entry } = { ...form, ...second, countryCode: 'IN' as const };
    await follow('SET_SHIPPING_ADDRESS_V2', { address: entry });
    const destination = () =>
      getCart()?.delivery.addresses.find(({ selected }) => selected)?.address.address1;
    await follow('UPDATE_ADDRESS_V2', { address: { ...form, id: first?.id, address1: '1 Other Street' } });
    expect(destination()).toBe(second?.address1);
    await follow('UPDATE_ADDRESS_V2', { address: { ...form, id: second?.id, address1: '5 Right Street' } });
    expect(destination()).toBe('5 Right Street');
  });

  it('tells the customer when the bag may still go to the address as it was', async () => {
    await logIn();
    await fillBag();
    const first = { ...book()[0] };
    const { country: _, province: __, ...entry } = { ...form, ...first, countryCode: 'IN' as const };
    await follow('SET_SHIPPING_ADDRESS_V2', { address: entry });
    const change = (address1: string, setDefault = false) =>
      follow('UPDATE_ADDRESS_V2', { address: { ...form, id: first.id, address1 }, setDefault });
    const destination = () =>
      getCart()?.delivery.addresses.find(({ selected }) => selected)?.address.address1;
    const fail = (sent: string) =>
      shop.backend.faults.push({ match: 'graphql', sent, status: 500, times: 1 });

    // Chosen on another phone, it would have to be looked up. Nobody could say whether the bag goes there.
    appStorageApi().setState({ bagAddress: null });
    fail('defaultAddress');
    expect(await change('1 Right Street')).toEqual(['Something went wrong']);
    expect(book()[0]?.address1).toBe(first.address1);

    fail('cartDeliveryAddressesAdd');
    fail('customerDefaultAddressUpdate');
    expect(await change('2 Right Street', true)).toEqual([
      'The address is saved. Please choose it once more for your bag and as your default',
      'leavePage',
    ]);
    expect(destination()).toBe(first.address1);
    // The bag is still behind, and follows with the next change.
    expect(await change('3 Right Street')).toEqual(saved);
    expect(destination()).toBe('3 Right Street');
  });

  it('says what the shop has against it, and keeps the choice open', async () => {
    await fillBag();
    shop.records.carts.clear();
    expect(await follow('SET_SHIPPING_ADDRESS_V2', { address: form })).toEqual(['The cart does not exist.']);
    expect(coreDispatch).not.toHaveBeenCalled();
  });

  it('takes an address as the customer’s book has it, and leaves the book when it is chosen', async () => {
    await fillBag();
    const { country: _, ...entry } = form;
    const address = { ...entry, country: 'India', countryCodeV2: 'IN', provinceCode: 'MH' };
    shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
    expect(await follow('SET_SHIPPING_ADDRESS', { address })).toEqual(['Something went wrong']);
    expect(await follow('SET_SHIPPING_ADDRESS', { address })).toEqual(['leavePage']);
    expect(getCart()?.delivery.addresses).toMatchObject([{ address: { countryCode: 'IN' } }]);
  });

  it('makes it the default when there is no bag', async () => {
    await logIn();
    await follow('SET_SHIPPING_ADDRESS_V2', { address: chosen() });
    expect(customer()?.defaultAddressId).toBe(chosen().id);
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    expect(await follow('SET_SHIPPING_ADDRESS', { address: chosen() })).toEqual(['Something went wrong']);
  });
});

/** Chooses one address of the book after the other. */
async function choose(...places: number[]): Promise<void> {
  await logIn();
  await fillBag();
  for (const place of places) {
    const { country: _, province: __, ...entry } = { ...form, ...book()[place], countryCode: 'IN' as const };
    await follow('SET_SHIPPING_ADDRESS_V2', { address: entry });
  }
}

describe('a bag whose address is deleted', () => {
  const copies = () => shop.records.carts.get(getCart()?.id ?? '')?.addresses;
  const remove = (id?: string) => follow('DELETE_ADDRESS', { id });
  const fail = (sent: string, times: number) =>
    shop.backend.faults.push({ match: 'graphql', sent, status: 503, times });

  /** Another phone deletes the default address. Gives the one that takes its place. */
  function removeElsewhere() {
    const owner = customer();
    owner?.addresses.shift();
    const next = owner?.addresses[0];
    if (owner) owner.defaultAddressId = next?.id;
    return next;
  }

  it('goes nowhere until the customer chooses again, not even to an earlier choice', async () => {
    await choose(0, 1);
    expect(await remove(book()[1]?.id)).toEqual([missedText]);
    expect([copies(), getCart()?.delivery.addresses]).toEqual([[], []]);
    expect(appStorageApi().getState().checkout?.shippingAddress).toEqual({});
    expect(await settleDelivery()).toBeUndefined();
  });

  it('stays as it is when another one goes, also the same one written twice', async () => {
    await choose(1);
    const [first, chosen] = book();
    if (chosen) book().push({ ...chosen, id: `${chosen.id}2` });
    for (const id of [first?.id, chosen?.id]) expect(await remove(id)).toEqual(['Address Deleted']);
    expect(copies()).toMatchObject([{ selected: true, address: { address1: chosen?.address1 } }]);
    expect(await remove(book()[0]?.id)).toEqual([missedText]);
    expect(copies()).toEqual([]);
  });

  it('is not sold while the shop cannot take the address off', async () => {
    await choose(1);
    fail('cartDeliveryAddressesRemove', 2);
    expect(await remove(book()[1]?.id)).toEqual([missedText]);
    expect(copies()).toHaveLength(1);
    expect(await settleDelivery()).toBe('Something went wrong');
    expect(await settleDelivery()).toBe(lostAddressText);
    expect([copies(), await settleDelivery()]).toEqual([[], undefined]);
  });

  it('learns before it is sold what another phone has done to the address', async () => {
    await choose(1);
    const [, chosen] = book();
    if (chosen) chosen.address1 = '5 Right Street';
    fail('cartDeliveryAddressesAdd', 1);
    expect(await settleDelivery()).toBe('Something went wrong');
    expect(copies()).toHaveLength(1);
    expect(await settleDelivery()).toBeUndefined();
    expect(getCart()?.delivery.addresses.at(-1)).toMatchObject({
      selected: true,
      address: { address1: '5 Right Street' },
    });
    book().pop();
    fail('addresses', 1);
    // Nothing is known against it.
    expect(await settleDelivery()).toBeUndefined();
    expect(await settleDelivery()).toBe(lostAddressText);
    expect(copies()).toEqual([]);
  });

  it.each<[string, () => Promise<void>]>([
    ['a new bag', () => logIn().then(fillBag)],
    ['the bag of a guest who logs in', () => fillBag().then(logIn)],
    [
      'a new bag that does not learn of its customer',
      async () => {
        await logIn();
        fail('cartBuyerIdentityUpdate', 1);
        await fillBag();
      },
    ],
  ])('is taken off %s that got it by itself, and the next bag gets another one', async (_, begin) => {
    configureShop({ advanced: { enable_cart_address_associate: true } });
    await begin();
    await shop.client().cartById(getCart()?.id ?? '');
    expect(copies()).toMatchObject([{ address: { address1: book()[0]?.address1 } }]);
    expect(await settleDelivery()).toBeUndefined();
    expect(copies()).toHaveLength(1);
    const next = removeElsewhere();
    expect(await settleDelivery()).toBe(lostAddressText);
    expect(copies()).toEqual([]);
    await waitFor(() => expect(getUser()?.defaultAddress?.address1).toBe(next?.address1));
  });

  it('goes nowhere once the shop refuses the address as another phone has changed it', async () => {
    await choose(1);
    const [, chosen] = book();
    if (chosen) chosen.address1 = '5 Far Street';
    const userErrors = [{ code: 'INVALID', field: ['addresses'], message: 'We do not deliver there.' }];
    const body = { data: { cartDeliveryAddressesAdd: { cart: null, warnings: [], userErrors } } };
    shop.backend.faults.push({ match: 'graphql', sent: 'cartDeliveryAddressesAdd', status: 200, body });
    expect(await settleDelivery()).toBe('We do not deliver there.');
    expect([copies(), await settleDelivery()]).toEqual([[], undefined]);
  });

  it('does not keep an address waiting while a change of the bag hangs', async () => {
    await choose(1);
    const answer = shop.holdBack('graphql', 'CartManage');
    let hangs = true;
    const filled = fillBag().then(() => {
      hangs = false;
    });
    expect(await remove(book()[0]?.id)).toEqual(['Address Deleted']);
    expect(hangs).toBe(true);
    answer();
    await filled;
  });

  describe('on another phone', () => {
    const later = () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 10 * 60_000);

    beforeAll(settleAddressBeforeCheckout);
    beforeEach(() => {
      configureShop({ enable_guest_checkout: true, advanced: { disable_shopify_checkout_sheet_kit: 1 } });
    });

    it('is not sold without a word, also if a tap has ended with another one', async () => {
      await choose(1);
      for (const { variants } of shop.records.products) for (const variant of variants) variant.price += 1000;
      book().pop();
      const clock = later();
      expect(await follow('START_CHECKOUT')).toEqual(['The prices in your bag have changed']);
      await new Promise((resolve) => setTimeout(resolve, 300));
      expect(await follow('START_CHECKOUT')).toEqual([lostAddressText]);
      expect(await follow('START_CHECKOUT')).toEqual(['OPEN_INAPP_PAGE']);
      clock.mockRestore();
    });

    it('keeps the address that was chosen there in its place', async () => {
      await choose(1);
      const { shopifyCart, bagAddress } = appStorageApi().getState();
      await choose(0);
      if (shopifyCart) saveCart(shopifyCart);
      appStorageApi().setState({ bagAddress });
      book().pop();
      const clock = later();
      expect(await follow('START_CHECKOUT')).toEqual(['OPEN_INAPP_PAGE']);
      expect(copies()?.at(-1)).toMatchObject({ selected: true, address: { address1: book()[0]?.address1 } });
      clock.mockRestore();
    });
  });
});

describe('once a login has run out', () => {
  const endLogin = () => appStorageApi().setState({ user: null, formerCustomerId: customer()?.id });

  it.each(['UPDATE_ADDRESS_V2', 'UPDATE_ADDRESS'])('%s saves nothing, and says so', async (action) => {
    await logIn();
    const address = { ...form, id: book()[0]?.id, address1: action };
    endLogin();
    expect(await follow(action, { address }, address)).toEqual([sessionExpired]);
    expect(await getLocalAddress()).not.toMatchObject({ address1: action });
  });

  it('deletes no address, makes none the default, and says why', async () => {
    await logIn();
    const id = book()[1]?.id;
    endLogin();
    expect(await follow('DELETE_ADDRESS', { id })).toEqual([sessionExpired]);
    expect(await follow('SET_SHIPPING_ADDRESS', { address: { ...form, id } })).toEqual([
      'Something went wrong',
    ]);
  });

  it('says of a new address that it is on the phone only', async () => {
    await logIn();
    endLogin();
    expect(await follow('SET_GUEST_ADDRESS_V2', { address: form })).toEqual([
      'Your session has expired, so the address is saved on this phone only',
      'leavePage',
    ]);
    expect(await getLocalAddress()).toMatchObject({ city: 'Pune' });
  });
});

it('has new bags go to the new default address once the old one is deleted, where they go there', async () => {
  configureShop({ advanced: { enable_cart_address_associate: true } });
  await logIn();
  const [first, second] = book();
  await follow('DELETE_ADDRESS', { id: first?.id });
  await fillBag();
  expect(shop.records.carts.get(getCart()?.id ?? '')?.addresses).toMatchObject([
    { address: { address1: second?.address1 } },
  ]);
});

it.each(['this phone', 'another one'])(
  'leaves a bag where its customer has sent it on %s, as they log in again',
  async (phone) => {
    configureShop({ advanced: { enable_cart_address_associate: true } });
    await choose(1);
    if (phone === 'another one') forgetBagAddress();
    appStorageApi().setState({ user: null });
    keepFormerCustomer(customer()?.id);
    await logIn();
    expect(findDestination()?.address.address1).toBe(book()[1]?.address1);
  },
);

it('leads customers to their addresses, and guests to the form', async () => {
  const open = async () => {
    await follow('CHOOSE_ADDRESS');
    return shop.dispatched.at(-1);
  };
  const form = { pageId: 'shippingAddressCreateGuest', params: { pageData: {} } };
  appStorageApi().setState({ user: { email: 'a@halvorn.example' } });
  expect(await open()).toEqual({ action: 'OPEN_INAPP_PAGE', ...form });
  appStorageApi().setState({ user: { accessToken: 'token' } });
  expect(await open()).toEqual({ action: 'OPEN_INAPP_PAGE', pageId: 'AddressListCustomerCart' });
});
