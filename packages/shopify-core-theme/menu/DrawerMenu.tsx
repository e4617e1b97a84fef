import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { useFilter } from '@plovista/core/hooks/drawing';
import { usePageState } from '@plovista/core/state/pageState';
import { CollapsibleMenu } from './CollapsibleMenu';
import { DrillDownMenu } from './DrillDownMenu';
import type { DrawerMenuProps } from './menuProps';

/** The shop's menu in the drawer. Each of its two layouts shows outlines until there is one. */
export function DrawerMenu(props: DrawerMenuProps) {
  const layout = useFilter<string>('nav-menu-type', 'type-1');
  const error = usePageState((state) => state.blockDataError);
  const set = usePageState((state) => state.setPageStateVar);
  if (error && !props.attributes.items) {
    return <StatusLayout error={error} onErrorRetry={() => set('refreshInAppPage', Date.now())} />;
  }
  return layout === 'collapsible' ? <CollapsibleMenu {...props} /> : <DrillDownMenu {...props} />;
}
