import type { BlockTable } from '@plovista/core/types';

/** A customer’s orders, garment by garment. */
export const orderBlocks: BlockTable = {};
