import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';

/** An entry of a navigation menu. */
export interface DrawerMenuNode {
  title?: string;
  /** The address of a small picture. */
  icon?: string;
  /** "title" is the heading of a section. */
  type?: string;
  action?: ActionRecord;
  nodes?: ListAttribute<DrawerMenuNode> | null;
  badge?: boolean;
  badgeText?: string;
  badgeColor?: string;
  badgeTextColor?: string;
  dotIndicator?: boolean;
  dotIndicatorColor?: string;
  dotSize?: number;
  fontColor?: string;
  /** Who does not see it: "guest" or "user". */
  hideFor?: string;
}

interface MenuBlock extends DrawerMenuNode {
  data?: ListAttribute<DrawerMenuNode> | null;
}

/** A list of entries, or a menu as the shop serves it. */
export type MenuItems = ListAttribute<DrawerMenuNode> | { blocks: ListAttribute<MenuBlock> };

/** The entries of the first level. */
export function readTopLevel(items: MenuItems): DrawerMenuNode[] {
  if (!('blocks' in items)) return entriesOf(items);
  const blocks = entriesOf(items.blocks);
  const data = blocks[0]?.data;
  return data ? entriesOf(data) : blocks;
}

export const isHeading = ({ type }: DrawerMenuNode): boolean => type === 'title';

/** What a press on an entry without children runs; nothing when it only closes the menu. */
export function actionOf({ action, title }: DrawerMenuNode): ActionRecord | undefined {
  if (!action) return undefined;
  const { params = {} } = action;
  if (action.type === 'OPEN_IN_APP_PAGE' && params.id === 'home') {
    return { action: 'OPEN_HOME', params: { replacePage: true } };
  }
  const isNamed = Boolean(params.title && params.label);
  return isNamed ? action : { ...action, params: { ...params, title, label: title } };
}
