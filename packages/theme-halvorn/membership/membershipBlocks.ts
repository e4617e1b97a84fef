import type { BlockTable } from '@plovista/core/types';

/** The membership programme. */
export const membershipBlocks: BlockTable = {};
