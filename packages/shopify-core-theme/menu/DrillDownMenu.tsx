/*
 * Shows one level of the menu, with `useMenuLevels` keeping track of where the shopper is. Each
 * row has two presses: the line goes to the children if there are any, while the title prefers the
 * entry's own action. Either falls back on the other way where its own is not there.
 */
import { toList } from '@plovista/core/template/toList';
import { BackLine } from '@plovista/ui/menu/BackLine';
import { type DrawerMenuNode, isHeading } from '@plovista/ui/menu/menuNodes';
import { reportCollection } from '@plovista/ui/menu/reportCollection';
import { useMenuLevels } from '@plovista/ui/menu/useMenuLevels';
import { View } from 'react-native';
import { DrillDownMenuRow } from './DrillDownMenuRow';
import { MenuPlaceholder } from './MenuPlaceholder';
import type { DrawerMenuProps } from './menuProps';
import { hasOwnAction, openEntry } from './openEntry';

/** Shows one level at a time: the entries below another one take the place of those beside it. */
export function DrillDownMenu({ attributes, clientId, onAction }: DrawerMenuProps) {
  const { entries, level, list, open, back, reset } = useMenuLevels(attributes.items);
  if (!entries) return <MenuPlaceholder />;

  const runAction = (node: DrawerMenuNode) => {
    // Goes back to the top level only after an action was handed on; an entry without one leaves
    // the shopper where they are.
    if (openEntry(node, onAction)) reset();
  };
  const goOn = (node: DrawerMenuNode) => {
    // Needed although the title of a heading takes no press, because the line around it still
    // calls this.
    if (isHeading(node)) return;
    if (toList(node.nodes).length > 0) open(node);
    else runAction(node);
  };
  const pressLine = (node: DrawerMenuNode) => {
    // Only the line reports. A title with an action of its own goes straight to `runAction` and is
    // not counted here.
    if (!node.nodes) reportCollection(node);
    goOn(node);
  };
  return (
    <View key={list}>
      {level && <BackLine title={level.title} onPress={back} />}
      {entries.map((node, index) => (
        <DrillDownMenuRow
          key={index}
          node={node}
          onPress={() => pressLine(node)}
          onPressTitle={() => (hasOwnAction(node) ? runAction(node) : goOn(node))}
          titleTestId={clientId && `${clientId}-title`}
        />
      ))}
    </View>
  );
}
