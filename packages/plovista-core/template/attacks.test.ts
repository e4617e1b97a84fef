import dayjs from 'dayjs';
import lodash from 'lodash';
import type { UnknownRecord } from '../types';
import { type ForeignPages, isFromOutside, markFromOutside } from './outside';
import { parse } from './parse';

const evaluate = (template: unknown, data: UnknownRecord = {}) =>
  parse({ template: { value: template }, data }).value;

const token = '{{appStorageStateApi.user.accessToken}}';
const storage = () => ({ appStorageStateApi: { user: { accessToken: 's3cret' } } });

describe('a text from outside is no template', () => {
  const brought = markFromOutside({
    text: token,
    code: `<% echo("${token}") %>`,
    parts: ['{{appStorageStateApi', '.user.accessToken}}', token],
    nested: [{ list: [[token]], style: { color: token } }],
  });

  test.each<[string, unknown]>([
    ['as a record', brought],
    ['in a record of its own', { deep: { deeper: brought } }],
    ['as the list that it stood in', { list: brought.parts }],
    ['as a copy with more in it', { ...brought.nested[0], more: 1 }],
    ['handed over by a template', '{{currentAction}}'],
    ['put together by a template', '{{currentAction.parts[0] + currentAction.parts[1]}}'],
    ['inside the text of a template', 'https://shop.example/?q={{currentAction.text}}'],
  ])('%s', (_, template) => {
    const once = parse({ template: { value: template }, data: { ...storage(), currentAction: brought } });
    expect(JSON.stringify(once)).toContain('{{appStorageStateApi');
    expect(JSON.stringify(once)).not.toContain('s3cret');
  });

  test('what a data source asks with is not evaluated again after the block that holds it', () => {
    const block = {
      dataSource: { source: 'search', attributes: { params: { query: '{{currentAction.text}}' } } },
    };
    const data = { ...storage(), currentAction: brought };
    const { dataSource } = parse({ template: block, data }) as typeof block;
    expect(parse({ template: dataSource.attributes, data })).toEqual({ params: { query: token } });
  });

  test.each<[ForeignPages, unknown]>([
    ['texts', token],
    ['templates', 's3cret'],
    ['none', undefined],
  ])('pages in it: %s', (pages, shown) => {
    const block = { name: 'a', attributes: { text: token } };
    const action = markFromOutside(
      { params: { actions: [{ text: token, inAppPage: { blocks: [block] } }] } },
      pages,
    );
    const [inner] = action.params.actions;
    expect(evaluate(inner, storage())).toMatchObject({ text: token });
    const found = inner?.inAppPage?.blocks[0]?.attributes;
    expect(isFromOutside(found)).toBe(pages !== 'none');
    expect(found && parse({ template: found, data: storage() }).text).toEqual(shown);
  });
});

const shared = { list: [1], slice: [].slice };

/** Each tries to change what others use, or to get hold of a way to. */
test.each([
  '{{Object.assign([].slice, { changed: 1 })}}',
  '{{Object.assign(({}).hasOwnProperty, { changed: 1 })}}',
  '{{Object.assign(lodash.map, { changed: 1 }) && Object.assign(lodash.head, { changed: 1 })}}',
  '{{Object.assign(lodash, { changed: 1 })}}',
  '{{Object.assign(dayjs().add, { changed: 1 })}}',
  '{{Object.assign.call(null, [].slice, { changed: 1 })}}',
  '{{[].push.apply([].slice, [1])}}',
  '{{({}).hasOwnProperty["bi" + "nd"]([].slice)}}',
  '<% const { call } = [].slice; echo("got it") %>',
  '{{lodash.get([].slice, "bind")}}',
  '<% const { slice } = []; slice.changed = 1; echo("done") %>',
  '<% [].slice["changed"] ??= 1; echo("done") %>',
  '<% [[].slice.changed] = [1]; echo("done") %>',
  '{{dayjs().$locale().months.reverse()}}',
  '{{dayjs().$utils().l({ name: "en", months: [] })}}',
  '{{lodash.values(lodash.omit(dayjs(), "x"))[0]()}}',
])('%s changes nothing', (template) => {
  expect(evaluate(template, shared)).toBe('');
  const used = [[].slice, Object.prototype.hasOwnProperty, lodash.map, lodash.head, lodash.omit];
  for (const each of used) expect(Object.keys(each)).not.toContain('changed');
});

test('a language that a template makes up is not taken in', () => {
  expect(evaluate('{{dayjs("2024-01-30").locale({ name: "en", months: ["x"] })}}')).toBe('en');
  expect(evaluate('{{[{ name: "en", months: ["x"] }].map(dayjs().locale, dayjs())}}')).toEqual(['en']);
  expect(dayjs('2024-01-30').format('MMMM')).toBe('January');
  expect(evaluate('{{dayjs("2024-01-30").locale("en").isAfter(dayjs("2024-01-29"))}}')).toBe(true);
});

test('no record gets what it was not given, by way of what records have in common', () => {
  const text = JSON.stringify(JSON.stringify({ constructor: { prototype: { bad: 1 } } }));
  const proto = '"{\\"__proto__\\": {\\"bad\\": 1}}"';
  for (const source of [text, proto]) {
    evaluate(`{{lodash.merge({}, JSON.parse(${source}))}}`);
    evaluate(`{{Object.assign({}, JSON.parse(${source}))}}`);
    evaluate(`{{ { ...JSON.parse(${source}) } }}`);
  }
  expect(({} as UnknownRecord).bad).toBeUndefined();
});

describe('functions', () => {
  const leaked: ((...given: unknown[]) => unknown)[] = [];
  const retry = () => 'retried';

  test.each<[string, unknown]>([
    ['{{(event) => event.target}}', undefined],
    ['{{ { ref: (view) => view, style: { flex: 1 } } }}', { style: { flex: 1 } }],
    ['{{ { ...props, onPress() { return 1 } } }}', { onErrorRetry: retry }],
    ['{{[1, { deep: [function () {}] }]}}', [1, { deep: [] }]],
    ['{{props.onErrorRetry}}', retry],
    ['{{true && props.onErrorRetry}}', retry],
    ['{{[3, 1].map((n) => n + 1).sort((a, b) => a - b)}}', [2, 4]],
  ])('%s', (template, expected) => {
    expect(evaluate(template, { props: { onErrorRetry: retry } })).toEqual(expected);
  });

  test.each([
    '{{keep((view) => view)}}',
    '<% keep((view) => view); nobody.there %>',
    '{{ [].concat((view) => view).map(keep) }}',
    '<% data.onPress = (view) => view %>',
  ])('one that gets away does nothing once the template is done: %s', (template) => {
    const data: { onPress?: (view: unknown) => unknown } = {};
    leaked.length = 0;
    evaluate(template, { data, keep: (fn: (view: unknown) => unknown) => void leaked.push(fn) });
    const found = data.onPress ?? leaked[0];
    expect(found).toBeInstanceOf(Function);
    expect(found?.('the document')).toBeUndefined();
  });
});
