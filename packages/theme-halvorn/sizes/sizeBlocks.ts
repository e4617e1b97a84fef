import type { BlockTable } from '@plovista/core/types';

/** Choosing a size, and the guide to it. */
export const sizeBlocks: BlockTable = {};
