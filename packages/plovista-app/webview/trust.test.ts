/*
 * Checks how far a web page is trusted, and whether a value that a page names came in with the
 * action that opened it. The table gives trustOf the sender's address and what the view was opened
 * with; a test of its own adds the address that the view last told of, which can overrule both.
 * The filter is added while the file loads and stays, so all rows are judged with the extra host
 * in the list.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { markFromOutside } from '@plovista/core/template/outside';
import { shop } from '@plovista/platform/shop';
import { isBroughtBy, type Trust, trustOf, type WebViewSource } from './trust';

// Hands on the hosts it was given: without the spread the shop's own two domains would drop out,
// and the shop's row would no longer get 'pages'.
addFilter('webview-trusted-hosts', 'test', (hosts: string[]) => [...hosts, 'partner.example']);

/**
 * The first row asks from a different path, as only scheme and host are compared.
 */
const named: WebViewSource = { uri: 'https://quiz.example/start' };

// Each row holds a title, the page's address, the view's source and the expected trust. The order
// of checks in trustOf shows in the shop's rows: outside markup is turned down before the host
// list is read, while an outside address at the shop still gets 'pages'.
test.each<[string, string, WebViewSource, Trust]>([
  ['the page the app named', 'https://quiz.example/step/2', named, 'actions'],
  ['another scheme', 'http://quiz.example/start', named, 'nothing'],
  ['a page the view went on to', 'https://evil.example/', named, 'nothing'],
  ['a look-alike host', 'https://quiz.example.evil.example/', named, 'nothing'],
  ['credentials before another host', 'https://quiz.example@evil.example/', named, 'nothing'],
  [
    'an address that a link brought',
    'https://quiz.example/start',
    { ...named, fromOutside: true },
    'nothing',
  ],
  [
    'the shop, wherever the view began',
    `https://${shop.storeDomain}/pages/a`,
    { ...named, fromOutside: true },
    'pages',
  ],
  ['a host that a plug-in trusts', 'https://partner.example/x', named, 'pages'],
  ['markup of the app', 'about:blank', { html: '<p>' }, 'actions'],
  ['markup that a web page handed over', 'about:blank', { html: '<p>', fromOutside: true }, 'nothing'],
  ['a page made up by one that the markup led to', 'blob:https://evil.example/1', { html: '<p>' }, 'nothing'],
  ['a frame that an old phone can’t name, in a page of the app', 'unknown:sender', named, 'nothing'],
  [
    'a frame that an old phone can’t name, in markup of the app',
    'unknown:sender',
    { html: '<p>' },
    'nothing',
  ],
  ['a blank page without markup of the app', 'about:blank', named, 'nothing'],
  [
    'markup from outside that says it stands at the shop',
    `https://${shop.webDomain}/`,
    { html: '<p>', fromOutside: true },
    'nothing',
  ],
])('%s', (_, pageUrl, source, trust) => expect(trustOf(pageUrl, source)).toBe(trust));

// These four are the entries of noAddress, for which the view's address has to decide.
test.each([undefined, '', 'about:blank', 'null'])(
  'the page that markup has led to says that it stands at "%s"',
  (pageUrl) => {
    const markup = { html: '<a href="https://evil.example">' };
    expect(trustOf(pageUrl, markup, 'https://evil.example/')).toBe('nothing');
    // A blank view address doesn't match the http, https or blob pattern, so the app's markup
    // keeps its right to run actions.
    expect(trustOf(pageUrl, markup, 'about:blank')).toBe('actions');
  },
);

test('a page does not vouch for an address that the action from outside has brought', () => {
  // The text sits in a list and has a query, so the match depends on the nested search and on
  // comparing hosts.
  const link = { params: { next: ['https://quiz.example/start?from=mail'] } };
  expect(isBroughtBy(markFromOutside(link), 'https://quiz.example/')).toBe(true);
  expect(isBroughtBy(markFromOutside(link), 'https://other.example/')).toBe(false);
  // The same record without the mark counts for nothing, so this also needs markFromOutside to
  // leave `link` itself unmarked.
  expect(isBroughtBy(link, 'https://quiz.example/')).toBe(false);
  // A handler may have made another action around what it was given.
  const made = {
    action: 'OPEN_INAPP_PAGE',
    url: 'https://own.example/',
    params: markFromOutside(link.params),
  };
  expect(isBroughtBy(made, 'https://quiz.example/')).toBe(true);
  // Only the marked `params` are searched; the `url` beside them is the handler's own.
  expect(isBroughtBy(made, 'https://own.example/')).toBe(false);
});

test('markup from outside stays that within markup of a page', () => {
  const opener = markFromOutside({ params: { pageData: { body: '<script>ask()</script>' } } });
  expect(isBroughtBy(opener, '<style></style><script>ask()</script>')).toBe(true);
  expect(isBroughtBy(opener, '<style></style><p>Hello</p>')).toBe(false);
});
