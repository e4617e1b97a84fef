import { addFilter } from '@plovista/core/hooks/bus';
import { shop } from '@plovista/platform/shop';
import { isFromOutside, markFromOutside, mayRunActions, type WebViewSource } from './trust';

addFilter('webview-trusted-hosts', 'test', (hosts: string[]) => [...hosts, 'partner.example']);

const named: WebViewSource = { uri: 'https://quiz.example/start' };

test.each<[string, string, WebViewSource, boolean]>([
  ['the page the app named', 'https://quiz.example/step/2', named, true],
  ['another scheme', 'http://quiz.example/start', named, false],
  ['a page the view went on to', 'https://evil.example/', named, false],
  ['a look-alike host', 'https://quiz.example.evil.example/', named, false],
  ['credentials before another host', 'https://quiz.example@evil.example/', named, false],
  ['an address that a link brought', 'https://quiz.example/start', { ...named, fromOutside: true }, false],
  [
    'the shop, wherever the view began',
    `https://${shop.storeDomain}/pages/a`,
    { ...named, fromOutside: true },
    true,
  ],
  ['a host that a plug-in trusts', 'https://partner.example/x', named, true],
  ['markup of the app', 'about:blank', { html: '<p>' }, true],
  ['markup that a web page handed over', 'about:blank', { html: '<p>', fromOutside: true }, false],
  ['a page made up by one that the markup led to', 'blob:https://evil.example/1', { html: '<p>' }, false],
  ['a blank page without markup of the app', 'about:blank', named, false],
])('%s', (_, pageUrl, source, allowed) => expect(mayRunActions(pageUrl, source)).toBe(allowed));

test('a web page cannot take the mark off what it hands over', () => {
  const action = markFromOutside({
    action: 'MULTIPLE_ACTIONS',
    params: { actions: [{ __fromOutside: false }] },
  });
  expect(isFromOutside(action)).toBe(true);
  expect(isFromOutside(action.params.actions[0])).toBe(true);
});
