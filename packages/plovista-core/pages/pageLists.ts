import { http } from '@plovista/platform/http';
import { getInAppPageBaseUrl } from '../config/project';
import type { InAppPageRecord } from '../types';

interface PageList {
  inAppPages?: InAppPageRecord[];
}

/** The backend lists pages; the stores hold them by id. */
export function convertArraytoPages(list: InAppPageRecord[]): Record<string, InAppPageRecord> {
  return Object.fromEntries(list.map((page) => [page.inAppPageId, page]));
}

async function getList(type: string): Promise<PageList> {
  const { data } = await http.get<PageList>(`${getInAppPageBaseUrl()}?type=${type}`);
  return data;
}

export const getPageTemplates = () => getList('template');

export const getReusableBlocks = () => getList('reusable-blocks');
