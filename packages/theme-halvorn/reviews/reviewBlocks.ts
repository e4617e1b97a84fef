import type { BlockTable } from '@plovista/core/types';

/** What customers say of a product. */
export const reviewBlocks: BlockTable = {};
