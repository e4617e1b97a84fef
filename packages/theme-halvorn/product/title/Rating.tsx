/*
 * Draws the stars of a product beside the rating as the catalogue writes it, and makes them
 * pressable when there is somewhere to lead.
 */
import { Touchable } from '@plovista/platform/touchable';
import { Stars } from '@plovista/shopify/blocks/reviews/Stars';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { type RatedProduct, ratingText, starValue } from './rating';

const { color, spacing } = HvnStyleTokens;

/** A product's stars and their number; nothing without reviews. */
export function Rating({ product, onPress }: { product: RatedProduct; onPress?: () => void }) {
  // Text and stars may differ: "4.3" is written as it is but drawn as 4 stars, while "4.5" keeps
  // its half. A rating of "0" is a text that is not empty, so it is drawn too, with one star.
  const rating = ratingText(product);
  if (!rating) return null;
  const stars = (
    <View style={styles.rating}>
      <Stars rating={starValue(rating)} size={12} gap={spacing.nano} color={color.textOrange} hasHalves />
      <HvnText size="mini">{rating}</HvnText>
    </View>
  );
  if (!onPress) return stars;
  return (
    <Touchable onPress={onPress} hitSlop={16} accessibilityLabel={`${rating} / 5`}>
      {stars}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', gap: spacing.mini },
});
