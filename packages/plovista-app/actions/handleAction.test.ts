import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { openUrl } from '@plovista/platform/links';
import { navigationRef } from '../navigation/navigationRef';
import { handleAction, takePendingActions } from './handleAction';

// Jest lifts this call above the imports, so the handlers already get the fake when they are
// loaded.
jest.mock('@plovista/platform/links', () => ({ openUrl: jest.fn(async () => {}) }));

const dispatched: unknown[] = [];
/**
 * Just as much of a navigation container as the code under test asks for, with Home as its only
 * route. Tests that need other open screens spread it and replace `getRootState`.
 */
const container = {
  dispatch: (action: object) => dispatched.push(action),
  canGoBack: () => true,
  isReady: () => true,
  getCurrentRoute: () => ({ name: 'Home' }),
  getRootState: () => ({ index: 0, routes: [{ name: 'Home' }], routeNames: ['Home'] }),
};
const mountNavigation = () => {
  navigationRef.current = container as unknown as typeof navigationRef.current;
};

/**
 * Spread last, the test's handlers win over built-in ones of the same name.
 */
const register = (handlers: Record<string, ActionHandler>) =>
  addFilter('plovista-actions', 'test', (known) => ({ ...known, ...handlers }));

beforeEach(() => {
  // Empties the array in place, because the container's `dispatch` holds on to this very one.
  dispatched.length = 0;
  mountNavigation();
});

test('actions that come before navigation are held, in order, and handed out once', async () => {
  // Without a container nothing runs; the actions wait until they are taken. The second call below
  // gives an empty list, as the first has swapped in a new one.
  navigationRef.current = null;
  await handleAction({ action: 'GO_BACK' });
  await handleAction({ type: 'GO_TO_HOME' });
  expect(takePendingActions()).toEqual([{ action: 'GO_BACK' }, { type: 'GO_TO_HOME' }]);
  expect(takePendingActions()).toEqual([]);
});

test('the handler gets the action as it is, listeners only what was done', async () => {
  const handler = jest.fn(async () => 'result');
  const heard = jest.fn();
  onEvent('actionHandler', heard);
  register({ LOGIN: handler });
  const action = { action: 'LOGIN', params: { pageId: 'home', email: 'a@b.c', password: 'pw' } };
  expect(await handleAction(action, { appStorageState: {} })).toBe('result');
  expect(handler).toHaveBeenCalledWith(action, { handleAction, appStorageState: {} });
  // The handler above got the email and the password; the listener hears of `pageId` alone.
  // Listeners pass things on, so such fields must not reach them.
  expect(heard).toHaveBeenCalledWith({ action: 'LOGIN', params: { pageId: 'home' } });

  await handleAction(JSON.parse('{ "action": "LOGIN", "params": null }'));
  // `handleAction` turns null parameters into undefined, which this matcher treats like a missing
  // field.
  expect(handler).toHaveBeenLastCalledWith({ action: 'LOGIN' }, { handleAction });
});

test('a name that nobody knows is told and gives nothing; a failure reaches the caller and stops a sequence', async () => {
  const third = jest.fn();
  register({ FAILS: () => Promise.reject(new Error('no')), THIRD: third });
  const unknown: ActionRecord = { action: 'UNKNOWN' };
  expect(await handleAction(unknown)).toBeUndefined();
  // As a key, `['THIRD']` would turn into "THIRD" and find the handler. `handleAction` takes only
  // a string for a name, so `third` stays uncalled.
  await handleAction(JSON.parse('{ "action": ["THIRD"] }'));
  const actions: ActionRecord[] = [unknown, { action: 'FAILS' }, { action: 'THIRD' }];
  // The unknown action resolves to undefined and the sequence goes on; FAILS rejects, and THIRD is
  // never reached.
  await expect(handleAction({ action: 'MULTIPLE_ACTIONS', params: { actions } })).rejects.toThrow('no');
  expect(third).not.toHaveBeenCalled();
});

test('only the shopper and the shop’s own pages log somebody in, and say where parcels go', async () => {
  // Keeps the expected errors out of the test's output, and lets them be counted.
  const reported = jest.spyOn(console, 'error').mockImplementation();
  const names = ['LOGIN_USER', 'CUSTOM_VERIFY_OTP', 'SET_SHIPPING_ADDRESS_V2', 'LOGOUT'];
  const run = jest.fn();
  register(Object.fromEntries(names.map((name) => [name, ({ action }) => run(action)])));
  const several = { action: 'MULTIPLE_ACTIONS', params: { actions: names.map((action) => ({ action })) } };

  await handleAction(markFromOutside(several));
  await handleAction(markFromOutside({ type: 'LOGIN_USER' }, 'none'));
  expect(run).not.toHaveBeenCalled();
  // Four refusals from the sequence and one for the single action, which has its name under
  // `type`. MULTIPLE_ACTIONS itself is not closed to strangers: it runs, and each action in it is
  // refused by itself, so the mark has to reach the nested ones.
  expect(reported).toHaveBeenCalledTimes(5);
  await handleAction(several);
  // The mark "templates" does not make the action a stranger's, so the four names run a second
  // time.
  await handleAction(markFromOutside(several, 'templates'));
  expect(run.mock.calls.flat()).toEqual([...names, ...names]);
});

test('an action that is none costs only itself', async () => {
  const next = jest.fn();
  register({ NEXT: next });
  // The sequence drops null. `constructor` and `__proto__` are names that plain objects inherit,
  // which `Object.hasOwn` keeps from passing for handlers, and `{}` has no name. NEXT still runs.
  const actions = [null, { action: 'constructor' }, { action: '__proto__' }, {}, { action: 'NEXT' }];
  await handleAction({ action: 'MULTIPLE_ACTIONS', params: { actions } });
  expect(next).toHaveBeenCalledTimes(1);
});

const page = (name: string, action: ActionRecord) => ({ name, params: { action } });

// Each row gives an action and the navigation it must lead to. `openInModal`, `params.isModal` and
// the modal action's name all choose the modal screen, `replacePage` turns PUSH into REPLACE, and
// `isNavigateInTab` goes to the tab's screen instead.
test.each<[ActionRecord, object]>([
  [
    { action: 'OPEN_INAPP_PAGE', pageId: 'a' },
    { type: 'PUSH', screen: 'BlockScreen' },
  ],
  [
    { action: 'OPEN_INAPP_PAGE', openInModal: true },
    { type: 'PUSH', screen: 'BlockScreenModal' },
  ],
  [
    { action: 'OPEN_INAPP_PAGE', params: { isModal: true, replacePage: true } },
    { type: 'REPLACE', screen: 'BlockScreenModal' },
  ],
  [
    { action: 'OPEN_INAPP_PAGE_MODAL', pageId: 'a' },
    { type: 'PUSH', screen: 'BlockScreenModal' },
  ],
  [
    { action: 'OPEN_INAPP_PAGE', params: { isNavigateInTab: true } },
    { type: 'NAVIGATE', screen: 'TabItemBlockScreen' },
  ],
  [
    { action: 'OPEN_CUSTOM_SCREEN', params: { screenName: 'X' } },
    { type: 'PUSH', screen: 'X' },
  ],
])('%j', async (action, { type, screen }: { type?: string; screen?: string }) => {
  await handleAction(action);
  // The screen has to receive the action itself, since it reads the page id from there.
  expect(dispatched.at(-1)).toMatchObject({ type, payload: page(screen ?? '', action) });
});

test('a web page opens from the address or the markup that the action names', async () => {
  const shown = () => {
    const { payload } = dispatched.at(-1) as { payload: { params: { action: ActionRecord } } };
    return payload.params.action.inAppPage?.blocks?.[0]?.attributes;
  };
  await handleAction({
    action: 'OPEN_WEBVIEW',
    url: 'https://a.example',
    params: { url: 'https://b.example' },
  });
  // Here the action's own `url` beats the one in `params`. `html` is listed even when no markup
  // came, because that key is excluded from parsing whatever it holds.
  expect(shown()).toMatchObject({ source: { uri: 'https://a.example' }, ___excludeParsing: ['html'] });
  await handleAction({ action: 'OPEN_WEBVIEW', params: { html: '<p>', url: 'https://b.example' } });
  // With markup, the source is the word "html" and the address in `params` is left out.
  expect(shown()).toMatchObject({ source: 'html', html: '<p>' });
});

test('a route leads back to its screen while that is open, else to a new one', async () => {
  // The bag is nested in the first route, and the third is in front. Going back to it means
  // closing `b` and `a`, hence a count of 2.
  const routes = [{ key: 'home', state: { routes: [{ key: 'bag' }] } }, { key: 'a' }, { key: 'b' }];
  const open = { ...container, getRootState: () => ({ index: 2, routes }) };
  navigationRef.current = open as unknown as typeof navigationRef.current;
  await handleAction({ action: 'NAVIGATE_SCREEN', params: { key: 'bag', name: 'Bag' } });
  expect(dispatched).toEqual([expect.objectContaining({ type: 'POP', payload: { count: 2 } })]);
  // No open route has this key, so the name decides and the screen is opened by it.
  await handleAction({ action: 'NAVIGATE_SCREEN', params: { key: 'gone', name: 'Bag' } });
  expect(dispatched.at(-1)).toMatchObject({ type: 'NAVIGATE', payload: { name: 'Bag' } });
});

test('the drawer does not open below another page', async () => {
  await handleAction({ action: 'TOGGLE_DRAWER' });
  // With a second route over Home, the same action has to come out as CLOSE_DRAWER.
  const routes = [{ name: 'Home' }, { name: 'InAppPage' }];
  const open = { ...container, getRootState: () => ({ index: 1, routes }) };
  navigationRef.current = open as unknown as typeof navigationRef.current;
  await handleAction({ action: 'TOGGLE_DRAWER' });
  expect(dispatched).toMatchObject([{ type: 'TOGGLE_DRAWER' }, { type: 'CLOSE_DRAWER' }]);
});

test('OPEN_URL reads the address of its parameters where it has any', async () => {
  await handleAction({ action: 'OPEN_URL', url: 'https://own.example' });
  await handleAction({ action: 'OPEN_URL', url: 'x', params: { value: 'upi://pay', url: 'y' } });
  expect(jest.mocked(openUrl).mock.calls.flat()).toEqual(['https://own.example', 'upi://pay']);
});
