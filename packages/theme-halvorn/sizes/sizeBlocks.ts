import type { BlockTable } from '@plovista/core/types';
import { ProductSizeGuide } from './choice/ProductSizeGuide';
import { SizeGuideTable } from './guide/SizeChart';
import { SizeGuideBlock } from './guide/SizeGuide';
import { SizoraApi } from './SizoraApi';

/** Choosing a size, and the guide to it. */
export const sizeBlocks: BlockTable = {
  'halvorn/product-size-guide': () => ProductSizeGuide,
  'halvorn/size-guide-header': () => SizeGuideBlock,
  'halvorn/size-guide-table': () => SizeGuideTable,
  'halvorn/sizora-api': () => SizoraApi,
};
