/*
 * Draws a row as a touchable that fills it, with the label and chevron laid over it. These let
 * presses through where they have no handler, so a press beside the title reaches `onPress` and
 * one on the title `onPressTitle`. The touchable has to stay first among the children, or it would
 * cover the title.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { toList } from '@plovista/core/template/toList';
import { type DrawerMenuNode, isHeading } from '@plovista/ui/menu/menuNodes';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { MenuLabel } from './MenuLabel';
import { hasOwnAction } from './openEntry';

interface DrillDownMenuRowProps {
  node: DrawerMenuNode;
  /**
   * Called for headings too, so whoever passes it has to ignore those.
   */
  onPress: () => void;
  onPressTitle: () => void;
  titleTestId?: string;
}

/** A line of the menu with its title on it. Both take presses, and may lead to different places. */
export function DrillDownMenuRow({ node, onPress, onPressTitle, titleTestId }: DrillDownMenuRowProps) {
  const translate = useTranslate();
  const { title = '', nodes, fontColor = '#212121' } = node;
  // An empty `nodes` list counts as no children and gets no chevron, whereas an entry without
  // `nodes` at all does get one.
  const hasChildren = toList(nodes).length > 0;
  // True where line and title part ways, and only then is the line offered to screen readers and
  // the keyboard. With children and an OPEN_COLLECTION action the title opens the collection and
  // the line shows the children; with NO_ACTION both show the children, so one target is enough.
  const isOwnDoor = hasChildren && hasOwnAction(node) && !isHeading(node);
  return (
    <View style={[styles.row, isHeading(node) && styles.heading]}>
      <AppTouchable
        onPress={onPress}
        accessibilityLabel={`${translate('More')}: ${translate(title)}`}
        // Elsewhere the title says and does the same.
        aria-hidden={!isOwnDoor}
        tabIndex={isOwnDoor ? 0 : -1}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && !isHeading(node) && styles.pressed]}
      />
      <MenuLabel
        node={node}
        color={fontColor}
        testId={titleTestId}
        onPressTitle={isHeading(node) ? undefined : onPressTitle}
      />
      {!isHeading(node) && (!nodes || hasChildren) && (
        <View style={styles.chevron}>
          <Icon name="chevron-right" size={18} color="#212121" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: '#FFFFFF',
  },
  heading: { borderTopWidth: 1, borderTopColor: '#E5E5E5' },
  pressed: { backgroundColor: '#F2F2F2' },
  chevron: { pointerEvents: 'none' },
});
