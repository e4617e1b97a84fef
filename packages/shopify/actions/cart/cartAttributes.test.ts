/*
 * Checks that attribute changes go by key, and that the difference between two lists can be
 * replayed on a third. Lists are written as short texts and compared as such, so the order of the
 * result counts as much as its values.
 */
import { attributeChanges, changeAttributes } from './cartAttributes';
import type { AttributeChange } from './cartChangeRequest';

const list = (text: string) =>
  text.split(' ').flatMap((pair) => {
    const [key, value = ''] = pair.split('=');
    return key ? { key, value } : [];
  });
const textOf = (attributes: AttributeChange[]) =>
  attributes.map(({ key, value }) => `${key}=${value}`).join(' ');

test.each<[string, AttributeChange[], string]>([
  ['the same value again', list('gift=no'), 'gift=no size=M'],
  ['another value', list('gift=yes'), 'size=M gift=yes'],
  ['a new key, named twice', list('date=1 date=2'), 'gift=no size=M date=2'],
  ['a key to take off, with any value', [{ key: 'gift', value: 'x', delete: true }], 'size=M'],
  ['a key to take off that is also set', [{ key: 'gift', delete: true }, ...list('gift=yes')], 'size=M'],
])('attributes change by key: %s', (_name, changes, expected) => {
  expect(textOf(changeAttributes(list('gift=no size=M'), changes))).toBe(expected);
});

test('what was done to one list can be done to another', () => {
  // The changes are gift with `delete`, size=L and card=Hello. None of them names new=1, so it is
  // kept, and kept attributes come before added ones.
  const changes = attributeChanges(list('gift=no size=M'), list('size=L card=Hello'));
  expect(textOf(changeAttributes(list('gift=no size=M new=1'), changes))).toBe('new=1 size=L card=Hello');
  expect(attributeChanges(list('gift=no'))).toEqual([]);
});
