import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { actionOf, type DrawerMenuNode } from '@plovista/ui/menu/menuNodes';

/** Runs the action of an entry, and closes the drawer. Tells whether the entry has one. */
export function openEntry(node: DrawerMenuNode, onAction: OnAction | undefined): boolean {
  const action = actionOf(node);
  if (!action || !onAction) return false;
  onAction(action).catch((error) => logError('An entry of the menu failed', error));
  void onAction({ action: 'TOGGLE_DRAWER' });
  return true;
}

/** An entry may have children and lead somewhere itself. */
export const hasOwnAction = ({ action }: DrawerMenuNode): boolean =>
  action !== undefined && action.type !== 'NO_ACTION';
