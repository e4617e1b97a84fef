import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, type AppStateStatus, Linking, Platform, Text } from 'react-native';
import { onPhones } from './testing/onPhones';
import { webPage } from './testing/webView';
import { WebView, type WebViewHandle, type WebViewProps } from './webView';

const shop = 'https://shop.example/checkouts/1';
const bank = 'https://bank.example/confirm';
const headers = { 'X-Customer': 'ada' };

const heard: unknown[] = [];
const hear = (name: string) => (event: { nativeEvent: { url?: string } }) =>
  void heard.push(`${name} ${event.nativeEvent.url}`);

const view = createRef<WebViewHandle>();

function open(props: Partial<WebViewProps> = {}) {
  const all: WebViewProps = {
    source: { uri: shop, headers },
    onLoadStart: hear('start'),
    onLoadEnd: hear('end'),
    onError: hear('error'),
    onHttpError: hear('refusal'),
    renderError: () => <Text>Failed</Text>,
    ...props,
  };
  return render(<WebView ref={view} {...all} />);
}

/** The app's own page is loaded. Only an iPhone asks the app then. */
function begin(url: string): void {
  if (Platform.OS === 'ios') webPage.load(url, { navigationType: 'other' });
  webPage.start(url);
  webPage.finish(url);
}

/** The shopper follows a link. */
function follow(url: string): void {
  webPage.load(url);
  webPage.start(url);
  webPage.finish(url);
}

/** The page sends a form. Only an iPhone asks the app then. */
function send(url: string): void {
  if (Platform.OS === 'ios') webPage.load(url, { navigationType: 'formsubmit' });
  webPage.start(url);
  webPage.finish(url);
}

let now = 0;

beforeEach(() => {
  jest.clearAllMocks();
  now += 600_000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  heard.length = 0;
});

onPhones(() => {
  test('a load is told in one order, and a change of the address alone is none', () => {
    open();
    webPage.refuse(shop);
    expect(heard.splice(0)).toEqual([`start ${shop}`, `refusal ${shop}`, `end ${shop}`]);
    webPage.visit(`${shop}#pay`);
    expect(heard.splice(0)).not.toContain(`start ${shop}#pay`);
    webPage.fail(bank);
    expect(heard.slice(-2)).toEqual([`error ${bank}`, `end ${bank}`]);
  });

  test.each<[string, () => void, WebViewProps['source'], WebViewProps['source'] | undefined]>([
    ['where the shopper was', () => follow(bank), { uri: shop, headers }, { uri: bank }],
    [
      'there also when the page has changed its address itself',
      () => {
        begin(shop);
        webPage.visit(`${shop}/thank-you`);
      },
      { uri: shop, headers },
      { uri: `${shop}/thank-you`, headers },
    ],
    [
      'at its beginning after a form',
      () => {
        begin(shop);
        send(bank);
      },
      { uri: shop, headers },
      { uri: shop, headers },
    ],
    [
      'at its beginning also after a form that got no answer at first',
      () => {
        follow(shop);
        if (Platform.OS === 'ios') webPage.load(bank, { navigationType: 'formsubmit' });
        if (Platform.OS === 'ios') webPage.start(bank);
        webPage.fail(bank);
        send(bank);
      },
      { uri: shop, headers },
      { uri: shop, headers },
    ],
    ['with its markup', () => {}, { html: '<b>a</b>' }, { html: '<b>a</b>' }],
    ['not by sending a form again', () => send(bank), { html: '<form>' }, undefined],
    [
      'not by paying again',
      () => {
        if (Platform.OS === 'ios') webPage.load(shop);
        webPage.start(shop);
      },
      { uri: shop, method: 'POST', body: 'a=1' },
      undefined,
    ],
  ])('a page whose process the phone has ended is loaded again %s', (_, go, source, expected) => {
    const { queryByText } = open({ source });
    go();
    webPage.endProcess();
    if (expected) expect(webPage.props.source).toEqual(expected);
    expect(queryByText('Failed') !== null).toBe(!expected);
    if (expected) return;
    act(() => view.current?.reload());
    expect(webPage.props.source).toEqual(source);
  });

  test('one that ends its process each time is loaded again only when the shopper wants it', () => {
    const { queryByText } = open();
    follow(shop);
    webPage.endProcess();
    follow(shop);
    now += 5000;
    webPage.endProcess();
    expect(webPage.isShown).toBe(false);
    expect(queryByText('Failed')).not.toBeNull();
    expect(heard.slice(-2)).toEqual([`error ${shop}`, `end ${shop}`]);
    act(() => view.current?.reload());
    expect(queryByText('Failed')).toBeNull();
    now += 60_000;
    follow(bank);
    webPage.endProcess();
    expect(webPage.props.source).toEqual({ uri: bank });
  });

  test.each([
    ['after the shopper was elsewhere', 60_000],
    ['when the last one could not come back', 5000],
  ])('another page that the app wants is loaded %s', (_, pause) => {
    const { rerender } = open();
    follow(bank);
    webPage.endProcess();
    now += pause;
    webPage.endProcess();
    for (const source of [{ uri: 'https://shop.example/other' }, { uri: shop, headers }]) {
      rerender(<WebView source={source} />);
      expect(webPage.props.source).toEqual(source);
    }
  });

  test('a page that has not come yet is asked for anew', () => {
    open();
    act(() => view.current?.reload());
    expect(webPage.asked.reload).not.toHaveBeenCalled();
    expect(heard).toEqual([`start ${shop}`]);
    begin(shop);
    act(() => view.current?.reload());
    expect(webPage.asked.reload).toHaveBeenCalledTimes(1);
  });
});

test('an iPhone’s view loads the page again itself', () => {
  open({ incognito: true });
  follow(bank);
  webPage.endProcess();
  expect(webPage.asked.reload).toHaveBeenCalledTimes(1);
  expect(webPage.props.incognito).toBe(true);
});

test('a phone that ends the page each time the shopper is in another app loads it again each time', () => {
  Object.assign(AppState, { currentState: 'background' });
  const listen = jest.spyOn(AppState, 'addEventListener');
  open();
  for (const times of [1, 2]) {
    follow(bank);
    webPage.endProcess();
    act(() => listen.mock.lastCall?.[1]('active'));
    expect(webPage.asked.reload).toHaveBeenCalledTimes(times);
  }
  Object.assign(AppState, { currentState: 'active' });
});

test('Android gets another view when the shopper is back, which forgets nothing and obeys as the first did', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  Object.assign(AppState, { currentState: 'background' });
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener;
    return { remove: () => {} };
  });
  const onNavigationStateChange = jest.fn();
  open({ incognito: true, onNavigationStateChange });
  expect(webPage.props.incognito).toBe(true);
  const handle = view.current;
  follow(bank);
  webPage.endProcess();
  expect(webPage.isShown).toBe(false);
  handle?.postMessage('nobody hears it');
  expect(webPage.asked.postMessage).not.toHaveBeenCalled();

  act(() => change('active'));
  expect(webPage.props).toMatchObject({ source: { uri: bank }, incognito: false, cacheEnabled: false });
  expect(onNavigationStateChange).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: bank, canGoBack: false }),
  );
  handle?.postMessage('paid?');
  expect(webPage.asked.postMessage).toHaveBeenCalledWith('paid?');
});

const opened = jest.spyOn(Linking, 'openURL');

/** Whether the view may load what its page wants to. */
function ask(url: string, request: object = {}, props: WebViewProps = {}) {
  opened.mockClear();
  opened.mockRejectedValue(new Error('No app takes it'));
  open({ originWhitelist: ['*'], ...props });
  return webPage.load(url, request);
}

const ad = { isTopFrame: false, navigationType: 'other' };

test.each<[string, object, boolean, string | undefined]>([
  ['bankapp://confirm?tx=1', {}, false, 'bankapp://confirm?tx=1'],
  ['bankapp://confirm', { isTopFrame: true, navigationType: 'other' }, false, 'bankapp://confirm'],
  ['bankapp://confirm', { isTopFrame: false, navigationType: 'click' }, false, 'bankapp://confirm'],
  ['intent://confirm#Intent;scheme=bankapp;end', {}, false, 'bankapp://confirm'],
  // What the phone refuses loses no page either.
  ['content://a/b', {}, false, undefined],
  // Nor may a page send itself into this app, which would do what the link says.
  ['halvorn-com://cart/1:9', {}, false, undefined],
  ['com.halvorn.shop://cart/1:9', {}, false, undefined],
  ['intent://cart/1:9#Intent;scheme=halvorn-com;end', {}, false, undefined],
  ['intent://halvorn.example/cart/1:9#Intent;scheme=https;end', {}, false, undefined],
  ['bankapp://install', ad, true, undefined],
  ['https://bank.example/', {}, true, undefined],
  ['about:srcdoc', ad, true, undefined],
  ['data:text/html,a', {}, true, undefined],
  ['blob:https://bank.example/1', {}, true, undefined],
])('%s, asked for with %j', (url, request, isLoaded, isOpened) => {
  expect(ask(url, request)).toBe(isLoaded);
  expect(opened.mock.calls).toEqual(isOpened ? [[isOpened]] : []);
});

test('whoever shows the view may keep an address from both', () => {
  expect(ask('upi://pay', {}, { onShouldStartLoadWithRequest: () => false })).toBe(false);
  expect(opened).not.toHaveBeenCalled();
});
