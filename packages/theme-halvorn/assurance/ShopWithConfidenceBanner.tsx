import { PlainPicture } from '@plovista/app/images/PlainPicture';
import type { BlockViewProps } from '@plovista/app/types';
import { Stars } from '@plovista/shopify/blocks/reviews/Stars';
import { type ImageStyle, StyleSheet, View } from 'react-native';
import { isGiftCard } from '../product/isGiftCard';
import { mediaOf } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { flatLogos, stackedLogos } from './pressLogos';

const { color, dimensions, getFontSize, spacing } = HvnStyleTokens;

const promises = [
  ['Fit Guarantee', 'Your fit is guaranteed 94% customers love their fit the first time.'],
  ['Free 30-Day Returns', 'Free alterations, exchange & refunds for 30 days'],
] as const;

/** Promises, a rating and the press, on the page of a garment. */
export function ShopWithConfidenceBanner({ blockData }: Pick<BlockViewProps, 'blockData'>) {
  // The setting's picture only switches the banner on.
  if (!mediaOf('shop_with_confidence_image').url || isGiftCard(blockData)) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.upper}>
        <View style={styles.texts}>
          <View accessible accessibilityRole="header">
            <HvnText size="lg">Shop With</HvnText>
            <HvnText face="medium" size="xxl">
              Confidence
            </HvnText>
          </View>
          {promises.map(([title, text]) => (
            <View key={title} style={styles.promise}>
              <HvnText face="medium">{title}</HvnText>
              <HvnText size="small" color="lightText" style={styles.text}>
                {text}
              </HvnText>
            </View>
          ))}
          <View style={styles.promise}>
            <Stars rating={4.5} size={20} gap={4} color={color.textOrange} hasHalves />
            <HvnText size="small">4.7 Google Ratings</HvnText>
          </View>
        </View>
        <View style={styles.frame}>
          <PlainPicture
            source={require('./images/suit.png')}
            resizeMode="contain"
            accessible={false}
            style={styles.picture}
          />
        </View>
      </View>
      <Logos logos={stackedLogos} style={styles.stacked} />
      <Logos logos={flatLogos} style={styles.flat} />
    </View>
  );
}

const Logos = ({ logos, style }: { logos: typeof stackedLogos; style: ImageStyle }) => (
  <View style={styles.logos}>
    {logos.map(({ name, image }) => (
      <PlainPicture key={name} source={image} alt={name} resizeMode="contain" style={style} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.lg, padding: spacing.md, backgroundColor: color.exLight },
  upper: { flexDirection: 'row', alignItems: 'center', gap: spacing.base },
  texts: { flex: 1.4, gap: spacing.semiLg },
  promise: { gap: spacing.mini },
  text: { lineHeight: getFontSize(19) },
  frame: { flex: 1 },
  picture: { width: '100%', height: dimensions.fullWidth / 1.2 },
  logos: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  stacked: { width: 50, height: 40 },
  flat: { width: 90, height: 20 },
});
