import type { OnAction } from '@plovista/app/types';
import { chooseEntry } from '@plovista/ui/menu/chooseEntry';
import type { DrawerMenuNode } from '@plovista/ui/menu/menuNodes';

/** Runs the action of an entry, and closes the drawer. Tells whether the entry has one. */
export function openEntry(node: DrawerMenuNode, onAction: OnAction | undefined): boolean {
  if (!node.action || !onAction) return false;
  chooseEntry(node, onAction);
  return true;
}

/** An entry may have children and lead somewhere itself. */
export const hasOwnAction = ({ action }: DrawerMenuNode): boolean =>
  action !== undefined && action.type !== 'NO_ACTION';
