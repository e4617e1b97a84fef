import { applyFilters } from '@plovista/core/hooks/bus';
import type { ActionRecord } from '@plovista/core/types';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'home-page-id': (pageId: string) => string;
  }
}

export interface PageChoice {
  /** The route's own page id, which beats everything else. */
  routePageId?: string;
  /** The id fixed by whoever draws the screen. */
  fixedPageId?: string;
  action?: ActionRecord;
  drawerContent?: boolean;
}

const text = (value: unknown): string | undefined => (value ? String(value) : undefined);

/** Which page a block screen shows: the home page or the drawer's menu, unless the opening action names another. */
export function choosePageId({ routePageId, fixedPageId, action, drawerContent }: PageChoice): string {
  if (routePageId) return routePageId;
  if (fixedPageId) return fixedPageId;
  const isOpenPage = (action?.action ?? action?.type) === 'OPEN_INAPP_PAGE';
  return (
    text(action?.params?.pageId) ??
    text(action?.pageId) ??
    (isOpenPage ? text(action?.params?.value) : undefined) ??
    (drawerContent ? 'DrawerMenu' : applyFilters('home-page-id', 'home'))
  );
}
