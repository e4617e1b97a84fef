import { Icon } from '@plovista/app/ui/Icon';
import { toList } from '@plovista/core/template/toList';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { AppImage } from '../layout/AppImage';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { MenuMarks } from './MenuMarks';
import { type DrawerMenuNode, isHeading } from './menuNodes';

interface MenuEntryProps {
  node: DrawerMenuNode;
  onPress: () => void;
  titleTestId?: string;
  titleStyle?: StyleProp<TextStyle>;
}

/** One line of the menu. */
export function MenuEntry({ node, onPress, titleTestId, titleStyle }: MenuEntryProps) {
  const { title, icon, nodes, fontColor = '#212121' } = node;
  const leadsOn = !isHeading(node) && (!nodes || toList(nodes).length > 0);
  return (
    <AppTouchable
      accessibilityRole={isHeading(node) ? 'header' : 'button'}
      onPress={onPress}
      style={({ pressed }) => [
        styles.entry,
        isHeading(node) && styles.heading,
        pressed && !isHeading(node) && styles.pressed,
      ]}
    >
      {icon ? <AppImage uri={icon} accessible={false} resizeMode="contain" style={styles.icon} /> : null}
      <View style={styles.label}>
        <ThemeText
          testId={titleTestId}
          fontFamily="medium"
          numberOfLines={1}
          color={isHeading(node) ? fontColor : '#1B1B1B'}
          style={[styles.title, titleStyle]}
        >
          {title}
        </ThemeText>
        <MenuMarks {...node} />
      </View>
      {leadsOn && <Icon name="chevron-right" size={18} color="#212121" />}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  entry: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: '#FFFFFF',
  },
  heading: { borderTopWidth: 1, borderTopColor: '#E5E5E5' },
  pressed: { opacity: 0.6 },
  icon: { width: 30, height: 30 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
});
