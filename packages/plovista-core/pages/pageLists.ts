import { http } from '@plovista/platform/http';
import { getInAppPageBaseUrl } from '../config/project';
import type { InAppPageRecord } from '../types';
import { readPage } from './readPage';

interface PageList {
  inAppPages?: InAppPageRecord[];
}

/** The backend lists pages; the stores hold them by id. One that can't be read is left out. */
export function convertArraytoPages(list: InAppPageRecord[]): Record<string, InAppPageRecord> {
  const pages = list.map(readPage).filter((page) => page !== undefined);
  return Object.fromEntries(pages.map((page) => [page.inAppPageId, page]));
}

async function getList(type: string): Promise<PageList> {
  const { data } = await http.get<PageList>(`${getInAppPageBaseUrl()}?type=${type}`);
  return data;
}

export const getPageTemplates = () => getList('template');

export const getReusableBlocks = () => getList('reusable-blocks');
