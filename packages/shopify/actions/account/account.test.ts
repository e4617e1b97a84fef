/*
 * Runs the account's action handlers against a test shop and checks what they dispatch and what
 * they leave in storage. `run` looks up the handler by the action's name and collects the actions
 * it dispatches without carrying them out, so each test sees a single step. App storage is shared,
 * so a test sets its user there before it calls `run`.
 */
import { createAppStateStore, getAppState } from '@plovista/core/state/appState';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { markFromOutside } from '@plovista/core/template/outside';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { openShop } from '../../testing/openShop';
import { accountActions } from './accountActions';

const shop = openShop();
const { login } = shop;
/**
 * The wider type allows a lookup by any action name, which may find nothing.
 */
const handlers: Record<string, ActionHandler | undefined> = accountActions;

async function run(action: ActionRecord): Promise<ActionRecord[]> {
  const dispatched: ActionRecord[] = [];
  // The dispatched action is only noted. `OPEN_MY_ACCOUNT` therefore ends at `OPEN_LOGIN_PAGE`,
  // and the login page needs a run of its own.
  const handleAction = async (next: ActionRecord) => void dispatched.push(next);
  // Read anew on each run, so the handler gets what the test has just stored.
  const appStorageState = appStorageApi().getState();
  await handlers[action.action ?? '']?.(action, { handleAction, appStorageState });
  return dispatched;
}

test('the account leads a guest to the login, and the login on to what was wanted last', async () => {
  createAppStateStore()();
  appStorageApi().setState({ user: {} });
  expect(await run({ action: 'OPEN_MY_ACCOUNT' })).toEqual([{ action: 'OPEN_LOGIN_PAGE' }]);

  const redirectAction = { action: 'OPEN_CART' };
  const [opened] = await run({ action: 'OPEN_LOGIN_PAGE', params: { redirectAction } });
  expect(opened).toMatchObject({ action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' });
  expect(getAppState('loginRedirectAction')).toBe(redirectAction);
  // A login opened without a goal must clear the earlier one, or the shopper would be led to the
  // cart from an old request.
  await run({ action: 'OPEN_LOGIN_PAGE' });
  expect(getAppState('loginRedirectAction')).toBeNull();

  const user = { id: '7' };
  appStorageApi().setState({ user });
  const [account] = await run({ action: 'OPEN_MY_ACCOUNT' });
  expect(account).toMatchObject({ pageId: 'MyAccount', params: { pageData: user } });
});

describe('deleting the account', () => {
  const email = 'arjun@halvorn.example';
  // Logs in for a real token and stores the user with three carts. `values` is spread last, so a
  // case can replace the token.
  const enter = async (values: object = {}) => {
    const accessToken = await login(email);
    const user = { email, accessToken, ...values };
    const cart = { id: 'c' };
    const carts = { shopifyCart: cart, checkout: cart, buy_now_cart: cart };
    storeAnyway({ user, ...carts });
    return user;
  };
  // Picks the four entries that a deletion must empty. `Object.values` later relies on there being
  // just these.
  const stored = () => {
    const { user, shopifyCart, checkout, buy_now_cart } = appStorageApi().getState();
    return { user, shopifyCart, checkout, buy_now_cart };
  };

  // An undefined body means that no fault is planted and the shop itself refuses the expired
  // token. The other two bodies arrive with status 200, so the handler has to judge by the body
  // and not by the status.
  it.each([
    ['it is refused', undefined],
    ['the service says so with a good status', { success: false, message: 'Not today' }],
    ['the service says nothing', ''],
  ])('changes nothing when %s', async (_, body) => {
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    const user = await enter(body === undefined ? { accessToken: 'expired' } : {});
    // Compared with undefined because the empty text is a case too, and a plain truth check would
    // skip it.
    if (body !== undefined) shop.backend.faults.push({ match: 'account-delete', status: 200, body });
    expect(await run({ action: 'DELETE_ACCOUNT' })).toEqual([
      { action: 'SHOW_MESSAGE', params: { title: 'Something went wrong' } },
    ]);
    // The user must still be there with the token, and so must the cart: a failed deletion logs
    // nobody out.
    expect(stored()).toMatchObject({ user, shopifyCart: { id: 'c' } });
  });

  it('logs the customer out once the shop has agreed', async () => {
    await enter();
    expect(await run({ action: 'DELETE_ACCOUNT' })).toEqual([
      { action: 'GO_BACK' },
      { action: 'GO_TO_HOME' },
      {
        action: 'SHOW_MESSAGE',
        params: { title: 'Account data will be permanently deleted in a week' },
      },
    ]);
    expect(Object.values(stored())).toEqual([null, null, null, null]);
    // The customer must be gone from the shop's records too, not just from the device.
    expect(shop.records.customers.some((customer) => customer.email === email)).toBe(false);
  });

  it('asks first when a web page or a message wants it', async () => {
    const user = await enter();
    // The mark makes the difference: the same action now opens the confirmation page and deletes
    // nothing.
    expect(await run(markFromOutside({ action: 'DELETE_ACCOUNT' }))).toEqual([
      { action: 'OPEN_INAPP_PAGE', pageId: 'DeleteAccountConfirmation' },
    ]);
    expect(stored()).toMatchObject({ user });
  });

  it('needs a customer', async () => {
    // Here the handler rejects, where a refused deletion ends in a message.
    await expect(run({ action: 'DELETE_ACCOUNT' })).rejects.toThrow('Nobody is logged in');
  });
});
