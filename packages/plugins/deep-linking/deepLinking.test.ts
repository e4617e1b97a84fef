/*
 * Tests how the configured rules turn addresses of the shop's web site into actions, for links and
 * for web views. The plug-in is activated once, and each test then puts its own rules into the
 * store. Links go through the app's full resolution, so a link without a fitting rule shows what
 * the app does by itself.
 */
import { webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import type { UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { getActionFromURL } from '@plovista/shopify/actions/links/getActionFromURL';
import { registerShopifyDataSource } from '@plovista/shopify/data/ShopifyDataSource';
import { deepLinking as shopRules } from '../../../shop/plugins/deepLinking';
import { deepLinking, getActionForWebviewUrl } from './deepLinking';

const website = `https://${shop.webDomain}`;

/**
 * Changing the store is enough between tests, since the plug-in reads its rules at each question.
 */
const configure = (redirect_urls?: UnknownRecord[]) =>
  appPluginStoreApi().setState({
    plugins: { 'deep-linking': { id: 'deep-linking', settings: { redirect_urls } } },
  });

/**
 * Without a pageId the rule still fits addresses but carries no action.
 */
const rule = (url: string, pageId?: string, more = {}) => ({
  url,
  plovista_action: pageId && { plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId } },
  ...more,
});

beforeAll(() => {
  registerShopifyDataSource();
  deepLinking.activate();
});

test.each([
  ['/pages/book-a-stylist?utm_source=mail#top', { action: 'OPEN_INAPP_PAGE', pageId: '1KNL3ppuN2' }],
  [
    '/collections/all-shirts-ready-to-wear',
    { action: 'OPEN_COLLECTION', collectionId: shop.catalogue.allShirts, title: 'All Shirts' },
  ],
  ['/collections/linen', { action: 'OPEN_COLLECTION', params: { collectionHandle: 'linen' } }],
])('with this shop’s rules, a link to %s opens %j', async (path, action) => {
  configure(shopRules.redirect_urls);
  expect(await getActionFromURL(website + path)).toMatchObject(action);
});

// Each row is tried on the address ending in /pages/a. An exact rule needs the whole address, and
// exact_match has to be true itself: the text '1' never fits a link. A fitting rule without an
// action ends the search, while an entry without an address is passed over. A broken expression
// throws, which gives up the whole search, so the good rule after it is not reached.
test.each<[UnknownRecord[] | undefined, string | undefined]>([
  [[rule('pages/(a|b)$', 'first'), rule('pages/a', 'second')], 'first'],
  [[rule(`${website}/pages`, 'part', { exact_match: true }), rule('pages', 'second')], 'second'],
  [[rule(`${website}/pages/a`, 'whole', { exact_match: true })], 'whole'],
  [[rule(`${website}/pages/a`, 'text', { exact_match: '1' })], undefined],
  [[rule('pages/a'), rule('pages/a', 'never')], undefined],
  [[{ plovista_action: {} }, rule('pages/a', 'second')], 'second'],
  [[rule('pages/(a', 'broken'), rule('pages/a', 'never')], undefined],
  [undefined, undefined],
])('of %j, a link opens %s', async (rules, pageId) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  configure(rules);
  const action = await getActionFromURL(`${website}/pages/a`);
  // With no action from the rules, the link falls back to a web view.
  expect(action).toMatchObject(pageId ? { pageId } : { action: 'OPEN_WEBVIEW' });
});

test('an action that another plug-in has chosen stays', async () => {
  configure([rule('pages', 'ours')]);
  const chosen = Promise.resolve({ action: 'OPEN_CART' });
  const link = { url: `${website}/pages/a` };
  // The configured rule would fit this link as well, which shows that the earlier choice comes
  // first.
  expect(await defaultHooks.applyFilters('deeplink-url-custom-action', chosen, link)).toBe(await chosen);
});

test('a web view leaves to the app what holds a rule’s address, unless the rule is for links alone', () => {
  // For web views the address is plain text, so the open bracket that would break an expression is
  // harmless here, and exact_match makes no difference.
  configure([
    rule(`${website}/pages/(a`, 'a'),
    rule(`${website}/pages/b`, 'b', { disable_in_webview: true }),
    rule(`${website}/pages/c`, 'c', { exact_match: '1' }),
  ]);
  const other = { id: 'other', regex: 'x', action: {} };
  // The number in an id is the rule's place in the settings, counted before any are left out: the
  // second rule is dropped and the third keeps number 2.
  expect(getActionForWebviewUrl([other]).map(({ id }) => id)).toEqual([
    'deep-linking-extension-0',
    'deep-linking-extension-2',
    'other',
  ]);
  const opened: unknown[] = [];
  const isTaken = (path: string) =>
    webViewCanHandleCurrentUrl(
      { url: website + path },
      dispatchTo(({ pageId }) => opened.push(pageId)),
    );
  // The first address is taken although a query follows the rule's text. The last one contains no
  // rule's address in full and stays in the web view.
  expect(['/pages/(a?x=1', '/pages/b', '/pages/c', '/pages'].map(isTaken)).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect(opened).toEqual(['a', 'c']);
});
