import { handleAction } from '@plovista/app/actions/handleAction';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import { setAppState } from '@plovista/core/state/appState';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionDeps, InAppPageRecord, PluginRecord, UnknownRecord } from '@plovista/core/types';
import { googleSignIn } from '@plovista/platform/googleSignIn';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { facebookLogin } from '../facebook-login/facebookLogin';
import { loginUserViaFacebook } from '../facebook-login/loginUserViaFacebook';
import { googleLogin } from '../google-login/googleLogin';
import { loginUserViaGoogle } from '../google-login/loginUserViaGoogle';
import { growave } from '../growave/growave';
import { shopifyMultipass } from '../shopify_multipass/shopifyMultipass';

jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'error').mockImplementation();

const shop = openShop({
  ...loginActions,
  LOGIN_USER_VIA_GOOGLE: loginUserViaGoogle,
  LOGIN_USER_VIA_FACEBOOK: loginUserViaFacebook,
});

let pageState: UnknownRecord;
let flags: unknown[];

beforeEach(() => {
  defaultHooks.removeFilter('on-google-auth', 'google-login');
  pageState = {};
  flags = [];
});

/** Runs the login as a page does. */
const logIn = (action: string, navigationRoute?: ActionDeps['navigationRoute']) =>
  handleAction(
    { action },
    {
      pageState,
      navigationRoute,
      coreDispatch({ type, name = '', value }) {
        if (type === 'SET_APP_VAR_LOCAL') storeAnyway({ [name]: value });
        else flags.push(value);
        if (type === 'SET_PAGE_VAR') pageState = { ...pageState, [name]: value };
      },
    },
  );

const names = () => shop.dispatched.map(({ action }) => action);
const logins = () => shop.backend.requests.filter(({ url }) => /multipass|glogin/.test(url)).length;

test.each<[string, PluginRecord[], string]>([
  ['multipass', [shopifyMultipass, growave], 'GO_TO_HOME'],
  ['Growave', [growave, shopifyMultipass], 'GO_BACK'],
])('a Facebook account enters the shop by %s, the first of two bridges', async (_name, bridges, wayOn) => {
  for (const bridge of bridges) bridge.activate();
  const track = jest.spyOn(analytics, 'track');
  await logIn('LOGIN_USER_VIA_FACEBOOK');
  // It brings the wish list and the saved bag.
  const reported = { email: 'invited@halvorn.example', method: 'facebook' };
  expect(track).toHaveBeenCalledWith('user_login', expect.objectContaining(reported), expect.anything());
  expect(shop.user()).toMatchObject({ email: 'invited@halvorn.example', accessToken: expect.any(String) });
  expect(names()).toEqual(['LOGIN_USER_VIA_FACEBOOK', wayOn]);
  expect(logins()).toBe(1);
  expect(flags).toEqual([true, false]);
});

test('a guest takes the bag along, and comes back to where the login was asked for', async () => {
  shopifyMultipass.activate();
  const { id } = await shop.fillBag('silk-knit-tie');
  setAppState('loginRedirectAction', { action: 'OPEN_CART' });
  await logIn('LOGIN_USER_VIA_FACEBOOK');
  expect(shop.records.carts.get(id)?.buyer.email).toBe('invited@halvorn.example');
  expect(names()).toEqual(['LOGIN_USER_VIA_FACEBOOK', 'OPEN_CART']);
});

test('nobody enters with the bag of another customer', async () => {
  shopifyMultipass.activate();
  await shop.login();
  const { id } = await shop.fillBag('silk-knit-tie');
  await logIn('LOGIN_USER_VIA_FACEBOOK');
  expect(shop.user()).toMatchObject({ email: 'invited@halvorn.example' });
  expect(shop.records.carts.get(id)?.buyer.email).not.toBe('invited@halvorn.example');
  expect(getCart()).toBeNull();
});

test('Growave leads no step back whoever has left the login meanwhile', async () => {
  growave.activate();
  const { current } = navigationRef;
  navigationRef.current = { getRootState: () => ({ routes: [{ key: 'bag' }] }) } as typeof current;
  await logIn('LOGIN_USER_VIA_FACEBOOK', { key: 'login' });
  navigationRef.current = current;
  expect(shop.user()).toMatchObject({ email: 'invited@halvorn.example' });
  expect(names()).not.toContain('GO_BACK');
});

test('a Google account enters the shop once, whatever else is pressed meanwhile', async () => {
  shopifyMultipass.activate();
  const presses = ['LOGIN_USER_VIA_GOOGLE', 'LOGIN_USER_VIA_GOOGLE', 'LOGIN_USER_VIA_FACEBOOK'];
  await Promise.all(presses.map((action) => logIn(action)));
  expect(shop.user()).toMatchObject({ email: 'ada@halvorn.example', accessToken: expect.any(String) });
  expect(logins()).toBe(1);
  expect(flags).toEqual([true, false]);
});

test('a failed exchange is told, a login that the shopper breaks off is not', async () => {
  shopifyMultipass.activate();
  shop.backend.faults.push(
    { match: 'multipass', status: 503, times: 1 },
    { match: 'multipass', status: 200, body: '<html>' },
  );
  await logIn('LOGIN_USER_VIA_GOOGLE');
  await logIn('LOGIN_USER_VIA_FACEBOOK');
  expect(shop.messages()).toEqual(['Something went wrong', 'Something went wrong']);
  jest.spyOn(googleSignIn, 'signIn').mockRejectedValueOnce(new Error('cancelled'));
  await logIn('LOGIN_USER_VIA_GOOGLE');
  expect(shop.messages()).toHaveLength(2);
  expect(flags).toEqual([true, false, true, false, true, false]);
  expect(shop.user()).toEqual({});
});

test('a customer whom Growave does not let in hears of it', async () => {
  growave.activate();
  shop.backend.faults.push({ match: 'glogin', status: 503, times: 1 });
  await logIn('LOGIN_USER_VIA_FACEBOOK');
  expect(shop.messages()).toEqual(['Something went wrong']);
  await logIn('LOGIN_USER_VIA_FACEBOOK');
  expect(shop.user()).toMatchObject({ email: 'invited@halvorn.example' });
});

test('the ways in stand on their page once, below the first', () => {
  googleLogin.activate();
  facebookLogin.activate();
  const innerBlocks = ['email', 'existing'].map((clientId) => ({ name: 'plovista/actionbar', clientId }));
  let page: InAppPageRecord = {
    blocks: [{ name: 'plovista/layout', clientId: 'login-layout', innerBlocks }],
  };
  for (const pageId of ['LoginPage', 'LoginOptions', 'LoginOptions']) {
    page = applyFilters('inapp-page-data-response', page, { pageId });
  }
  expect(page.blocks?.[0]?.innerBlocks?.map(({ clientId }) => clientId)).toEqual([
    'email',
    'plovista-facebook-Login',
    'plovista-google-Login',
    'existing',
  ]);
});
