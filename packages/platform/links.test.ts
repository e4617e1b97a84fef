/*
 * Checks which addresses leave the app, and in what form, with both ways out replaced by spies.
 * `openUrl` must refuse before it reaches `Linking`, and `openBrowserSession` before it reaches
 * the browser.
 */
import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';
import { openBrowserSession } from './inAppBrowser';
import { openUrl } from './links';

const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
// Says no to everything, so the payment test fails if opening ever comes to depend on this answer.
jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);

// Spaces, line breaks and control characters drop out before the scheme is compared. An intent
// link is judged by what it unwraps to, once only: the last one turns into another "intent:" link
// and is refused as that.
test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'java\nscript:alert(1)',
  '\u0001javascript:alert(1)',
  'data:text/html,x',
  'file:///etc/passwd',
  'content://a/b',
  'intent:alert(1)#Intent;scheme=javascript;end',
  'intent://a/b#Intent;scheme=content;end',
  'intent:#Intent;component=com.halvorn.shop/.MainActivity;end',
  'intent://pay#Intent;S.browser_fallback_url=https%3A%2F%2Fevil.example;end',
  'intent:intent://pay#Intent;scheme=upi;end#Intent;scheme=intent;end',
])('%s is refused', async (url) => {
  await expect(openUrl(url)).rejects.toThrow('not opened');
  expect(opened).not.toHaveBeenCalled();
});

test('payment apps and pages open, whatever the system says beforehand', async () => {
  await openUrl('upi://pay?pa=x');
  await openUrl('https://shop.example');
  expect(opened).toHaveBeenCalledTimes(2);
});

// The first `scheme=` wins over a later one, as the second link shows. In the third, the address
// runs up to "#Intent;", so its own "#/pay" survives.
test.each([
  ['intent://pay?pa=a@b&am=10#Intent;scheme=upi;package=com.phonepe.app;end', 'upi://pay?pa=a@b&am=10'],
  ['intent://upi/pay?pa=a@b#Intent;action=a;scheme=paytmmp;SEL;scheme=x;end', 'paytmmp://upi/pay?pa=a@b'],
  ['intent://bank.example/#/pay#Intent;scheme=https;end', 'https://bank.example/#/pay'],
])('%s is opened as what it stands for', async (link, address) => {
  await openUrl(link);
  expect(opened.mock.lastCall).toEqual([address]);
});

test('a browser session shows web pages only: a phone ends an app that asks for anything else', async () => {
  const session = jest
    .spyOn(WebBrowser, 'openAuthSessionAsync')
    .mockResolvedValue({ type: 'dismiss' } as never);
  for (const url of ['javascript:alert(1)', 'halvorn://cart', '', 'https:/']) {
    await expect(openBrowserSession(url)).rejects.toThrow('not opened');
  }
  expect(session).not.toHaveBeenCalled();
  await openBrowserSession('https://shop.example/login');
  expect(session).toHaveBeenCalledTimes(1);
});
