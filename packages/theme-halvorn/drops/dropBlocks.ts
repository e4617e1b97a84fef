import type { BlockTable } from '@plovista/core/types';
import { DailyDropsBlockView } from './DailyDropsBlockView';
import { DailyDropsView } from './DailyDropsView';

/** The daily drops. */
export const dropBlocks: BlockTable = {
  'halvorn/daily-drops': () => DailyDropsView,
  'halvorn/daily-drops-block': () => DailyDropsBlockView,
};
