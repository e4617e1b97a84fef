import type { BlockTable } from '@plovista/core/types';

/** The daily drops. */
export const dropBlocks: BlockTable = {};
