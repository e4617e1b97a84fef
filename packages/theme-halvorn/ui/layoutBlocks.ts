import type { BlockTable } from '@plovista/core/types';

/** Small blocks that hold or arrange others. */
export const layoutBlocks: BlockTable = {};
