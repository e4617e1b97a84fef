import { addFilter } from '../hooks/bus';
import type { UnknownRecord } from '../types';
import { parse } from './parse';

const evaluate = (template: string, data: UnknownRecord = {}) =>
  parse({ template: { value: template }, data }).value;

const data = {
  list: [3, 1, 2],
  user: { name: 'Ada', tags: ['Member'], 'first-order': true },
  'halvorn-9001': 'no identifier',
};

test.each<[template: string, expected: unknown]>([
  ['no tag }} at all', 'no tag }} at all'],
  ['', ''],
  ['{{list}}', data.list],
  [' {{list}}', ' 3,1,2'],
  ['{{user.missing}}', undefined],
  ['a{{user.missing}}b{{null}}c', 'abc'],
  ['<%= "<i>" + user.name + " & co" %>', '&lt;i&gt;Ada &amp; co'],
  ['<%- "<i>" %>{{"</i>"}}', '<i></i>'],
  ['<% if (list.length > 2) { %>many<% } else { %>few<% } %>', 'many'],
  ['<% for (const n of list) { if (n === 1) continue; %>[{{n}}]<% } %>', '[3][2]'],
  ['<% for (let i = 0; i < list.length; i++) { echo(list[i]); if (i) break } %>', '31'],
  ['<% for (var key in user) echo(key + " ") %>', 'name tags first-order '],
  ['<% var n = 0; while (n < 5) n += 2; do { n-- } while (n > 3); echo(n) %>', '3'],
  ['<% total = 0; list.forEach(function (n) { total += n }); echo(total) %>', '6'],
  [
    '<% switch (user.name) { case "Ada": echo("a"); case "Bo": echo("b"); break; default: echo("c") } %>',
    'ab',
  ],
  ['<% try { user.no.name } catch ({ message }) { echo("failed") } finally { echo("!") } %>', 'failed!'],
  ['<% function twice(n = 1) { return n * 2 } echo(twice() + twice(3)) %>', '8'],
  [
    '<% const made = []; for (let i = 0; i < 3; i++) made.push(() => i); echo(made.map((f) => f())) %>',
    '0,1,2',
  ],
  [
    '<% const { name, ...others } = user; let [first, , last = 9] = list; echo(name + first + last) %>',
    'Ada32',
  ],
  ['{{[...list].sort((a, b) => a - b).map((n) => `n`).join(" ")}}', 'n n n'],
  ['{{ { ...user, name: user["name"].replace(/a$/i, "o") }.name }}', 'Ado'],
  ['{{user?.address?.city.toUpperCase() ?? "nowhere"}}', 'nowhere'],
  ['{{user.hasNoSuchMethod?.(1)}}', undefined],
  ['{{typeof unknown === "undefined" && user["first-order"]}}', true],
  ['{{Math.max(...list) + Number("1") + parseInt("2px") + [1].concat(JSON.parse("[2]")).length}}', 8],
  ['{{new Date(0).getTime() || Object.keys(user).length}}', 3],
  ['{{dayjs("2024-01-30").add(3, "day").format("MMM DD YYYY")}}', 'Feb 02 2024'],
  [
    '{{["2026-12-31", "Dec 31, 2026", "31 Dec 2026", "12/31/2026", "31-12-2026", "2026-12-31 18:00:00"].every((day) => new Date(day).getDate() === 31 && dayjs(day).isSame("31 December 2026", "day"))}}',
    true,
  ],
  ['{{base64.decode(base64.encode("für"))}}', 'für'],
  ['{{lodash.sumBy([{ n: 1 }, { n: 2 }], "n") + lodash.get(user, "tags[0]")}}', '3Member'],
  ['{{__platformOS}}', 'ios'],
])('%s gives %j', (template, expected) => {
  expect(evaluate(template, data)).toEqual(expected);
});

test.each([
  '{{user.constructor}}',
  '{{user["constr" + "uctor"]}}',
  '{{user[["__proto__"]]}}',
  '{{(() => {}).constructor("return 1")()}}',
  '<% const { constructor: c } = user; echo(c) %>',
  '<% const { ["proto" + "type"]: p } = parseFloat; echo("got it") %>',
  '{{user.__lookupGetter__("__proto__")}}',
  '{{lodash.get(parseFloat, "constructor")}}',
  '{{lodash.map([parseFloat], "constructor")}}',
  '{{lodash.at(parseFloat, [["constructor"]])}}',
  '{{lodash.reduce([parseFloat, 1], "constructor")}}',
  '{{(function () { return this })().JSON}}',
  '{{["x"].map(leak(parseFloat, "constructor"))}}',
  '{{leak(parseFloat, "constructor")("return 1")()}}',
  '{{lodash.template("<% %>")}}',
  '{{globalThis}}',
  '{{toString}}',
  '{{eval("1")}}',
  '{{Function("return 1")()}}',
  '<% JSON.stringify = null; echo("changed") %>',
  '<% Array.isArray = null; echo("changed") %>',
  '{{import("fs")}}',
  '<% while (true) {} %>',
  '<% while (true) { try { while (true) {} } catch (e) {} } %>',
  '<% const again = () => again(); again() %>',
])('%s fails: no template reaches code, changes the app or runs for ever', (template) => {
  const leak = (record: UnknownRecord, key: string) => record[key];
  expect(evaluate(template, { ...data, leak })).toBe('');
});

test('a record is evaluated value by value, at every depth', () => {
  const onPress = () => {};
  const moment = new Date();
  const template = {
    title: '{{user.name}}',
    broken: '{{user.name',
    unknown: '{{nobody.name}}',
    list: ['{{list.length}}', 'b'],
    html: '<p>{{user.name}}</p>',
    nested: { html: '{{user.name}}', onPress, moment, none: null, count: 2 },
    ___excludeParsing: ['html'],
  };
  expect(parse({ template, data })).toEqual({
    title: 'Ada',
    broken: '{{user.name',
    unknown: '',
    list: { 0: 3, 1: 'b' },
    html: '<p>{{user.name}}</p>',
    nested: { html: 'Ada', onPress, moment, none: null, count: 2 },
    ___excludeParsing: { 0: 'html' },
  });
  expect(template.title).toBe('{{user.name}}');
  expect(parse({ template: undefined, data })).toEqual({});
});

test('`<%=` can be told to write values as they are, at the top level only', () => {
  const template = { html: '<%= "<b>" %>', nested: { html: '<%= "<b>" %>' } };
  expect(parse({ template, data, __experimentalEjs: true })).toEqual({
    html: '<b>',
    nested: { html: '&lt;b&gt;' },
  });
  expect(parse({ template, data }).html).toBe('&lt;b&gt;');
});

test('a failure is shown on the console when asked for', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  parse({ template: { value: '{{nobody}}' }, data });
  expect(log).not.toHaveBeenCalled();
  parse({ template: { value: '{{nobody}}' }, data }, true);
  expect(log).toHaveBeenCalledWith(expect.stringContaining('{{nobody}}'), expect.anything());
  log.mockRestore();
});

test('data hides built-in helpers, and what the filter adds hides data', () => {
  const names = { lodash: 'own', shout: 'hidden', user: { name: 'Ada' } };
  expect(evaluate('{{lodash}} {{shout}}', names)).toBe('own hidden');

  addFilter('parse-helper-functions', 'shouting', (seen: UnknownRecord) => ({
    ...seen,
    shout: (text: string) => text.toUpperCase(),
  }));
  expect(evaluate('{{shout(lodash)}}', names)).toBe('OWN');

  // This one depends on the record that it receives.
  addFilter('parse-helper-functions', 'greeting', (seen: UnknownRecord & { user?: { name: string } }) =>
    seen.user ? { ...seen, greet: () => `Hello ${seen.user?.name}`, userName: seen.user.name } : seen,
  );
  expect(evaluate('{{lodash}}', { lodash: 1 })).toBe(1);
  expect(evaluate('{{greet()}} {{userName}}', names)).toBe('Hello Ada Ada');
  expect(evaluate('{{greet()}} {{userName}}', { user: { name: 'Bo' } })).toBe('Hello Bo Bo');
});

test('a callback of the filter that misses its data takes no template with it but those that need the filter', () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  addFilter('parse-helper-functions', 'careless', (seen) => ({
    ...seen,
    half: (seen.order as { total: number }).total / 2,
  }));
  expect(parse({ template: { title: '{{title}}', half: '{{half}}' }, data: { title: 'Bag' } })).toEqual({
    title: 'Bag',
    half: '',
  });
  expect(evaluate('{{half}}', { order: { total: 4 } })).toBe(2);
  error.mockRestore();
});
