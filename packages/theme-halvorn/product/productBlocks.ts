import type { BlockTable } from '@plovista/core/types';

/** The parts of a product’s page. */
export const productBlocks: BlockTable = {};
