import type { InAppPageRecord } from '../types';
import { layOver, readRegistry, writeEntry } from './registry';

const hook = 'plovista-app-pages';
const namespace = 'pages';

export const pages = {
  registerPage(pageId: string, page: InAppPageRecord, priority?: number): void {
    writeEntry(hook, namespace, pageId, page, priority);
  },

  registerPages(table: Record<string, InAppPageRecord>): void {
    layOver(hook, namespace, table);
  },

  getAllPages: () => readRegistry<InAppPageRecord>(hook),
};
