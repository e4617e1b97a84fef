import { render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { onPhones } from './testing/onPhones';
import { webPage } from './testing/webView';
import { WebView, type WebViewProps } from './webView';

const shop = 'https://shop.example/checkouts/1';
const bank = 'https://bank.example/confirm';

const heard: unknown[] = [];
const hear = (name: string) => (event: { nativeEvent: { url?: string } }) =>
  void heard.push(`${name} ${event.nativeEvent.url}`);

function open(props: Partial<WebViewProps> = {}) {
  const all: WebViewProps = {
    source: { uri: shop },
    onLoadStart: hear('start'),
    onLoadEnd: hear('end'),
    onError: hear('error'),
    onHttpError: hear('refusal'),
    ...props,
  };
  return render(<WebView {...all} />);
}

beforeEach(() => {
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
