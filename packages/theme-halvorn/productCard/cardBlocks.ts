import type { BlockTable } from '@plovista/core/types';

/** A product in a list, and its quick view. */
export const cardBlocks: BlockTable = {};
