import { useFilter } from '@plovista/core/hooks/drawing';
import { CollapsibleMenu } from './CollapsibleMenu';
import { DrillDownMenu } from './DrillDownMenu';
import type { DrawerMenuProps } from './menuProps';

/** The shop's menu in the drawer, in one of two layouts. */
export function DrawerMenu(props: DrawerMenuProps) {
  const layout = useFilter<string>('nav-menu-type', 'type-1');
  return layout === 'collapsible' ? <CollapsibleMenu {...props} /> : <DrillDownMenu {...props} />;
}
