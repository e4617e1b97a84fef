import { emitEvent } from '@plovista/core/hooks/events';
import type { DrawerMenuNode } from '@plovista/ui/menu/menuNodes';

/** Tells whoever listens that the shopper goes from the menu to a collection. */
export function tellCollection({ title, action }: DrawerMenuNode): void {
  if (action?.type === 'OPEN_COLLECTION') emitEvent('drawerCategoryClick', { title, action: action.type });
}
