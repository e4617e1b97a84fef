import type { BlockTable } from '@plovista/core/types';

/** What stands around every page: bars, menus and the search field. */
export const chromeBlocks: BlockTable = {};
