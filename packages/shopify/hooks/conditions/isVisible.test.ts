/*
 * Runs each kind of condition against a guest and a member, and expects whether the block shows.
 * The small builders keep the table short; their casts let it hold values such as the text 'true'
 * for `has_all_tags`. An unknown type falls back to `raw_condition`, and 'constructor' makes sure
 * that names inherited from `Object.prototype` are not taken for rules.
 */
import { type Condition, isVisible, type Visitor } from './isVisible';

const guest: Visitor = { isLoggedin: false };
/**
 * The null entry must be skipped when a metafield is looked up.
 */
const member: Visitor = {
  isLoggedin: true,
  tags: ['vip', 'linen club'],
  metafields: [null, { namespace: 'loyalty', key: 'points', value: '10' }],
};
const points = (compare: string, value: unknown) => ({ namespace: 'loyalty', key: 'points', compare, value });
const contains = (user_tags: string, has_all_tags?: unknown) =>
  ({ condition_type: 'use_user_tags_contain', user_tags, has_all_tags }) as Condition;
const lacks = (user_tags: string, has_all_tags?: unknown) =>
  ({ condition_type: 'user_tags_not_contain', user_tags, has_all_tags }) as Condition;
/**
 * Turns the rules into a record with the keys '0', '1' and so on. Without rules the record is
 * empty, and as nothing in it can fail, even a guest sees the block; a condition with no record at
 * all hides it.
 */
const metafields = (...rules: object[]) =>
  ({ condition_type: 'use_metafields', metafields: Object.fromEntries(Object.entries(rules)) }) as Condition;

it.each<[Condition, Visitor, boolean]>([
  [{ condition_type: 'user_logged_in' }, member, true],
  [{ condition_type: 'user_logged_in' }, guest, false],
  [{ condition_type: 'guest_user' }, guest, true],

  [contains('new,, vip '), member, true],
  [contains('new,, vip ', 'true'), member, false],
  [contains('linen club,vip', true), member, true],
  [contains(''), member, false],
  [contains('', true), member, true],
  [contains('', true), guest, false],
  [lacks('new,vip'), member, true],
  [lacks('new,vip', true), member, false],
  [lacks('vip'), guest, true],

  [metafields(points('>', 9)), member, true],
  [metafields(points('>', '9 points')), member, true],
  [metafields(points('>', 9), points('!=', 10)), member, false],
  [metafields(points('like', 10)), member, false],
  [metafields({ ...points('!=', 1), key: 'rank' }), member, false],
  [metafields(points('!=', 1)), guest, false],
  [metafields(), guest, true],
  [{ condition_type: 'use_metafields' }, member, false],

  [{ condition_type: 'dark_mode' }, { ...guest, colorScheme: 'dark' }, true],
  [{ condition_type: 'light_mode' }, guest, false],

  [{ raw_condition: 'true' }, guest, true],
  [{ condition_type: 'constructor', raw_condition: 'false' }, guest, false],
  [{}, guest, false],
])('%j shows to %j: %s', (condition, visitor, expected) => {
  expect(isVisible(condition, visitor)).toBe(expected);
});
