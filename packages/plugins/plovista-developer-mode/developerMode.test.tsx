/*
 * Tests the developer tools through the real registries, storage and a local shop, above all where
 * a login may go. The tests depend on their order: registered actions, stored state and the list
 * of copied texts last from one to the next.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import { actions } from '@plovista/core/registries/actions';
import { pages } from '@plovista/core/registries/pages';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionRecord, InAppPageRecord } from '@plovista/core/types';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { clearCart, getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { registerShopifyDataSource } from '@plovista/shopify/data/ShopifyDataSource';
import { directShop } from '@plovista/shopify/testing/directShop';
import { decode, encode } from 'js-base64';
import { welcomeDemoCustomers } from '../../../local-backend/shopify/customers/demo';
import { signIn } from '../../../local-backend/shopify/customers/sessions';
import { developerMode } from './developerMode';

/**
 * Only grows, so later tests must look at its end.
 */
const copied: unknown[] = [];
/**
 * Takes the place of the app's dispatcher: it keeps the text of an action and runs nothing.
 */
const handleAction = async (action: ActionRecord) => void copied.push(action.text);
/**
 * Looks the action up at each call, so it finds what was registered since; an unknown name does
 * nothing.
 */
const run = (name: string) => actions.getAllActions()[name]?.({ action: name }, { handleAction });

/**
 * Without an argument the setting is undefined, as in a build for shoppers.
 */
const activate = (activate_developer_logs?: '1') =>
  developerMode.activate({ id: developerMode.id, settings: { activate_developer_logs } });

test('a shopper whom a link has led to the page can copy no login there, and take none', async () => {
  // The page is searched as text, so a name is found however deep its block lies.
  const offers = () => JSON.stringify(pages.getAllPages().plovistaDeveloperPage);
  const transfer = ['COPY_CHECKOUT_AND_LOGIN', 'SET_CHECKOUT_AND_LOGIN'];
  // The shopper's case comes first, because activate('1') adds the very actions that must be
  // absent here.
  activate();
  for (const name of transfer) {
    expect(offers()).not.toContain(name);
    expect(actions.getAllActions()).not.toHaveProperty(name);
  }
  activate('1');
  for (const name of transfer) expect(offers()).toContain(name);
});

test('what is copied holds no login, but for the code that carries one to another phone', async () => {
  activate('1');
  appStorageApi().setState({ user: { email: 'ada@halvorn.example', accessToken: 'secret' } });
  appStorageApi().setState({ checkout: { id: 'c1' } });
  // A plug-in may keep a login of its own.
  storeAnyway({ other_service_token: 'secret' });
  // The order matters, for the texts are taken from the list by position below.
  for (const name of ['COPY_USER_DATA', 'COPY_APP_STORAGE_DATA', 'COPY_CHECKOUT_AND_LOGIN']) await run(name);
  const [user, storage, code] = copied.map(String);
  expect(user).toBe('{"email":"ada@halvorn.example"}');
  expect(storage).toContain('ada@halvorn.example');
  expect(storage).not.toContain('secret');
  // The one copy that must hold the token, as base64 of a JSON record with the checkout's id.
  expect(JSON.parse(decode(code ?? ''))).toEqual({ accessToken: 'secret', checkoutId: 'c1' });
});

test('a code that can’t be read changes nothing', async () => {
  const user = { email: 'ada@halvorn.example' };
  appStorageApi().setState({ user });
  const setLogin = actions.getAllActions().SET_CHECKOUT_AND_LOGIN;
  // The code is read from the page state, under the name of the page's input. This one is no
  // encoded JSON, so the user must stay.
  await setLogin?.({}, { handleAction, pageState: { checkoutUserId: '"no code"' } });
  expect(appStorageApi().getState().user).toEqual(user);
});

test('a code brings the login and the bag to another phone, the bag also without the login', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  registerShopifyDataSource();
  // Restoring must be over before the test stores a user of its own.
  await appStorageRestored;
  const { shop, variantOf } = directShop();
  welcomeDemoCustomers(shop, new Date());
  const [customer] = shop.customers;
  if (!customer) throw new Error('The shop has no customer');
  const { accessToken } = signIn(shop, customer);
  // Adds one piece to the bag of whoever is logged in at that moment.
  const fill = (handle: string) =>
    manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: variantOf(handle).id, quantity: 1 }] });

  appStorageApi().setState({ user: { accessToken } });
  await fill('white-oxford-button-down-shirt');
  const bag = getCart()?.id;
  await run('COPY_CHECKOUT_AND_LOGIN');
  // The newest text is the code. It is put in quotes to show that a code pasted with them is read
  // as well.
  const checkoutUserId = `"${copied.at(-1)}"`;
  const setLogin = () =>
    actions.getAllActions().SET_CHECKOUT_AND_LOGIN?.({}, { handleAction, pageState: { checkoutUserId } });

  // Somebody else's phone.
  appStorageApi().setState({ user: { accessToken: 'another' } });
  // The other phone needs a bag of its own, or finding the first one again would prove nothing.
  clearCart();
  await fill('silk-knit-tie');
  expect(getCart()?.id).not.toBe(bag);
  await setLogin();
  // The code carries no email, so this one must have come from the shop with the token.
  expect(appStorageApi().getState().user).toMatchObject({ email: customer.email, accessToken });
  expect(getCart()?.id).toBe(bag);

  // With its session gone the token is worth nothing: the user becomes null, yet the bag still
  // comes back by its id.
  shop.sessions.clear();
  clearCart();
  await setLogin();
  expect(appStorageApi().getState().user).toBeNull();
  expect(getCart()?.id).toBe(bag);
});

test('a web page or a link gets no login, and brings none', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const user = { accessToken: 'secret' };
  appStorageApi().setState({ user });
  const dispatch = jest.fn(async (_action: ActionRecord) => undefined);
  // Holds a readable code with another login, and a field that names the copying action, so each
  // of the three has something to act on.
  const pageState = {
    checkoutUserId: encode('{"accessToken":"another"}'),
    _formData: { action_name: 'COPY_CHECKOUT_AND_LOGIN' },
  };
  for (const name of ['COPY_CHECKOUT_AND_LOGIN', 'SET_CHECKOUT_AND_LOGIN', 'PLOVISTA_DEV_HANDLE_ACTION']) {
    await actions.getAllActions()[name]?.(markFromOutside({}), { handleAction: dispatch, pageState });
  }
  // The token is neither replaced by the code's nor removed.
  expect(appStorageApi().getState().user).toEqual(user);
  // The last one runs what the page names, which is refused in turn.
  expect(dispatch.mock.calls.map(([action]) => isFromOutside(action))).toEqual([true]);
});

test('while the mode is on, each page has the tool once', () => {
  const read = (page: InAppPageRecord) => applyFilters('inapp-page-data-response', page, { pageId: 'home' });
  // The mode was off at the earlier activations, so none of them added the filter for pages.
  expect(read({ blocks: [] }).stickyFooter).toBeUndefined();
  // Stored before activate, which reads the flag once to decide whether to add the filter.
  appStorageApi().setState({ plovista_developer_mode: true });
  activate();
  const once = read({ blocks: [] });
  expect(once.stickyFooter?.blocks).toHaveLength(1);
  // Reads the page that already has the tool, which must not get it a second time.
  expect(read(once).stickyFooter?.blocks).toHaveLength(1);
});
