import type { BlockTable } from '@plovista/core/types';

/** Rows and tiles that lead on to other things. */
export const rowBlocks: BlockTable = {};
