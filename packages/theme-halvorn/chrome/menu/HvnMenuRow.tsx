import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { type DrawerMenuNode, isHeading } from '@plovista/ui/menu/menuNodes';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing, svgSize } = HvnStyleTokens;

interface HvnMenuRowProps {
  node: DrawerMenuNode;
  /** An entry without one is only there to be read. */
  onPress?: () => void;
  /** Shows at its end what a press does. */
  glyph?: string;
  /** Of an entry that folds what is below it. */
  isExpanded?: boolean;
  /** It stands below another entry. */
  isChild?: boolean;
  titleTestId?: string;
}

/** A line of the menu. */
export function HvnMenuRow({ node, onPress, glyph, isExpanded, isChild, titleTestId }: HvnMenuRowProps) {
  const { icon, title } = node;
  const content = (
    <>
      {icon && !isChild ? <UrlImage uri={icon} resizeMode="contain" style={styles.icon} /> : null}
      <View style={styles.title}>
        <HvnText
          testID={titleTestId}
          size="semi"
          color={isHeading(node) ? 'lightText' : 'dark'}
          numberOfLines={1}
          accessibilityRole={isHeading(node) ? 'header' : undefined}
        >
          {title}
        </HvnText>
      </View>
      <Icon name={glyph} size={svgSize.size.lg} color={color.dark} />
    </>
  );
  const look = [styles.row, isChild && styles.child];
  if (!onPress) return <View style={look}>{content}</View>;
  // One unfolds an entry and folds it again as quickly as one likes.
  return isExpanded === undefined ? (
    <GuardedTouchable onPress={onPress} activeOpacity={0.5} style={look}>
      {content}
    </GuardedTouchable>
  ) : (
    <Touchable onPress={onPress} aria-expanded={isExpanded} style={look}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderTopColor: color.brightGray,
    backgroundColor: color.white,
  },
  child: { paddingStart: spacing.xl },
  icon: { width: 30, height: 30 },
  // A title whose script runs against the layout begins where the layout does.
  title: { flex: 1, alignItems: 'flex-start' },
});
