/*
 * Draws one entry of the unfolding menu and, while it is expanded, its direct children; what lies
 * deeper is not drawn. A press on an entry with children only folds or unfolds it, while an entry
 * without any is handed to `onOpen`. Every line goes through `Line`, which can be pressed only if
 * it is given an `onPress`, so headings are made inert by leaving that out.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { entriesOf } from '@plovista/core/template/toList';
import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import { type DrawerMenuNode, isHeading } from '@plovista/ui/menu/menuNodes';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MenuLabel } from './MenuLabel';

interface CollapsibleMenuRowProps {
  node: DrawerMenuNode;
  onOpen: (node: DrawerMenuNode) => void;
  titleTestId?: string;
}

/** An entry, with its children below it while it is expanded. */
export function CollapsibleMenuRow({ node, onOpen, titleTestId }: CollapsibleMenuRowProps) {
  // Each row keeps its own state, so several can stand open at once.
  const [isExpanded, setIsExpanded] = useState(false);
  const children = entriesOf(node.nodes);
  const expand = () => {
    // Comes before the state change, so that the layout which that change brings is the one to be
    // animated.
    animateNextLayout();
    setIsExpanded(!isExpanded);
  };
  return (
    <>
      {children.length > 0 ? (
        <Line node={node} onPress={expand} isExpanded={isExpanded}>
          <MenuLabel node={node} color={colorOf(node)} testId={titleTestId} />
          <Icon name={isExpanded ? 'minus' : 'plus'} size={18} color="#1B1B1B" />
        </Line>
      ) : (
        <Line node={node} onPress={isHeading(node) ? undefined : () => onOpen(node)}>
          <MenuLabel node={node} color={colorOf(node)} testId={titleTestId} />
        </Line>
      )}
      {isExpanded &&
        children.map((child, index) => (
          <Line
            key={index}
            node={child}
            // What stands below a heading is only there to be read.
            onPress={isHeading(node) || isHeading(child) ? undefined : () => onOpen(child)}
            style={styles.child}
          >
            <MenuLabel node={withOwnMarks(child)} color={colorOf(child)} iconSize={20} />
          </Line>
        ))}
    </>
  );
}

/**
 * A colour of the entry's own wins, for headings too. Without one a heading is grey and any other
 * entry nearly black.
 */
const colorOf = (node: DrawerMenuNode) => node.fontColor ?? (isHeading(node) ? '#A9AEB7' : '#1B1B1B');

/** A child's marks have no usual look: what they don't say themselves is not drawn. */
const withOwnMarks = (node: DrawerMenuNode): DrawerMenuNode => ({
  ...node,
  badge: node.badge && Boolean(node.badgeText),
  dotIndicator: node.dotIndicator && Boolean(node.dotSize && node.dotIndicatorColor),
});

interface LineProps {
  node: DrawerMenuNode;
  onPress?: () => void;
  /**
   * Left out for lines that don't unfold: `aria-expanded` is then undefined, where `false` would
   * announce something to expand.
   */
  isExpanded?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

function Line({ node, onPress, isExpanded, style, children }: LineProps) {
  // Later styles win, so `style` stands last and can override the others. For a heading the middle
  // one is `false`, which React Native skips, and no rule is drawn below it.
  const look = [styles.line, !isHeading(node) && styles.ruled, style];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <AppTouchable
      onPress={onPress}
      aria-expanded={isExpanded}
      style={({ pressed }) => [look, pressed && styles.pressed]}
    >
      {children}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  line: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: '#FFFFFF',
  },
  ruled: { borderBottomWidth: 1, borderBottomColor: '#E9EDF1' },
  child: { marginStart: 16 },
  pressed: { backgroundColor: '#F2F2F2' },
});
