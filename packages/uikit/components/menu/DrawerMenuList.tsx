import type { OnAction } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { chooseEntry } from '@plovista/ui/menu/chooseEntry';
import { MenuItem, type MenuProps } from '@plovista/ui/menu/MenuItem';
import { actionOf, type DrawerMenuNode } from '@plovista/ui/menu/menuNodes';
import { useTextLooks } from '../../theme/useTextLooks';
import { menuContentOf } from './menuContent';

/** What an entry leads to may have a name of its own. */
function titleOf({ action, title }: DrawerMenuNode): string | undefined {
  const named = action?.params?.title || action?.title;
  return typeof named === 'string' ? named : title;
}

function choose(node: DrawerMenuNode, onAction: OnAction | undefined): void {
  const entry = { ...node, title: titleOf(node) };
  const action = actionOf(entry);
  // The way home is no content.
  if (action && action.action !== 'OPEN_HOME') {
    const title = action.params?.title ?? action.params?.label;
    analytics.track('select_menu_content', { ...menuContentOf(action), title }, { action });
  }
  chooseEntry(entry, onAction);
}

/** The drawer's menu, which tells analytics where the shopper goes from it. */
export function DrawerMenuList(props: MenuProps) {
  const looks = useTextLooks({ entry: ['bodyParagraph'], level: ['pageSubHeading', 'demiDark'] });
  return (
    <MenuItem
      {...props}
      choose={choose}
      titleOf={titleOf}
      entryStyle={({ fontColor = '#212121' }) => [looks.entry, { color: fontColor }]}
      levelStyle={looks.level}
    />
  );
}
