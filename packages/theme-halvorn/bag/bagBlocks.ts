import type { BlockTable } from '@plovista/core/types';

/** The bag and the way to the checkout. */
export const bagBlocks: BlockTable = {};
