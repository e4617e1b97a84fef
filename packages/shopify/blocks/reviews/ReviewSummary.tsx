/*
 * Shows a product's average, the number of its reviews and the spread over the stars, or an
 * invitation to write the first review. All figures come ready from useReviewSummary, which also
 * gives the handler that opens the form; both layouts use that same handler.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { useReviewSummary } from '../../hooks/reviews/useReviewSummary';
import { RatingBars } from './RatingBars';
import { Star, Stars } from './Stars';

/** How a product is rated, with the way to a review of one's own. */
export function ReviewSummary({ attributes, onAction }: BlockViewProps<{ productId?: string }>) {
  // The hook gets the attributes as a whole, since the summary may be handed in there, and
  // onAction, through which it can open the form.
  const { isLoading, average_rating, total_reviews, ratings, openAddReview } = useReviewSummary({
    attributes,
    onAction,
  });
  // Must come before the check for zero, so that nothing is claimed about the reviews while the
  // figures are still on their way.
  if (isLoading) return null;
  // The total may be a number or a string; as a string, 0 and '0' are caught alike.
  if (String(total_reviews) === '0') return <NoReviews onAdd={openAddReview} />;
  // The plural is added above one only: "from 1 review", but "from 2 reviews". Number is needed
  // because the total may be a string.
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <ThemeText size="md" fontFamily="medium" accessibilityRole="header" style={styles.title}>
          Reviews
        </ThemeText>
        <Button title="Add Review" isOutline size="sm" color="#1B1B1B" onPress={openAddReview} />
      </View>
      <View style={styles.overview}>
        <View style={styles.average}>
          <View style={styles.score}>
            <ThemeText size="4xl" fontFamily="bold" color="#1B1B1B">
              {average_rating}
            </ThemeText>
            <Star size={22} color="#1B1B1B" isFilled />
          </View>
          <ThemeText size="sm" color="#667085">
            {`from ${total_reviews} review${Number(total_reviews) > 1 ? 's' : ''}`}
          </ThemeText>
        </View>
        <View style={styles.line} />
        <RatingBars ratings={ratings} />
      </View>
    </View>
  );
}

/**
 * Stars gets no rating here, so the row stands for a product that nobody has rated yet.
 */
const NoReviews = ({ onAdd }: { onAdd: () => void }) => (
  <View style={[styles.panel, styles.bare]}>
    <ThemeText size="lg" fontFamily="bold" accessibilityRole="header" style={styles.centered}>
      Product Review By Customers
    </ThemeText>
    <Stars size={18} color="#FBBF24" />
    <ThemeText color="#667085" style={styles.centered}>
      Be the first to write a review
    </ThemeText>
    <Button title="Add Review" fontType="bold" buttonStyle={styles.round} onPress={onAdd} />
  </View>
);

/**
 * The order in the style array counts: bare comes after panel, so its vertical padding of 24
 * replaces the 16. The line between average and bars stretches itself, because the row centres its
 * children and a view without content would otherwise have no height.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, paddingHorizontal: 12, paddingVertical: 16, backgroundColor: '#FFFFFF' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  overview: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  average: { alignItems: 'center' },
  score: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  line: { width: 1, alignSelf: 'stretch', backgroundColor: '#E9EDF1' },
  bare: { alignItems: 'center', paddingVertical: 24 },
  centered: { textAlign: 'center' },
  round: { borderRadius: 24, paddingHorizontal: 28 },
});
