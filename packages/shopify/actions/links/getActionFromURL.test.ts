/*
 * Checks which action an address turns into, from the plain table of addresses through login
 * state, settings and plug-ins to the redirects of the shop, and which addresses a web view gives
 * up to the app. The tests set up the real plug-in and app stores and replace only the
 * storefront's answers and the analytics call. Each test starts logged out, with empty shop
 * settings and a cleared report; the redirect tests add their own setting and storefront on top.
 * Filters and the shop's domain are shared by the whole run, so a test that adds a filter takes it
 * away again.
 */
import { webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { registerShopifyDataSource } from '../../data/ShopifyDataSource';
import { shopConfig } from '../../data/shop/shopConfig';
import { fakeStorefront } from '../../testing/fakeStorefront';
import { getActionFromURL } from './getActionFromURL';
import { registerWebViewUrlRules } from './webViewUrlRules';

const shop = 'https://halvorn.example';
const report = jest.spyOn(analytics, 'trackSystemEvents').mockImplementation();

/**
 * Replaces the settings of one plug-in as a whole and keeps the other plug-ins as they are.
 */
const configure = (id: string, settings: UnknownRecord) =>
  appPluginStoreApi().setState(({ plugins }) => ({ plugins: { ...plugins, [id]: { id, settings } } }));

/**
 * A user with an id counts as logged in, an empty object as a guest.
 */
const logIn = (isCustomer: boolean) =>
  appStorageApi().setState({ user: isCustomer ? { id: 'gid://shopify/Customer/7' } : {} });

beforeAll(async () => {
  // Stored state has to be back before a test sets a user, or restoring it later could overwrite
  // that user.
  await appStorageRestored;
  registerShopifyDataSource();
});

beforeEach(() => {
  logIn(false);
  configure('shopify', {});
  report.mockClear();
});

/**
 * The address in the referrer is the cleaned one: `?v=1&key=secret#fit` is expected as
 * `?v=1&key=***`, with the value hidden and the fragment gone.
 */
const product = (productHandle: string, url: string): ActionRecord => ({
  action: 'OPEN_PRODUCT',
  params: {
    runDataSourceByDefault: true,
    showLoadingTillData: true,
    productHandle,
    surface: 'deep-link',
    referrer: { name: 'deep-link', type: 'product', title: 'Deep Link', url },
  },
});

const line = (id: number, quantity: number) => ({
  variantId: `gid://shopify/ProductVariant/${id}`,
  quantity,
});

/**
 * Without a tag the spread adds nothing, so the expected action has no `filters`.
 */
const collection = (collectionHandle: string, tag?: string): ActionRecord => ({
  action: 'OPEN_COLLECTION',
  params: { collectionHandle, ...(tag && { filters: [{ type: 'tag', value: tag }] }) },
});

/**
 * Here the address stands beside `action`, not in `params` as it does for `RESUME_CHECKOUT` and
 * `OPEN_URL`.
 */
const webPage = (url: string) => ({ action: 'OPEN_WEBVIEW', url });

test.each<[string, ActionRecord | undefined]>([
  [`${shop}/shop`, { action: 'NO_ACTION' }],
  [`${shop}/?utm_source=mail`, { action: 'NO_ACTION' }],
  ['halvorn-com://', { action: 'NO_ACTION' }],
  [`${shop}/products/linen?v=1&key=secret#fit`, product('linen', `${shop}/products/linen?v=1&key=***`)],
  [
    `${shop}/collections/shirts/products/linen`,
    product('linen', `${shop}/collections/shirts/products/linen`),
  ],
  ['halvorn-com://products/linen', product('linen', 'halvorn-com://products/linen')],
  [`${shop}/products/`, webPage(`${shop}/products/`)],
  [`${shop}/cart`, { action: 'OPEN_CART', params: {} }],
  ['halvorn-com://cart', { action: 'OPEN_CART', params: {} }],
  [
    `${shop}/cart/11:1,44:0,22:3,33?storefront=true`,
    { action: 'OPEN_CART', params: { lineItemsToAdd: [line(11, 1), line(22, 3)] } },
  ],
  [`${shop}/collections/shirts?page=2`, collection('shirts')],
  [`${shop}/collections/%D9%82%D9%85%D8%B5%D8%A7%D9%86/linen`, collection('قمصان', 'linen')],
  [`${shop}/collections/cartoon-prints`, collection('cartoon-prints')],
  [`${shop}/pages/discount-terms`, webPage(`${shop}/pages/discount-terms`)],
  [`${shop}/pages/accountability`, webPage(`${shop}/pages/accountability`)],
  [`${shop}/collections/?page=2`, webPage(`${shop}/collections/?page=2`)],
  [
    `${shop}/account/reset/77/s3cret?utm_source=mail`,
    { action: 'OPEN_RESET_PASSWORD', params: { id: '77', token: 's3cret' } },
  ],
  [`${shop}/account/reset/77`, undefined],
  // What opens without a login leads to nothing else.
  [
    `${shop}/account/reset/../../checkouts/cn/7`,
    { action: 'OPEN_RESET_PASSWORD', params: { id: '../../checkouts/cn', token: '7' } },
  ],
  ['tel:/account/reset/7', undefined],
  [`${shop}/en/account/activate/77/s3cret?x=1`, webPage(`${shop}/en/account/activate/77/s3cret`)],
  [`${shop}/account/activate/../orders`, { action: 'OPEN_LOGIN_PAGE', params: {} }],
  [`${shop}/account/orders`, { action: 'OPEN_LOGIN_PAGE', params: {} }],
  [`${shop}/discount/LINEN15?x=1`, { action: 'COPY_TO_CLIPBOARD', text: 'LINEN15' }],
  [
    `${shop}/discount/SAVE10?redirect=%2Fcollections%2Fshirts&utm_source=mail`,
    {
      action: 'MULTIPLE_ACTIONS',
      params: { actions: [{ action: 'COPY_TO_CLIPBOARD', text: 'SAVE10' }, collection('shirts')] },
    },
  ],
  ...['/checkouts/cn/7?from=/products/linen', '/en/checkouts/cn/7/processing'].flatMap((path) =>
    [shop, 'https://www.halvorn.example'].map((site): [string, ActionRecord] => [
      site + path,
      { action: 'RESUME_CHECKOUT', params: { url: site + path } },
    ]),
  ),
  ...[
    `${shop}/checkouts/cn/7/thank-you`,
    `${shop}/checkouts/cn/7/thank%5Fyou`,
    `${shop}/pages/help?about=/checkouts/cn/7`,
    'https://evil.example/checkouts/cn/7',
    'https://halvorn.example@evil.example/checkouts/cn/7',
    'http://halvorn.example/checkouts/cn/7',
  ].map((url): [string, ActionRecord] => [url, webPage(url)]),
  [`${shop}/discount`, { action: 'GO_TO_HOME' }],
  [`${shop}/___plovista-developer___page`, { action: 'OPEN_PLOVISTA_DEVELOPER_PAGE' }],
  [`${shop}/pages/a%20b?c=%26#d`, webPage(`${shop}/pages/a%20b?c=%26#d`)],
  ['halvorn-com://pages/a', undefined],
  [
    'mailto:care@halvorn.example?subject=My%20/cart/',
    { action: 'OPEN_URL', params: { url: 'mailto:care@halvorn.example?subject=My%20/cart/' } },
  ],
  ['', undefined],
])('%s', async (url, action) => {
  // The store's address carries a path here, so the first row proves that this whole address, and
  // not just a bare host, stands for nothing.
  const found = await getActionFromURL(url, { shopifyURL: `${shop}/shop` });
  // The expected action gets the same mark as the found one; rows that expect nothing stay
  // `undefined`.
  expect(found).toEqual(action && markFromOutside(action));
});

// A login turns both password links into `NO_ACTION`, which is an answer: with `undefined` the
// search would go on or the page would open on the web.
test('a customer’s links lead to the account, and one to a new password to nothing', async () => {
  logIn(true);
  expect(await getActionFromURL(`${shop}/account`)).toMatchObject({ action: 'OPEN_MY_ACCOUNT', params: {} });
  for (const link of ['reset', 'activate'])
    expect(await getActionFromURL(`${shop}/account/${link}/7/t`)).toMatchObject({ action: 'NO_ACTION' });
});

// The setting may arrive as text, and "0" is truthy in JavaScript, so it needs its own row to
// count as switched off.
test.each([
  [undefined, 'OPEN_LOGIN_PAGE'],
  ['0', 'OPEN_LOGIN_PAGE'],
  ['1', 'OPEN_WEBVIEW'],
  [true, 'OPEN_WEBVIEW'],
])('with disable_my_account_deeplink %s the account is %s', async (setting, action) => {
  configure('shopify', { disable_my_account_deeplink: setting });
  expect(await getActionFromURL(`${shop}/account`)).toMatchObject({ action });
});

// The same address without `isWebView` opens a web page; `undefined` tells the web view to go
// there by itself.
test('a web view goes on by itself to what the app has nothing for', async () => {
  expect(await getActionFromURL(`${shop}/pages/a`, { isWebView: true })).toBeUndefined();
});

// The first hook is asked before the app's own routes, so it can take `/products/quiz` away from
// the product page. The second is asked only where the routes know nothing, as for `/pages/quiz`.
// `/products/linen-quiz` would suit the second filter too, but the product route has answered by
// then.
test('plug-ins come before the app’s own answers and after them, and are not trusted with addresses', async () => {
  const answer = (hook: 'deeplink-url-custom-action' | 'deeplink-url-fallback-action', part: string) =>
    addFilter(hook, 'test', async (action, { url }) =>
      url.includes(part) ? { action: 'OPEN_WEBVIEW', params: { url } } : action,
    );
  answer('deeplink-url-custom-action', 'products/quiz');
  answer('deeplink-url-fallback-action', 'quiz');
  for (const url of [`${shop}/products/quiz`, `${shop}/pages/quiz`]) {
    const action = await getActionFromURL(url);
    expect(action).toMatchObject({ action: 'OPEN_WEBVIEW', params: { url } });
    // The mark is put on at the very end, so an answer from a plug-in carries it as well.
    expect(isFromOutside(action)).toBe(true);
  }
  expect(await getActionFromURL(`${shop}/products/linen-quiz`)).toMatchObject({ action: 'OPEN_PRODUCT' });
  // The hooks are shared, and the filters would go on answering in the tests that follow.
  defaultHooks.removeFilter('deeplink-url-custom-action', 'test');
  defaultHooks.removeFilter('deeplink-url-fallback-action', 'test');
});

test('a link tells which campaign it belongs to', async () => {
  // `%26` must be decoded only after the query is split, or "mail&more" would break into two
  // parameters. The empty `utm_term` and the unknown `x` are left out of the report.
  await getActionFromURL(`${shop}/products/linen?utm_source=mail%26more&utm_term=&x=1`);
  expect(report).toHaveBeenCalledWith('campaign_details', { utm_source: 'mail&more' });
});

describe('redirects of the shop', () => {
  // `chain(2)` gives two steps: `/chain-2-0` to `/chain-2-1`, and that one to `/chain-2-2`.
  const chain = (length: number) =>
    Array.from({ length }, (_, index) => [`/chain-${length}-${index}`, `/chain-${length}-${index + 1}`]);
  const redirects: Record<string, string> = {
    '/a': '/b',
    '/b': '/products/linen',
    '/s': '/pages/s?from=s',
    '/round': '/about',
    '/about': '/round',
    '/away': 'https://partner.example/quiz',
    ...Object.fromEntries([...chain(9), ...chain(10)]),
  };

  // Runs after the outer `beforeEach`, which has just emptied only the settings of `shopify`.
  beforeEach(() => {
    configure('deep-linking', { activate_shopify_redirects: '1' });
    fakeStorefront(({ variables }) => {
      const path = String(variables.path);
      // Each answer begins with a redirect for a longer path, such as `/a-more` for `/a`. Whoever
      // takes the first edge without comparing its path ends up at `/pages/other`.
      const others = [{ node: { id: '0', path: `${path}-more`, target: '/pages/other' } }];
      const found = redirects[path] ? [{ node: { id: '1', path, target: redirects[path] } }] : [];
      return { data: { urlRedirects: { edges: [...others, ...found] } } };
    });
  });

  // Nine steps are followed to their end; with ten, as with a circle, the link stays where it
  // began. In the `/s` row the target's own `from=s` wins over the link's `from=me`, while
  // `utm_id=5` is carried over.
  test.each([
    ['/a', '/products/linen'],
    ['/s?utm_id=5&from=me', '/pages/s?from=s&utm_id=5'],
    ['/round', '/round'],
    ['/chain-9-0', '/chain-9-9'],
    ['/chain-10-0', '/chain-10-0'],
    ['/unknown?x=1#y', '/unknown?x=1#y'],
  ])('%s leads to %s', async (from, to) => {
    const action = await getActionFromURL(shop + from);
    const referrer = action?.params?.referrer as { url: string } | undefined;
    // A product action keeps the address in its referrer, a web page in `url`; this reads
    // whichever is there.
    expect(referrer?.url ?? action?.url).toBe(shop + to);
  });

  test('may leave the shop', async () => {
    expect(await getActionFromURL(`${shop}/away`)).toMatchObject(webPage('https://partner.example/quiz'));
  });

  // The redirect's answer is held back until the product has been asked for. If the two requests
  // ran one after the other, each would wait for the other and the test would time out.
  test('are looked up while the product that the link names is on its way', async () => {
    let tell = () => {};
    const isAsked = new Promise<void>((done) => {
      tell = done;
    });
    fakeStorefront(async ({ variables }) => {
      if (variables.handle === 'linen') tell();
      await isAsked;
      return { data: { urlRedirects: { edges: [] } } };
    });
    expect(await getActionFromURL(`${shop}/products/linen`)).toMatchObject({ action: 'OPEN_PRODUCT' });
  });

  // `due` is the moment in milliseconds at which the action must come. A known product ends the
  // wait for a silent redirect at 2500. A product that is gone makes the redirect worth waiting
  // for, here until its answer at 9000. When neither request is answered, the wait ends at 7500.
  test.each([
    ['where the link says', 'polo', { id: 'gid://shopify/Product/1' }, 2500, 'polo'],
    ['where the redirect leads, as the product is gone', 'old', null, 9000, 'linen'],
    ['where the link says, as the shop is silent', 'polo', undefined, 7500, 'polo'],
  ])('keep nobody waiting who gets by without: opens %s', async (_, handle, product, due, opened) => {
    jest.useFakeTimers();
    fakeStorefront(async ({ variables: { path, handle: asked } }) => {
      // A request with a handle asks for the product: `undefined` stands for an answer that never
      // comes, `null` for a product that does not exist.
      if (asked) return product === undefined ? new Promise(() => {}) : { data: { product } };
      if (path === '/products/old') await new Promise((resolve) => setTimeout(resolve, 9000));
      else if (path === '/products/polo') await new Promise(() => {});
      const target = path === '/products/old' ? '/products/linen' : undefined;
      return { data: { urlRedirects: { edges: target ? [{ node: { id: '1', path, target } }] : [] } } };
    });
    let action: ActionRecord | undefined;
    void getActionFromURL(`${shop}/products/${handle}`).then((found) => {
      action = found;
    });
    // Looks just before and just after the due time: for 2500 there is nothing yet at 2400, and
    // the action is there at 2600.
    await jest.advanceTimersByTimeAsync(due - 100);
    expect(action).toBeUndefined();
    await jest.advanceTimersByTimeAsync(200);
    expect(action).toMatchObject({ action: 'OPEN_PRODUCT', params: { productHandle: opened } });
    jest.useRealTimers();
  });

  // Three lookups of 2000 each make 6000 for the slow chain: two find a target, the third finds
  // none and ends it. In the other two rows the first step is known, and the link stays at
  // `/mute-1` or `/broken-1` when the second brings no answer.
  test.each([
    ['each answer takes its time', '/slow-0', 2000, 6000, '/slow-2'],
    ['the shop falls silent', '/mute-0', 60_000, 2500, '/mute-1'],
    ['the shop fails', '/broken-0', 0, 0, '/broken-1'],
  ])('are followed as far as known when %s', async (_, from, delay, due, to) => {
    jest.spyOn(console, 'error').mockImplementation();
    jest.useFakeTimers();
    const targets: Record<string, string> = {
      '/slow-0': '/slow-1',
      '/slow-1': '/slow-2',
      '/mute-0': '/mute-1',
      '/broken-0': '/broken-1',
    };
    fakeStorefront(async ({ variables }) => {
      const path = String(variables.path);
      // `/mute-0` answers at once, so the silence begins with the second step.
      if (path !== '/mute-0') await new Promise((resolve) => setTimeout(resolve, delay));
      if (path === '/broken-1') throw new Error('offline');
      const target = targets[path];
      return { data: { urlRedirects: { edges: target ? [{ node: { id: '1', path, target } }] : [] } } };
    });
    const action = getActionFromURL(shop + from);
    await jest.advanceTimersByTimeAsync(due + 100);
    expect(await action).toMatchObject(webPage(shop + to));
    jest.useRealTimers();
  });

  // Here even the first lookup fails, so the link itself is opened.
  test('are passed over when they cannot be asked for', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    fakeStorefront(() => Promise.reject(new Error('offline')));
    expect(await getActionFromURL(`${shop}/pages/late`)).toMatchObject(webPage(`${shop}/pages/late`));
  });
});

test('a web view leaves products, collections and the login to the app, but none of the pages of a payment', () => {
  registerWebViewUrlRules();
  const onAction = jest.fn(async () => undefined);
  const taken = (url: string) => webViewCanHandleCurrentUrl({ url }, onAction);

  // The shop's domain is not set yet, so even its login page is left to the web view. This has to
  // come before `shopConfig.set`.
  expect(taken(`${shop}/account/login`)).toBe(false);
  shopConfig.set({ shop: { primaryDomain: { host: 'halvorn.example', sslEnabled: true, url: shop } } });
  // These addresses hold words such as "products", "collections" or "account/login" in a query, on
  // another host or before a further path segment, and taking one of them would pull the shopper
  // out of the page.
  const stay = [
    `${shop}/pages/about`,
    // It logs in by itself.
    `${shop}/account/login/multipass/token`,
    `${shop}/checkouts/cn/1?from=/products/linen`,
    'https://bank.example/products/3ds/auth?tx=1',
    'https://pay.example/v1/collections/upi/collect',
    `https://pay.example/start?return=${shop}/account/login`,
  ];
  // Filtering, not a check for each, makes a failure list the addresses that were wrongly taken.
  expect(stay.filter(taken)).toEqual([]);
  expect(onAction).not.toHaveBeenCalled();

  const last = () => onAction.mock.lastCall?.at(0);
  expect(taken(`${shop}/account/login?x=1`)).toBe(true);
  expect(last()).toMatchObject({ action: 'OPEN_LOGIN_PAGE' });
  logIn(true);
  expect(taken(`${shop}/account/login`)).toBe(true);
  expect(last()).toMatchObject({ action: 'OPEN_MY_ACCOUNT' });
  // The path names a collection and a product, and the product wins.
  expect(taken(`${shop}/collections/shirts/products/linen#fit`)).toBe(true);
  expect(last()).toMatchObject({ action: 'OPEN_PRODUCT', params: { productHandle: 'linen' } });
  expect(taken(`${shop}/collections/shirts`)).toBe(true);
  expect(last()).toMatchObject({ action: 'OPEN_COLLECTION', params: { collectionHandle: 'shirts' } });
});
