import { StyleSheet, View } from 'react-native';
import { Badge } from '../rows/Badge';
import type { DrawerMenuNode } from './menuNodes';

/** What draws the eye to an entry. */
export function MenuMarks({
  badge,
  badgeText = 'Badge',
  badgeColor = '#212121',
  badgeTextColor = '#ffffff',
  dotIndicator,
  dotIndicatorColor = '#BC002D',
  dotSize = 10,
}: DrawerMenuNode) {
  const dot = { width: dotSize, height: dotSize, borderRadius: dotSize / 2 };
  return (
    <>
      {badge && (
        <Badge
          text={badgeText}
          color={badgeColor}
          style={styles.badge}
          customStyles={{ textStyle: { color: badgeTextColor } }}
        />
      )}
      {dotIndicator && <View style={[styles.dot, dot, { backgroundColor: dotIndicatorColor }]} />}
    </>
  );
}

const styles = StyleSheet.create({
  badge: { marginStart: 4 },
  dot: { marginStart: 6 },
});
