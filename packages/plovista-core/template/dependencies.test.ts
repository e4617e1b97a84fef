/*
 * Checks which state keys are found in the texts of block attributes, how the blocks of a page
 * receive them, and how a custom style is looked up in the global table.
 */
import type { Dependencies, UnknownRecord } from '../types';
import { getCustomStyle } from './customStyle';
import { generateDependencies, getDependenciesForBlock } from './dependencies';

// Lists compare in order, so keys stand as first met and a repeated `a` counts once.
// `blockItem.pageState.b` yields nothing because a dot precedes `pageState`, while the three dots
// of a spread are accepted.
test.each<[attributes: UnknownRecord, expected: Dependencies]>([
  [
    { title: '{{pageState.a}}', style: { size: ['{{pageState.b}}', '{{pageState.a}}'] } },
    { pageState: ['a', 'b'] },
  ],
  [
    { title: '{{appStorageState.user.first_name}} {{pageState.a}}' },
    { appStorageState: ['user'], pageState: ['a'] },
  ],
  [{ title: '{{blockData.title}} {{myPageState.a}} {{blockItem.pageState.b}} {{xpageState.c}}' }, {}],
  [{ user: '{{ {...appStorageState.user, hasPage: true} }}' }, { appStorageState: ['user'] }],
  [{ first: '{{pageState.items[0].id + pageState?.count}}' }, { pageState: ['items', 'count'] }],
  [{ hidden: false, count: 2, none: null }, {}],
])('%j depends on %j', (attributes, expected) => {
  expect(getDependenciesForBlock(attributes)).toEqual(expected);
});

test('each top-level block of a page gets its own dependencies', () => {
  const inner = { name: 'inner', attributes: { title: '{{pageState.c}}' } };
  const page = {
    blocks: [
      { name: 'a', attributes: { title: '{{pageState.a}}' }, innerBlocks: [inner] },
      { name: 'b', attributes: { title: '{{pageState.b}}' } },
      { name: 'c' },
    ],
  };
  // The same object must come back, since the blocks are changed in place.
  expect(generateDependencies(page)).toBe(page);
  expect(page.blocks).toMatchObject([
    { dependencies: { pageState: ['a'] } },
    { dependencies: { pageState: ['b'] } },
    {},
  ]);
  expect(page.blocks[2]).not.toHaveProperty('dependencies');
  // Nested blocks are not visited, and their `pageState.c` does not count for the block around
  // them either.
  expect(inner).not.toHaveProperty('dependencies');
});

test('a custom style is an empty record until its table is there', () => {
  expect(getCustomStyle('card')).toEqual({});
  // The table stays on `globalThis` from here on, so the check without a table has to come first.
  Object.assign(globalThis, { __plovistaCustomStyles: { card: { margin: 4 } } });
  expect(getCustomStyle('card')).toEqual({ margin: 4 });
  // Every object inherits `toString`, so this holds only while the lookup is limited to own keys.
  expect(getCustomStyle('toString')).toEqual({});
  expect(getCustomStyle(undefined)).toEqual({});
});
