import { registerCoreBlocks } from '@plovista/app/blocks/coreBlocks';
import { blockStore, blocks as registry, syncBlockStore } from '@plovista/core/registries/blocks';
import type { BlockRecord } from '@plovista/core/types';
import { coreThemeBlocks } from '@plovista/core-theme/blocks';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { blocks } from '../blocks';
import { pages } from './pageMap';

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
  'halvorn/review-filter',
];

test('a page is in force only when all its blocks are there', () => {
  registerCoreBlocks();
  registerCommerceBlocks();
  registry.registerBlocks(coreThemeBlocks);
  registry.registerBlocks(blocks);
  syncBlockStore();
  const isMissing = (name: string) => !(name in blockStore) && !undrawn.includes(name);
  const missing = Object.entries(pages).map(([id, { stickyHeader, blocks: body, stickyFooter }]) => [
    id,
    [stickyHeader?.blocks, body, stickyFooter?.blocks].flatMap((list) => namesIn(list)).filter(isMissing),
  ]);
  expect(missing.filter(([, names]) => names?.length)).toEqual([]);
});
