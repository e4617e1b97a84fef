import { useFilter } from '@plovista/core/hooks/drawing';
import { CollapsibleMenu } from './CollapsibleMenu';
import { DrillDownMenu } from './DrillDownMenu';
import type { DrawerMenuProps } from './menuProps';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'nav-menu-type': (layout: string) => string;
  }
}

/** The shop's menu in the drawer, in one of two layouts. */
export function DrawerMenu(props: DrawerMenuProps) {
  const layout = useFilter('nav-menu-type', 'type-1');
  return layout === 'collapsible' ? <CollapsibleMenu {...props} /> : <DrillDownMenu {...props} />;
}
