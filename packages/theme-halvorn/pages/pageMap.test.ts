/*
 * Checks that the block types named in the theme's pages, nested ones included, have a view once
 * the app's, shop's, theme's and plug-ins' blocks are registered.
 */
import { registerCoreBlocks } from '@plovista/app/blocks/coreBlocks';
import { blockStore, blocks as registry, syncBlockStore } from '@plovista/core/registries/blocks';
import type { BlockRecord } from '@plovista/core/types';
import { coreThemeBlocks } from '@plovista/core-theme/blocks';
import { extensionPackages } from '@plovista/extensions/extensionPackages';
import { builtInPlugins } from '@plovista/plugins/builtInPlugins';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { blocks } from '../blocks';
import { pages } from './pageMap';

/**
 * Lists a block before those inside it; the empty default ends the recursion.
 */
const namesIn = (list: BlockRecord[] = []): string[] =>
  list.flatMap(({ name, innerBlocks }) => [name, ...namesIn(innerBlocks)]);

/** Types that no view draws. */
const undrawn = ['plovista/tab-item'];

beforeAll(() => {
  registerCoreBlocks();
  registerCommerceBlocks();
  registry.registerBlocks(coreThemeBlocks);
  registry.registerBlocks(blocks);
  for (const { blocks: own } of [...builtInPlugins, ...extensionPackages]) {
    // Plug-ins may bring no blocks, or an array, which is skipped here.
    if (own && !Array.isArray(own)) registry.registerBlocks(own);
  }
  // Comes last, since the tests look names up in `blockStore`.
  syncBlockStore();
});

const isMissing = (name: string) => !(name in blockStore) && !undrawn.includes(name);

test('every block of a page has a view', () => {
  const named = Object.values(pages).flatMap(({ stickyHeader, blocks: body, stickyFooter }) =>
    [stickyHeader?.blocks, body, stickyFooter?.blocks].flatMap((list) => namesIn(list)),
  );
  expect(named.filter(isMissing)).toEqual([]);
});

test('no type is called undrawn that has a view', () => {
  // Keeps the exceptions honest: a type that gains a view must leave the list.
  expect(undrawn.filter((name) => name in blockStore)).toEqual([]);
});
