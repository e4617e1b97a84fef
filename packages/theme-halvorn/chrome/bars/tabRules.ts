import type { TabBlock } from '@plovista/app/tabs/useTabBlocks';
import type { ActionRecord } from '@plovista/core/types';

type Tab = TabBlock['attributes'];

/** What the app shows, as far as its tabs need to know. */
export interface Place {
  isAtHome: boolean;
  /** The page on top; nothing on the home screen. */
  pageId?: string;
}

interface Routes {
  routes: readonly { params?: object; state?: { type?: string } }[];
}

export function readPlace(state: Routes | undefined): Place {
  const routes = state?.routes ?? [];
  const nested = routes[0]?.state?.type;
  const { action } = (routes.at(-1)?.params ?? {}) as { action?: ActionRecord };
  return {
    isAtHome: nested === 'tab' || (routes.length === 1 && nested === 'drawer'),
    pageId: action?.pageId,
  };
}

const homePages = ['home', 'aRryZlhDJX'];
const isHome = ({ pageId }: Tab) => homePages.includes(pageId ?? '');
const opensMenu = ({ plovistaAction }: Tab) => plovistaAction?.action === 'OPEN_DRAWER';
const hasAction = ({ plovistaAction }: Tab) => Object.keys(plovistaAction ?? {}).length > 0;

export const isCart = ({ iconName }: Tab): boolean => iconName === 'cart';

/** A tab of a page other than this one, and one of no page at all, can be pressed. */
export const standsFor = ({ pageId }: Tab, shown: string | undefined): boolean =>
  Boolean(pageId) && pageId === shown;

export const isActive = (tab: Tab, { isAtHome, pageId }: Place): boolean =>
  (isHome(tab) && isAtHome) || (opensMenu(tab) && pageId === 'DrawerMenu') || standsFor(tab, pageId);

const openMenu = ({ isAtHome, pageId }: Place): ActionRecord | undefined => {
  if (isAtHome) return { action: 'TOGGLE_DRAWER' };
  return pageId === 'DrawerMenu' ? undefined : { action: 'OPEN_INAPP_PAGE', pageId: 'DrawerMenu' };
};

/** What a press in the home screen's bar does. */
export function actionAtHome(tab: Tab, place: Place): ActionRecord | undefined {
  if (isCart(tab)) return { action: 'OPEN_CART' };
  if (opensMenu(tab)) return openMenu(place);
  if (hasAction(tab)) return tab.plovistaAction;
  if (isHome(tab)) return place.isAtHome ? undefined : { action: 'RESET' };
  if (!tab.pageId || standsFor(tab, place.pageId)) return undefined;
  return { action: 'OPEN_INAPP_PAGE', pageId: tab.pageId };
}

/** What a press does in the bar of a page that lies over the home screen. */
export function actionOnPage(tab: Tab): ActionRecord | undefined {
  const { pageId, plovistaAction } = tab;
  if (isCart(tab)) return { action: 'OPEN_CART' };
  if (isHome(tab)) return { action: 'GO_TO_HOME' };
  if (hasAction(tab)) return plovistaAction;
  return pageId ? { action: 'OPEN_INAPP_PAGE', pageId, params: { pageId } } : undefined;
}
