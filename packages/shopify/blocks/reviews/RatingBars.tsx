/*
 * Draws one row for each entry of ratings, in the order given: the number of stars, a bar and the
 * count. The percentage is used directly as the bar's width within its track, so it has to be
 * worked out before, on a scale of 0 to 100. A screen reader meets each row as one element, such
 * as "4 / 5: 12".
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import type { describeSummary } from '../../hooks/reviews/reviews';
import { Star } from './Stars';

/**
 * Expects whole stars: 3 and more are green, 2 is amber, and what remains is red.
 */
const colorOf = (rating: number): string => (rating >= 3 ? '#388E3C' : rating === 2 ? '#F79F03' : '#F66161');

/** How many gave how many stars. */
export const RatingBars = ({ ratings }: Pick<ReturnType<typeof describeSummary>, 'ratings'>) => (
  <View style={styles.bars}>
    {ratings.map(({ rating, percentage, count }) => (
      <View key={rating} accessible accessibilityLabel={`${rating} / 5: ${count}`} style={styles.row}>
        <ThemeText size="sm" style={styles.rating}>
          {rating}
        </ThemeText>
        <Star size={11} color="#1B1B1B" isFilled />
        <View style={styles.track}>
          <View
            testID={`rating-${rating}`}
            style={[styles.bar, { width: `${percentage}%`, backgroundColor: colorOf(rating) }]}
          />
        </View>
        <ThemeText size="sm" color="#667085" numberOfLines={1} style={styles.count}>
          {count}
        </ThemeText>
      </View>
    ))}
  </View>
);

/**
 * The track takes the width that the other parts leave, and clips the bar to its rounded ends. The
 * minimum widths of rating and count keep the tracks of all rows aligned while the counts are
 * short.
 */
const styles = StyleSheet.create({
  bars: { flex: 1, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rating: { minWidth: 8, textAlign: 'center' },
  track: {
    flex: 1,
    height: 6,
    marginStart: 4,
    borderRadius: 3,
    backgroundColor: '#E9EDF1',
    overflow: 'hidden',
  },
  bar: { height: 6, borderRadius: 3 },
  count: { minWidth: 36 },
});
