/*
 * Tries the demo sign-in in a test shop, both the button and the action behind it. The first test
 * sends page records through the page filter and picks out the ids of the blocks that come back.
 * The others run DEMO_SIGN_IN, whose source comes from the local backend, and then read the user
 * and the bag from the shop and the app's storage.
 */
import { compileCode } from '@plovista/core/code/compileCode';
import { applyFilters } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionHandler, InAppPageRecord } from '@plovista/core/types';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { openShop } from '@plovista/shopify/testing/openShop';
import { serverActions } from '../../local-backend/plovista/serverActions';
import { registerDemoSignIn } from './signIn';

/**
 * The source text is compiled anew for each call, with action and deps as the names of its
 * parameters.
 */
const signIn: ActionHandler = (action, deps) =>
  compileCode(serverActions.DEMO_SIGN_IN ?? { code: '' }, ['action', 'deps'])?.(action, deps);
const shop = openShop({ ...loginActions, DEMO_SIGN_IN: signIn });

const own = { name: 'own', clientId: 'own' };

// The last item of each row reads just the place where the button has to land: the sticky footer,
// inside login-layout, or the top level of a page without that layout.
test.each<[string, InAppPageRecord, (page: InAppPageRecord) => (string | undefined)[] | undefined]>([
  [
    'Onboarding',
    { blocks: [], stickyFooter: { blocks: [own] } },
    ({ stickyFooter }) => stickyFooter?.blocks?.map(({ clientId }) => clientId),
  ],
  [
    'LoginOptions',
    { blocks: [{ name: 'plovista/layout', clientId: 'login-layout', innerBlocks: [own] }] },
    ({ blocks }) => blocks?.[0]?.innerBlocks?.map(({ clientId }) => clientId),
  ],
  ['LoginOptions', { blocks: [own] }, ({ blocks }) => blocks?.map(({ clientId }) => clientId)],
])('%s gets the one-tap sign-in once, and keeps its own', (pageId, page, idsIn) => {
  registerDemoSignIn();
  const ids = idsIn(applyFilters('inapp-page-data-response', page, { pageId }));
  expect(ids?.filter((id) => id === 'demo-sign-in')).toHaveLength(1);
  expect(ids).toContain('own');
});

test.each([
  ['takes the bag of a guest along', null, true],
  ['gets none of a customer whose login has run out', 'gid://shopify/Customer/77', false],
])('Ada %s', async (_case, formerCustomerId, isKept) => {
  const { id } = await shop.fillBag('silk-knit-tie');
  // Set after the bag is filled, so the id compared below is that of a bag from before the
  // sign-in.
  appStorageApi().setState({ formerCustomerId, isBagNew: false });
  await shop.run({ action: 'DEMO_SIGN_IN' });
  expect(shop.user()).toMatchObject({ displayName: 'Ada Menon' });
  expect(appStorageApi().getState().shopifyCart?.id).toBe(isKept ? id : undefined);
});

test('Ada keeps her account when she has changed its e-mail address', async () => {
  await shop.run({ action: 'DEMO_SIGN_IN' });
  const { id, accessToken } = shop.user() ?? {};
  await shop.client().customerUpdate({ accessToken, email: 'ada@elsewhere.example' });
  // Only the app forgets the user here. The test shop keeps the customer with the new address, and
  // the second sign-in must return the same id.
  appStorageApi().setState({ user: null });
  await shop.run({ action: 'DEMO_SIGN_IN' });
  expect(shop.user()).toMatchObject({ id, email: 'ada@elsewhere.example' });
});
