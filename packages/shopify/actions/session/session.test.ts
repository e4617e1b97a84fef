/*
 * Runs the session actions against a local shop backend and checks what is left in storage, which
 * actions were dispatched and what the customer was told. A scenario usually starts with enter(),
 * which signs a customer in on the backend and writes the matching user and bag into app storage.
 * It then runs an action and compares the outcome through stored(), names() or shop.messages().
 * Faults set on the backend stand for outages and for lost or late answers.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { appSettings } from '@plovista/core/appSettings';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionRecord } from '@plovista/core/types';
import { clearCookies } from '@plovista/platform/cookies';
import { signIn } from '../../../../local-backend/shopify/customers/sessions';
import { tieCookiesToCustomer } from '../../data/customer/tieCookiesToCustomer';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { accountActions } from '../account/accountActions';
import { loginActions } from '../login/loginActions';
import { partFromFormer } from './formerCustomer';
import { sessionActions } from './sessionActions';

jest.mock('@plovista/platform/cookies', () => ({ clearCookies: jest.fn() }));

const shop = openShop({ ...accountActions, ...loginActions, ...sessionActions });
const track = jest.spyOn(analytics, 'track').mockImplementation();
const trackSystem = jest.spyOn(analytics, 'trackSystemEvents').mockImplementation();

// Sets up, once for the file, the link by which a change of customer clears the cookies; the
// counts further down rest on it.
beforeAll(tieCookiesToCustomer);
beforeEach(() => {
  jest.clearAllMocks();
  configureShop({});
});

const bag = { shopifyCart: { id: 'gid://shopify/Cart/1' }, checkout: { id: 'gid://shopify/Cart/1' } };

/** Puts a customer into the app, with a bag, as a login and a renewal would leave them. */
function enter(more: object = {}, email = 'arjun@halvorn.example'): string {
  const customer = shop.records.customers.find((known) => known.email === email);
  if (!customer) throw new Error(email);
  // The backend gets a real session for the customer, so it accepts this token. An accessToken in
  // more is spread in later and wins: 'expired' is unknown to the backend, which then refuses it.
  const { accessToken } = signIn(shop.records, customer);
  const { id, firstName } = customer;
  storeAnyway({
    user: { accessToken, id, email, firstName, displayName: 'A', ...more },
    ...bag,
  });
  // The token of the new session, even where more has put another one into storage.
  return accessToken;
}

const stored = () => {
  const { user, shopifyCart, checkout } = appStorageApi().getState();
  return { user, shopifyCart, checkout };
};
const nothing = { user: null, shopifyCart: null, checkout: null };
const names = () => shop.dispatched.map(({ action }) => action);

describe('logging out', () => {
  it('forgets customer, bag and cookies, and reports who left without the token', async () => {
    const accessToken = enter();
    const left = jest.fn();
    // Reads storage at the moment of the event, which shows that everything was forgotten before
    // listeners hear of the logout.
    onEvent('user.logout', () => left(stored()));
    await shop.run({ action: 'LOGOUT' });
    expect(left).toHaveBeenCalledWith(nothing);
    expect(names()).toEqual(['LOGOUT', 'GO_TO_HOME']);
    // Without a question logout does not clear cookies itself; this one call comes from the change
    // of customer.
    expect(clearCookies).toHaveBeenCalledTimes(1);
    const { id } = shop.records.customers[0] ?? {};
    expect(track).toHaveBeenCalledWith('user_logout', expect.objectContaining({ id }), expect.anything());
    expect(JSON.stringify(track.mock.calls)).not.toContain(accessToken);
  });

  it('asks first where the shop wants that, and then leads on', async () => {
    configureShop({ show_modal_on_logout: '1' });
    enter();
    await shop.run({ action: 'LOGOUT', params: { redirectAction: { action: 'OPEN_LOGIN_PAGE' } } });
    expect(clearCookies).toHaveBeenCalledTimes(1);
    expect(stored()).toMatchObject(bag);
    expect(track).not.toHaveBeenCalled();

    const alert = shop.dispatched.at(-1) as ActionRecord;
    const buttons = alert.params?.buttons as { text: string; onPress?: () => void }[];
    expect(buttons.map(({ text }) => text)).toEqual(['Yes', 'Cancel']);
    // The handler starts logOut without waiting for it, so a turn of the event loop lets the
    // remaining steps finish before storage is read.
    buttons[0]?.onPress?.();
    await new Promise((resolve) => setTimeout(resolve, 0));
    expect(stored()).toEqual(nothing);
    expect(shop.messages()).toEqual(['You have been logged out successfully']);
    // One more dispatch follows OPEN_LOGIN_PAGE, so the slice from -3 to -1 takes the two names
    // before the last.
    expect(names().slice(-3, -1)).toEqual(['GO_BACK', 'OPEN_LOGIN_PAGE']);
  });

  it('has the button spin from the answer until the customer has left', async () => {
    configureShop({ show_modal_on_logout: '1' });
    enter();
    let leave = () => {};
    // Stays open until leave() is called. The filter below returns it, so prepareLeaving cannot
    // finish before then.
    const left = new Promise<void>((resolve) => {
      leave = resolve;
    });
    addFilter('customer-leaves', 'test', () => left);
    const coreDispatch = jest.fn();
    await handleAction({ action: 'LOGOUT' }, { coreDispatch });
    const alert = shop.dispatched.at(-1) as ActionRecord;
    const buttons = alert.params?.buttons as { onPress?: () => Promise<void> }[];
    const confirm = buttons[0]?.onPress?.();
    await new Promise((resolve) => setTimeout(resolve, 0));
    const busy = (value: boolean) => [{ type: 'SET_VALUE', name: 'loadingButton', value }];
    expect(coreDispatch.mock.calls).toEqual([busy(true)]);
    leave();
    await confirm;
    expect(coreDispatch.mock.calls).toEqual([busy(true), busy(false)]);
    defaultHooks.removeFilter('customer-leaves', 'test');
  });
});

// The number is how often cookies are cleared. The same customer with a new token gives 0. In the
// refusal the second enter() changes just the token, so its 1 comes from the lost login.
it.each<[string, () => unknown, number]>([
  ['logs out', () => shop.run({ action: 'LOGOUT' }), 1],
  ['deletes the account', () => shop.run({ action: 'DELETE_ACCOUNT' }), 1],
  [
    'is refused by the shop',
    () => {
      enter({ accessToken: 'expired' });
      return shop.run({ action: 'CHECK_LOGIN_EXPIRED' });
    },
    1,
  ],
  ['gives way to another one', () => enter({}, 'kabir@halvorn.example'), 1],
  ['gets a new token', () => enter(), 0],
])('no web page takes the next customer for one who %s', async (_way, leave, times) => {
  enter();
  await leave();
  expect(clearCookies).toHaveBeenCalledTimes(times);
});

describe('a forgotten password', () => {
  const usedLink =
    'This link has been used or has expired. If you have chosen a password with it, please log in with that one.';
  // The typed address in the page state goes before the one in the params; were 'other' used, the
  // shop would know nobody by it.
  const recover = (email: string) =>
    shop.run({ action: 'FORGOT_PASSWORD', params: { email: 'other' } }, { email });

  it('is replaced by way of a letter, which works once', async () => {
    expect(await recover('kabir@halvorn.example')).toMatchObject({ status: true, response: { status: 200 } });
    // Reads the link as the letter has it: after reset/ comes the customer's id up to the next
    // slash, then the token. From reset/12/abc it would take 12 and abc.
    const [, id, token] = /reset\/([^/]+)\/(.+)/.exec(shop.records.outbox.at(-1)?.path ?? '') ?? [];
    const reset = (password: string, repeat_password?: string) =>
      shop.run({ action: 'RESET_PASSWORD_USING_LINK', params: { id, token } }, { password, repeat_password });

    // The first two tries fail on the form's own checks and never reach the shop, so the link is
    // still good for the third. The fourth finds it used.
    await reset('second-fitting');
    await reset('second-fitting', 'third-fitting');
    await reset('second-fitting', 'second-fitting');
    expect(shop.user()).toMatchObject({ email: 'kabir@halvorn.example', accessToken: expect.any(String) });
    await reset('third-fitting', 'third-fitting');
    expect(shop.messages()).toEqual([
      'Password reset email sent successfully',
      'Please enter Password and Repeat Password',
      'Passwords do not match',
      'Password reset successfully',
      usedLink,
    ]);
  });

  it('is told as replaced when only the login after it fails, and may be when no answer came', async () => {
    const follow = async () => {
      await recover('kabir@halvorn.example');
      shop.dispatched.length = 0;
      const [, id, token] = /reset\/([^/]+)\/(.+)/.exec(shop.records.outbox.at(-1)?.path ?? '') ?? [];
      const form = { password: 'second-fitting', repeat_password: 'second-fitting' };
      return () => shop.run({ action: 'RESET_PASSWORD_USING_LINK', params: { id, token } }, form);
    };
    jest.spyOn(console, 'error').mockImplementation();
    const reset = await follow();
    // Fails just the login that follows; the reset itself goes through. The customer must hear
    // that the new password counts.
    shop.backend.faults.push({ match: 'graphql', sent: 'customerAccessTokenCreate(', status: 503, times: 1 });
    await reset();
    expect(shop.messages()).toEqual(['Password reset successfully. Please log in with it.']);
    expect(names()).toContain('OPEN_LOGIN_PAGE');

    const resetAgain = await follow();
    // The shop carries out the first reset, but its answer is lost, so the app can only report a
    // failure. The second try then meets a used link, whose text allows for this.
    shop.loseAnswers();
    await resetAgain();
    await resetAgain();
    expect(shop.messages()).toEqual(['Something went wrong', usedLink]);
    expect(names()).toContain('OPEN_LOGIN_PAGE');
  });

  it('leads to the login also whom the new password has logged out', async () => {
    enter({}, 'kabir@halvorn.example');
    await recover('kabir@halvorn.example');
    const [, id, token] = /reset\/([^/]+)\/(.+)/.exec(shop.records.outbox.at(-1)?.path ?? '') ?? [];
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    // With the login after the reset failing, storage still holds the token that the new password
    // has ended. CHECK_LOGIN_EXPIRED finds that out and removes the user, which is what lets the
    // login page open.
    shop.backend.faults.push({ match: 'graphql', sent: 'customerAccessTokenCreate(', status: 503, times: 1 });
    const form = { password: 'second-fitting', repeat_password: 'second-fitting' };
    await shop.run({ action: 'RESET_PASSWORD_USING_LINK', params: { id, token } }, form);
    expect(names()).toContain('OPEN_LOGIN_PAGE');
  });

  it('brings no letter to a stranger, and no false message when the shop is down', async () => {
    expect(await recover('nobody@halvorn.example')).toMatchObject({ status: false });
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    expect(await recover('kabir@halvorn.example')).toBeUndefined();
    expect(shop.messages()).toEqual(['Nobody is known by this e-mail address.', 'Something went wrong']);
  });
});

describe('renewing a login', () => {
  const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();

  // Part days are cut off and the threshold is 15 by default: 15.5 days count as 15 and are
  // enough, 14.9 count as 14 and are not. Half a day past the end gives Math.trunc(-0.5), which is
  // -0, and toEqual tells that from 0.
  it.each<[string, object, object, boolean, number | undefined]>([
    ['with 15.5 days left', { expiresAt: inDays(15.5) }, {}, false, undefined],
    ['with 14.9 days left', { expiresAt: inDays(14.9) }, {}, true, 14],
    ['after its end', { expiresAt: inDays(-0.5) }, {}, true, -0],
    ['without a known end', {}, {}, true, undefined],
    ['at every start', { expiresAt: inDays(20.5) }, { renew_access_token_on_open: true }, true, 20],
  ])('at a start, %s', async (_case, more, settings, renews, daysLeft) => {
    configureShop({ ...settings });
    const accessToken = enter(more);
    await shop.run({ action: 'CHECK_LOGIN_STATUS', params: {} });
    expect(shop.user()?.accessToken !== accessToken).toBe(renews);
    const expiries = trackSystem.mock.calls.filter(([name]) => name === 'token-expired');
    expect(expiries).toEqual(daysLeft === undefined ? [] : [['token-expired', { daysLeft }]]);
    if (renews)
      expect(shop.user()).toMatchObject({ firstName: 'Arjun', expiresAt: expect.stringMatching(/^20/) });
  });

  it('brings the customer’s tags along when a plug-in wants them', async () => {
    // 20 days would be enough, but the filter forces a renewal, after which the tags are fetched
    // with the new token.
    enter({ expiresAt: inDays(20), tags: [] });
    addFilter('force-update-user-tags', 'test', async () => true);
    await shop.run({ action: 'CHECK_LOGIN_STATUS' });
    expect(shop.user()?.tags).toEqual(['Member']);
  });

  it('brings the id of a default address that an older version has stored without', async () => {
    configureShop({ advanced: { enable_cart_address_associate: true } });
    // The id does not come from the renewal: identifyDefault looks it up afterwards, whether or
    // not one was due.
    enter({ expiresAt: inDays(20), defaultAddress: { address1: '3 Tailor Street' } });
    await shop.run({ action: 'CHECK_LOGIN_STATUS' });
    expect(shop.user()?.defaultAddress?.id).toMatch(/MailingAddress/);
  });

  it('asks nothing for a guest', async () => {
    await shop.run({ action: 'CHECK_LOGIN_STATUS' });
    await shop.run({ action: 'CHECK_LOGIN_EXPIRED' });
    expect(shop.backend.requests).toEqual([]);
  });

  it.each([
    'CHECK_LOGIN_EXPIRED',
    // Where a plug-in wants tags, of a customer whom the shop does not know any more.
    'CHECK_LOGIN_STATUS',
  ])('logs out whom the shop refuses, and leaves the bag: %s', async (action) => {
    addFilter('force-update-user-tags', 'test', async () => true);
    // Without expiresAt the start of the app goes straight to a renewal, so both actions end in
    // the same refusal. No new token comes back, and the forced tags are not asked for.
    enter({ accessToken: 'expired' });
    appStorageApi().setState({ cart: { id: 'x' } });
    await shop.run({ action });
    expect(stored()).toEqual({ ...bag, user: null });
    expect(appStorageApi().getState().cart).toBeNull();
    expect(shop.messages()).toEqual([]);
  });

  it('tells whom the shop has logged out meanwhile, and calls nothing empty that they can’t read', async () => {
    const accessToken = enter();
    shop.records.sessions.delete(accessToken);
    const client = shop.client();
    // Started together with the two reads, so three refusals arrive for one login. The message
    // must still be shown once.
    const address = client.customerAddressCreate({ accessToken, address: { city: 'Pune' } });
    const lists = [client.orders({ accessToken }), client.customerAddressList({ accessToken })];
    const expired = 'Your session has expired. Please login again.';
    // Reads reject, so no page can mistake the refusal for an empty list. The change resolves
    // instead, with the refusal among its customerUserErrors.
    for (const list of lists) await expect(list).rejects.toThrow(expired);
    const refused = { customerUserErrors: [{ message: expired }] };
    expect(await address).toMatchObject({ data: { data: { customerAddressCreate: refused } } });
    expect(shop.messages()).toEqual([expired]);
    expect(stored()).toEqual({ ...bag, user: null });
  });

  it.each([
    ['back to it', 'arjun@halvorn.example', 'linen-and-tea', 'NAVIGATE_SCREEN', false],
    ['home, if it is another customer', 'vikram@halvorn.example', 'one-of-each', 'GO_TO_HOME', false],
    [
      'home, if another one has begun a bag since',
      'vikram@halvorn.example',
      'one-of-each',
      'GO_TO_HOME',
      true,
    ],
  ])(
    'asks for it over the page whose change was refused, and leads %s',
    async (_case, username, password, way, isBagNew) => {
      const flags = jest.spyOn(appSettings, 'getExtensionOptionAsBoolean').mockReturnValue(false);
      const accessToken = enter();
      shop.records.sessions.delete(accessToken);
      const address = { city: 'Pune' };
      await Promise.all([1, 2].map(() => shop.client().customerAddressCreate({ accessToken, address })));
      expect(names().filter((name) => name === 'OPEN_LOGIN_PAGE')).toHaveLength(1);
      appStorageApi().setState({ isBagNew });
      await shop.run({ action: 'LOGIN_USER', params: { username, password } });
      expect(names()).toContain(way);
      flags.mockRestore();
    },
  );

  it.each([
    ['the same customer finds', 'arjun@halvorn.example', bag.shopifyCart],
    ['another one does not get', 'kabir@halvorn.example', null],
  ])('%s the bag, whether the login has run out or goes on', async (_case, email, shopifyCart) => {
    // The first round goes by formerCustomerId, which the refusal has stored; the second by the
    // user who is still logged in. partFromFormer must judge both alike.
    for (const accessToken of ['expired', 'valid']) {
      enter({ accessToken });
      if (accessToken === 'expired') await shop.run({ action: 'CHECK_LOGIN_EXPIRED' });
      const next = shop.records.customers.find((customer) => customer.email === email);
      await partFromFormer(next?.id ?? '');
      expect(stored().shopifyCart).toEqual(shopifyCart);
    }
  });

  it('leaves the bag that a guest has begun since to whoever logs in with it', async () => {
    enter({ accessToken: 'expired' });
    await shop.run({ action: 'CHECK_LOGIN_EXPIRED' });
    storeAnyway({ shopifyCart: null });
    const { id } = await shop.fillBag('silk-knit-tie');
    // Customer 77 is not the former one, yet the bag stays: by now isBagNew is set, so
    // partFromFormer neither prepares a leaving nor forgets anything.
    await partFromFormer('gid://shopify/Customer/77');
    expect(stored().shopifyCart).toMatchObject({ id });
  });

  it.each(['accepted', 'refused'])(
    'does nothing to whoever is there when an answer comes late: %s',
    async (answer) => {
      enter(answer === 'refused' ? { accessToken: 'expired' } : {});
      // Holds back the renewal's answer for 30 ms. enter() signs in on the records directly, so
      // the next customer is there before it.
      shop.backend.faults.push({ match: 'graphql', delay: 30, times: 1 });
      const renewal = shop.run({ action: 'CHECK_LOGIN_EXPIRED' });
      const next = enter({}, 'kabir@halvorn.example');
      await renewal;
      // The answer belongs to a token that is no longer stored, so neither a new token nor a
      // logout may touch the next customer.
      expect(shop.user()).toMatchObject({ email: 'kabir@halvorn.example', accessToken: next });
    },
  );
});
