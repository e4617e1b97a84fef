import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { actionOf, type DrawerMenuNode } from './menuNodes';

/** Runs the action of an entry, and closes the drawer, which is all that an entry without one does. */
export function chooseEntry(node: DrawerMenuNode, onAction: OnAction | undefined): void {
  const action = actionOf(node);
  if (action) onAction?.(action).catch((error) => logError('An entry of the menu failed', error));
  void onAction?.({ action: 'TOGGLE_DRAWER' });
}
