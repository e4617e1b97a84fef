import { addFilter } from '../hooks/bus';
import type { BlockRecord } from '../types';
import { type Registration, type Registry, readRegistry } from './registry';

export interface ToolBarRecord {
  icons?: BlockRecord[];
}

declare module '../hooks/points' {
  interface Filters {
    'tool-bar-icons-config': Registration<ToolBarRecord>;
  }
}

const hook = 'tool-bar-icons-config';

/** Toolbar icons by page id; the id "*" stands for every page without its own. */
export const toolBarIcons = {
  registerToolBarIconForPage(pageId: string, record: ToolBarRecord, priority?: number): void {
    const write = (entries: Registry<ToolBarRecord> = {}) => {
      entries[pageId] = record;
      return entries;
    };
    addFilter(hook, 'pages', write, priority);
  },

  getToolbarIcons: () => readRegistry(hook),
};
