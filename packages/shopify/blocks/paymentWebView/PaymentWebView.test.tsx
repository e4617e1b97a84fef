import { dispatched } from '@plovista/app/testing/actions';
import { registerViews, renderPage } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { pages } from '@plovista/core/registries/pages';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import type { UnknownRecord } from '@plovista/core/types';
import { backButton } from '@plovista/platform/testing/backButton';
import { webPage } from '@plovista/platform/testing/webView';
import { act } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { shopConfig } from '../../data/shop/shopConfig';
import { checkoutPages } from '../../pages/checkoutPages';
import { configureShop } from '../../testing/configureShop';
import { PaymentWebView } from './PaymentWebView';

registerViews({ 'plovista/shopify-payment-webview': PaymentWebView });
pages.registerDefaultPages(checkoutPages);
addFilter('webview-custom-url-filters', 'test', () => [
  { id: 'wallet', regex: /^upi:/, action: { action: 'OPEN_WALLET' } },
]);

const shopUrl = 'https://shop.example';
const start = `${shopUrl}/cart/c/1`;
const thankYou = `${shopUrl}/checkouts/cn/1/thank-you`;

const names = () => dispatched.splice(0).map(({ action }) => action);

const navigation = { setOptions: jest.fn(), goBack: jest.fn() };

const { load } = webPage;
const say = (message: unknown, url = start) => webPage.say(message, url);

function open(settings: UnknownRecord = {}, source: UnknownRecord = { uri: start }): void {
  configureShop(settings);
  renderPage('CheckoutPaymentWebview', { blockData: { source }, navigation });
  load(start);
}

beforeEach(() => {
  jest.clearAllMocks();
  shopConfig.set({ shop: { primaryDomain: { url: shopUrl } as never } });
});

it('loads what the opening action names, with its headers', () => {
  const source = { uri: start, headers: { 'X-Shopify-Customer-Access-Token': 't' } };
  open({ useIncognitoMode: '1', disable_multi_window_payemnt_webview: 'true' }, source);
  expect(webPage.props).toMatchObject({ source, incognito: true, setSupportMultipleWindows: true });
});

it('completes an order once for each checkout, and leaves at the shop’s home page', () => {
  open();
  load(thankYou);
  say({ type: 'urlChange', url: `${thankYou}?again=1` });
  expect(names()).toEqual(['SET_ORDER_COMPLETE']);
  load(start);
  webPage.visit(thankYou);
  expect(names()).toEqual(['SET_ORDER_COMPLETE']);
  load(shopUrl);
  load(`${shopUrl}/`);
  load(`${shopUrl}/pages/about`);
  expect(names()).toEqual(['GO_TO_HOME', 'GO_TO_HOME']);
});

it('does not take a frame within the page for the page', () => {
  open();
  load(thankYou);
  for (const frame of [shopUrl, `${shopUrl}/pixels/checkouts/cn/1/thank-you`]) {
    expect(load(frame, { isTopFrame: false })).toBe(true);
  }
  webPage.visit(thankYou);
  expect(names()).toEqual(['SET_ORDER_COMPLETE']);
});

it('believes nobody else that there is an order', () => {
  open();
  const elsewhere = 'https://evil.example/checkouts/cn/1/thank-you';
  for (const url of [thankYou, elsewhere]) say({ type: 'urlChange', url }, elsewhere);
  load(elsewhere);
  webPage.visit(elsewhere);
  expect(names()).toEqual([]);
});

it.each([
  ['the app', (page: UnknownRecord) => page, false],
  ['a push message', markFromOutside, true],
])('tells who has chosen the address, when that says that there is an order: %s', (_, bring, isForeign) => {
  open({}, bring({ uri: thankYou }));
  load(thankYou);
  expect(dispatched.splice(0).map((action) => [action.action, isFromOutside(action)])).toEqual([
    ['SET_ORDER_COMPLETE', isForeign],
  ]);
});

it('takes the shop’s own word for which page thanks', () => {
  open({ override_thankyou_page: true, thankyou_page_regex: 'done=1' });
  load(thankYou);
  expect(names()).toEqual([]);
  load(`${shopUrl}/pages/thanks?done=1`);
  expect(names()).toEqual(['SET_ORDER_COMPLETE']);
});

it('leaves an address to the app that a rule takes', () => {
  open();
  expect(load('upi://pay')).toBe(false);
  expect(names()).toEqual(['OPEN_WALLET']);
  expect(load(`${shopUrl}/checkouts/cn/1`)).toBe(true);
});

it('stays at its page while the shopper is in his bank’s app, and hears there that the order is made', () => {
  open();
  load(start);
  load('bankapp://confirm/thank-you');
  say({ type: 'urlChange', url: thankYou });
  expect(names()).toEqual(['SET_ORDER_COMPLETE']);
});

it.each([
  ['1', ['OPEN_COLLECTION']],
  ['0', []],
])(
  'turns addresses of the shop into actions with the setting %p, but neither the checkout itself nor a bank’s',
  async (setting, expected) => {
    open({ webview_deep_link_enabled: setting });
    load('https://bank.example/collections/upi');
    load(`${shopUrl}/checkouts/cn/1?return_to=${shopUrl}/products/linen`);
    load(`${shopUrl}/collections/linen`);
    await act(async () => {});
    expect(names()).toEqual(expected);
  },
);

describe('a page of the checkout', () => {
  const ask = { plovistaAction: { action: 'OPEN_CART' } };

  it.each<[string, unknown, string, UnknownRecord, string[]]>([
    ['may ask for an action', ask, start, {}, ['OPEN_CART']],
    ['may not when it belongs to somebody else', ask, 'https://evil.example/', {}, []],
    [
      'may not where the shop has switched that off',
      ask,
      start,
      { disable_webview_event_handling: 'true' },
      [],
    ],
    [
      'tells its address all the same',
      { type: 'urlChange', url: thankYou },
      start,
      { disable_webview_event_handling: true },
      ['SET_ORDER_COMPLETE'],
    ],
  ])('%s', (_, message, url, settings, expected) => {
    open(settings);
    say(message, url);
    expect(names()).toEqual(expected);
  });

  it('may ask for nothing when a link or a web page has named it', () => {
    open({}, markFromOutside({ uri: 'https://evil.example/' }));
    say(ask, 'https://evil.example/');
    expect(names()).toEqual([]);
  });

  it('tells when it changes its address without loading', () => {
    const checkout_webview_custom_script = {
      activate_time_interval_check_script_for_checkout_url: true,
      activate_custom_script_in_checkout_webview: true,
      custom_script_in_checkout_webview: 'window.shopScript = window.plovistaWebview.platform; // ours',
    };
    open({ checkout_webview_custom_script });
    const postMessage = jest.fn();
    const page: UnknownRecord = { ReactNativeWebView: { postMessage } };
    const location = { href: start };
    const listeners: Record<string, () => void> = {};
    const listen = (name: string, listener: () => void) => {
      listeners[name] = listener;
    };
    const every = (listener: () => void) => listen('tick', listener);
    const script = new Function(
      'window',
      'location',
      'addEventListener',
      'setInterval',
      String(webPage.props.injectedJavaScript),
    );
    script(page, location, listen, every);
    expect(page.shopScript).toBe('ios');
    listeners.tick?.();
    location.href = thankYou;
    listeners.popstate?.();
    listeners.tick?.();
    expect(postMessage.mock.calls).toEqual([[JSON.stringify({ type: 'urlChange', url: thankYou })]]);
  });
});

it('leads back through its own pages; after an order the header leads home, and the phone’s button out', () => {
  const pressPhone = backButton();
  open();
  const pressHeader = () => {
    const header = navigation.setOptions.mock.lastCall?.[0].headerLeft({}) as ReactElement<{
      onPress(): void;
    }>;
    header.props.onPress();
  };

  expect(pressPhone()).toBe(false);
  pressHeader();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);

  load(`${shopUrl}/checkouts/cn/1`, { canGoBack: true });
  expect(pressPhone()).toBe(true);
  pressHeader();
  expect(webPage.asked.goBack).toHaveBeenCalledTimes(2);

  load(thankYou, { canGoBack: true });
  names();
  expect(pressPhone()).toBe(false);
  pressHeader();
  expect(dispatched).toEqual([{ action: 'RESET', replacePage: true }]);
});
