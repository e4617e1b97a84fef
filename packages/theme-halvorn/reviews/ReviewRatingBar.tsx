import { useScrollToBlock } from '@plovista/app/page/listContexts';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { Star } from '@plovista/shopify/blocks/reviews/Stars';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** The number of stars whose reviews show. */
    selectedRating?: number;
  }
}

const length = 200;

interface ReviewRatingBarProps {
  stars: number;
  /** How many reviews have that many stars. */
  count: number;
  /** Their share in all reviews, from 0 to 1. */
  total: number;
  /** Takes the place of showing those reviews further down the page. */
  onPress?: () => void;
}

/** How many reviews have a number of stars. A press shows them. */
export function ReviewRatingBar({ stars, count, total, onPress }: ReviewRatingBarProps) {
  const pageState = usePageStateApi();
  const { scrollToClientId } = useScrollToBlock();
  const showBelow = () => {
    pageState.getState().setPageStateVar('selectedRating', stars);
    scrollToClientId('review-filter', { viewPosition: 0.5 });
  };
  return (
    <Touchable
      disabled={!(count > 0)}
      onPress={onPress ?? showBelow}
      accessibilityLabel={`${stars} / 5: ${count}`}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Star size={16} color={color.textOrange} isFilled />
      <HvnText style={styles.stars}>{String(stars)}</HvnText>
      <View style={styles.track}>
        <View testID={`share-${stars}`} style={[styles.share, { width: total > 0 ? length * total : 0 }]} />
      </View>
      <HvnText color="lightText">{String(count)}</HvnText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.small,
    minHeight: 32,
  },
  pressed: { opacity: 0.5 },
  stars: { minWidth: 10, textAlign: 'center' },
  track: {
    width: length,
    height: 4,
    marginHorizontal: spacing.nano,
    borderRadius: 2,
    backgroundColor: color.brightGray,
    overflow: 'hidden',
  },
  share: { height: 4, backgroundColor: color.textOrange },
});
