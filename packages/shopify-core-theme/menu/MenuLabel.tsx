/*
 * Draws the icon, title and marks of an entry for both layouts of the menu. The title is a
 * touchable only when `onPressTitle` is given; otherwise it is plain and the press is left to the
 * line. The surrounding box takes no presses itself, so in `DrillDownMenuRow`, where it lies over
 * a touchable, a press beside the title falls through to that.
 */
import { AppImage } from '@plovista/ui/layout/AppImage';
import { MenuMarks } from '@plovista/ui/menu/MenuMarks';
import { type DrawerMenuNode, isHeading } from '@plovista/ui/menu/menuNodes';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';

interface MenuLabelProps {
  node: DrawerMenuNode;
  /**
   * Chosen by the caller, as the two layouts have different defaults.
   */
  color: string;
  /**
   * Width and height alike; the children in the unfolding menu use 20.
   */
  iconSize?: number;
  testId?: string;
  /** Where the title does something else than its line. */
  onPressTitle?: () => void;
}

/** What stands in a line of the menu. */
export function MenuLabel({ node, color, iconSize = 30, testId, onPressTitle }: MenuLabelProps) {
  const { icon, title } = node;
  // Built once and put into whichever wrapper applies. It is held to one line and may shrink, so a
  // long title is cut short before it pushes the marks out.
  const text = (
    <ThemeText
      testId={testId}
      size={isHeading(node) ? 'md' : 'base'}
      fontFamily={isHeading(node) ? 'regular' : 'medium'}
      color={color}
      numberOfLines={1}
      accessibilityRole={isHeading(node) ? 'header' : undefined}
    >
      {title}
    </ThemeText>
  );
  return (
    <View style={styles.label}>
      {icon ? (
        <AppImage
          uri={icon}
          accessible={false}
          resizeMode="contain"
          style={[styles.icon, { width: iconSize, height: iconSize }]}
        />
      ) : null}
      {onPressTitle ? (
        <AppTouchable
          onPress={onPressTitle}
          // A short title is narrower than a finger.
          hitSlop={{ left: 10, right: 10 }}
          style={({ pressed }) => [styles.title, styles.door, pressed && styles.pressed]}
        >
          {text}
        </AppTouchable>
      ) : (
        <View style={styles.title}>{text}</View>
      )}
      <MenuMarks {...node} />
    </View>
  );
}

/**
 * The 48 of `door` equals the least height of the rows, so a title can be pressed over the full
 * height of a usual row.
 */
const styles = StyleSheet.create({
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  icon: { marginEnd: 12, pointerEvents: 'none' },
  title: { flexShrink: 1 },
  door: { minHeight: 48, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
