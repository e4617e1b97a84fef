import type { BlockTable } from '@plovista/core/types';

/** Fields of forms in the retailer’s look. */
export const formBlocks: BlockTable = {};
