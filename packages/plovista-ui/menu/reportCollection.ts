import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { DrawerMenuNode } from './menuNodes';

declare module '@plovista/core/hooks/points' {
  interface Events {
    drawerCategoryClick: (click: { title?: string; action: string }) => void;
  }
}

/** Tells who listens that the shopper goes from the menu to a collection. */
export function reportCollection({ title, action }: DrawerMenuNode): void {
  if (action?.type !== 'OPEN_COLLECTION') return;
  const report = { title, action: 'OPEN_COLLECTION' };
  emitEvent('drawerCategoryClick', report);
  analytics.track('drawerCategoryClick', report);
}
