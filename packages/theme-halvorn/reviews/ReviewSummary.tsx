/*
 * Shows a product's average rating, its number of reviews and one bar for each entry of the
 * ratings. All figures come from a single hook: the average feeds the stars and the text beside
 * them, while the percentages become shares from 0 to 1 for the bars.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useReviewSummary } from '@plovista/shopify/hooks/reviews/useReviewSummary';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { ReviewRatingBar } from './ReviewRatingBar';
import { ReviewStars } from './ReviewStars';
import { reviewWord } from './reviewedProduct';

const { spacing } = HvnStyleTokens;

/** How a product is rated. Each number of stars leads to the reviews that gave it. */
export function ReviewSummary({ attributes, onAction }: BlockViewProps<{ productId?: string }>) {
  const { average_rating, total_reviews, ratings } = useReviewSummary({ attributes, onAction });
  // One of the two figures is enough. A total without an average still renders, with five empty
  // stars and no "out of 5" text.
  const isLoaded = average_rating !== undefined || total_reviews !== undefined;
  // Zero is matched as a number and as text, because the string '0.0' is truthy and would pass for
  // a rating further down.
  if (!isLoaded || average_rating === 0 || average_rating === '0.0') return null;
  return (
    <View style={styles.block}>
      <HvnText size="lg" face="medium" accessibilityRole="header">
        Ratings & Reviews
      </HvnText>
      <ReviewStars average={average_rating} />
      <View style={styles.figures}>
        {average_rating ? <HvnText face="medium">{`${average_rating} out of 5`}</HvnText> : null}
        <HvnText color="lightText">{`${total_reviews ?? 0} ${reviewWord(total_reviews)}`}</HvnText>
      </View>
      <View>
        {ratings.map(({ rating, count, percentage }) => (
          <ReviewRatingBar key={rating} stars={rating} count={count} total={Number(percentage) / 100} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.lg,
    paddingBottom: spacing.small,
  },
  figures: { flexDirection: 'row', gap: spacing.md },
});
