import { toList } from '@plovista/core/template/toList';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Layout } from '../layout/Layout';
import type { KitViewProps } from '../types';
import { BackLine } from './BackLine';
import { chooseEntry } from './chooseEntry';
import { MenuEntry } from './MenuEntry';
import { type DrawerMenuNode, isHeading, type MenuItems } from './menuNodes';
import { reportCollection } from './reportCollection';
import { useMenuLevels } from './useMenuLevels';

export interface MenuProps extends KitViewProps<{ items?: MenuItems | null }> {
  /** What an entry without children does. */
  choose?: typeof chooseEntry;
  /** What stands above the children of an entry, where it is not the entry's title. */
  titleOf?: (node: DrawerMenuNode) => string | undefined;
  /** What another look lays over the title of an entry, and over that of the level. */
  entryStyle?: (node: DrawerMenuNode) => StyleProp<TextStyle>;
  levelStyle?: StyleProp<TextStyle>;
}

/** The drawer's menu: an entry with children opens them in its place, any other runs its action. */
export function MenuItem({
  attributes,
  clientId,
  onAction,
  choose = chooseEntry,
  titleOf = ({ title }) => title,
  entryStyle,
  levelStyle,
}: MenuProps) {
  const { entries, level, list, open, back, reset } = useMenuLevels(attributes.items);
  if (!entries) return <Layout loading />;

  const press = (node: DrawerMenuNode) => {
    if (!node.nodes) reportCollection(node);
    if (isHeading(node)) return;
    if (toList(node.nodes).length > 0) {
      open(node);
      return;
    }
    choose(node, onAction);
    reset();
  };
  return (
    <ScrollView key={list} style={styles.menu}>
      {level && <BackLine title={titleOf(level)} onPress={back} titleStyle={levelStyle} />}
      {entries.map((node, index) => (
        <MenuEntry
          key={index}
          node={node}
          onPress={() => press(node)}
          titleTestId={clientId && `${clientId}-title`}
          titleStyle={entryStyle?.(node)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ menu: { backgroundColor: '#FFFFFF' } });
