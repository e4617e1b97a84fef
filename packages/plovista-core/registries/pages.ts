import type { InAppPageRecord } from '../types';
import { layOver, layUnder, type Registration, readRegistry, writeEntry } from './registry';

declare module '../hooks/points' {
  interface Filters {
    'plovista-app-pages': Registration<InAppPageRecord>;
  }
}

const hook = 'plovista-app-pages';
const namespace = 'pages';

export const pages = {
  registerPage(pageId: string, page: InAppPageRecord, priority?: number): void {
    writeEntry(hook, namespace, pageId, page, priority);
  },

  registerPages(table: Record<string, InAppPageRecord>, priority?: number): void {
    layOver(hook, namespace, table, priority);
  },

  /** Pages for ids that nobody else registers. */
  registerDefaultPages(table: Record<string, InAppPageRecord>): void {
    layUnder(hook, 'local-config', table);
  },

  getAllPages: () => readRegistry(hook),
};
