import { registerCoreBlocks } from '@plovista/app/blocks/coreBlocks';
import { blockStore, blocks as registry, syncBlockStore } from '@plovista/core/registries/blocks';
import type { BlockRecord } from '@plovista/core/types';
import { coreThemeBlocks } from '@plovista/core-theme/blocks';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { blocks } from '../blocks';
import { described, waiting } from './pageMap';

const namesIn = (list: BlockRecord[] = []): string[] =>
  list.flatMap(({ name, innerBlocks }) => [name, ...namesIn(innerBlocks)]);

/** Types that no view draws, or whose view comes later without the page needing it. */
const undrawn = [
  'halvorn/need-help',
  'halvorn/app-offers',
  'plovista/tab-item',
  'halvorn/stylist-banner',
  'halvorn/find-nearest-store',
  'halvorn/find-nearest-store-input',
  'halvorn/pincode',
];

beforeAll(() => {
  registerCoreBlocks();
  registerCommerceBlocks();
  registry.registerBlocks(coreThemeBlocks);
  registry.registerBlocks(blocks);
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
