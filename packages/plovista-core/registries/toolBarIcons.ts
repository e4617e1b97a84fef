import { addFilter } from '../hooks/bus';
import type { BlockRecord } from '../types';
import { type Registry, readRegistry } from './registry';

const hook = 'tool-bar-icons-config';

export interface ToolBarRecord {
  icons?: BlockRecord[];
}

/** Toolbar icons by page id; the id "*" stands for every page without its own. */
export const toolBarIcons = {
  registerToolBarIconForPage(pageId: string, record: ToolBarRecord, priority?: number): void {
    const write = (entries: Registry<ToolBarRecord> = {}) => {
      entries[pageId] = record;
      return entries;
    };
    addFilter(hook, 'pages', write, priority);
  },

  getToolbarIcons: () => readRegistry<ToolBarRecord>(hook),
};
