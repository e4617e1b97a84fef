import { useTranslate } from '@plovista/app/theme/translations';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color, spacing } = HvnStyleTokens;

/** Stands in the place of a collection's products while they load. */
export function CollectionSkeleton({ showBanner }: { showBanner: boolean }) {
  const translate = useTranslate();
  return (
    <Animated.View
      style={[styles.column, shimmer]}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={translate('Loading')}
    >
      {showBanner && (
        <View style={styles.panel}>
          <View style={styles.banner} />
        </View>
      )}
      <Line />
      <Line />
    </Animated.View>
  );
}

const Line = () => (
  <View style={styles.line}>
    <Product />
    <Product />
  </View>
);

const Product = () => (
  <View style={styles.product} testID="skeleton-product">
    <View style={styles.picture} />
    <View style={[styles.bar, { width: '60%', height: 16 }]} />
    <View style={[styles.bar, { width: '90%', height: 20 }]} />
    <View style={[styles.bar, { width: '45%', height: 16 }]} />
  </View>
);

const shimmer = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.5 } },
  animationDuration: 900,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  column: { padding: spacing.small },
  panel: { marginBottom: spacing.lg, borderRadius: 12, backgroundColor: color.bgExLight },
  banner: {
    height: 200,
    borderTopStartRadius: 12,
    borderTopEndRadius: 12,
    backgroundColor: color.brightGray,
  },
  line: { flexDirection: 'row', gap: 10, marginBottom: 24 },
  product: { flex: 1, gap: spacing.small },
  picture: { height: 220, borderRadius: 8, backgroundColor: color.brightGray },
  bar: { borderRadius: 4, backgroundColor: color.brightGray },
});
