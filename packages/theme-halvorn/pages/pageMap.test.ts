import { registerCoreBlocks } from '@plovista/app/blocks/coreBlocks';
import { blockStore, blocks as registry, syncBlockStore } from '@plovista/core/registries/blocks';
import type { BlockRecord } from '@plovista/core/types';
import { coreThemeBlocks } from '@plovista/core-theme/blocks';
import { extensionPackages } from '@plovista/extensions/extensionPackages';
import { builtInPlugins } from '@plovista/plugins/builtInPlugins';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { blocks } from '../blocks';
import { described, waiting } from './pageMap';

const namesIn = (list: BlockRecord[] = []): string[] =>
  list.flatMap(({ name, innerBlocks }) => [name, ...namesIn(innerBlocks)]);

/** Types that no view draws, or whose view comes later without the page needing it. */
const undrawn = ['halvorn/need-help', 'halvorn/app-offers', 'plovista/tab-item'];

beforeAll(() => {
  registerCoreBlocks();
  registerCommerceBlocks();
  registry.registerBlocks(coreThemeBlocks);
  registry.registerBlocks(blocks);
  for (const { blocks: own } of [...builtInPlugins, ...extensionPackages]) {
    if (own && !Array.isArray(own)) registry.registerBlocks(own);
  }
  syncBlockStore();
});

const isMissing = (name: string) => !(name in blockStore) && !undrawn.includes(name);

test('a page is in force as soon as all its blocks are there, and not before', () => {
  const lacking = Object.entries(described).filter(([, { stickyHeader, blocks: body, stickyFooter }]) =>
    [stickyHeader?.blocks, body, stickyFooter?.blocks].flatMap((list) => namesIn(list)).some(isMissing),
  );
  expect(lacking.map(([id]) => id).sort()).toEqual([...waiting].sort());
});

test('no type is called undrawn that has a view', () => {
  expect(undrawn.filter((name) => name in blockStore)).toEqual([]);
});
