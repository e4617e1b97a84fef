import { toList } from '@plovista/core/template/toList';
import { MenuPlaceholder } from '@plovista/core-theme/menu/MenuPlaceholder';
import type { DrawerMenuProps } from '@plovista/core-theme/menu/menuProps';
import { BackLine } from '@plovista/ui/menu/BackLine';
import { chooseEntry } from '@plovista/ui/menu/chooseEntry';
import { type DrawerMenuNode, isHeading } from '@plovista/ui/menu/menuNodes';
import { useMenuLevels } from '@plovista/ui/menu/useMenuLevels';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnMenuRow } from './HvnMenuRow';
import { tellCollection } from './tellCollection';

/** Within this time a second tap belongs to the first one. */
const doubleTapTime = 300;

/** Whether the shopper has had time to see what stands there now: a second tap was meant for what stood there before. */
function useIsSettled(list: number): boolean {
  const [settled, setSettled] = useState(list);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(list), doubleTapTime);
    return () => clearTimeout(timer);
  }, [list]);
  return settled === list;
}

/** The drawer's menu, one level at a time. */
export function HvnDrawerMenu({ attributes, clientId, onAction }: DrawerMenuProps) {
  const { entries, level, list, open, back, reset } = useMenuLevels(attributes.items);
  const isSettled = useIsSettled(list);
  if (!entries) return <MenuPlaceholder />;

  const press = (node: DrawerMenuNode) => {
    if (!node.nodes) tellCollection(node);
    if (toList(node.nodes).length > 0) {
      open(node);
      return;
    }
    chooseEntry(node, onAction);
    reset();
  };
  return (
    // The first level stays the same list, so an entry that was chosen there stays guarded.
    <ScrollView
      key={level ? list : 'top'}
      bounces={false}
      style={[styles.menu, !isSettled && styles.settling]}
    >
      {level && <BackLine title={level.title} onPress={back} />}
      {entries.map((node, index) => (
        <HvnMenuRow
          key={index}
          node={node}
          onPress={isHeading(node) ? undefined : () => press(node)}
          glyph={
            !isHeading(node) && (!node.nodes || toList(node.nodes).length > 0) ? 'chevron-right' : undefined
          }
          titleTestId={clientId && `${clientId}-title`}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  menu: { backgroundColor: HvnStyleTokens.color.white },
  settling: { pointerEvents: 'none' },
});
