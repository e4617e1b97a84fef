import type { BlockTable } from '@plovista/core/types';

/** A collection with its headers, filters and grid. */
export const collectionBlocks: BlockTable = {};
