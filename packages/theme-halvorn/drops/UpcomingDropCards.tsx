/*
 * Lays the products of all upcoming drops out in one horizontal row, each with a badge of its day.
 * The drops are flattened into items that carry their date, since a card no longer knows the drop
 * it came from. While loading, or with no drops, a notice takes the row's place.
 */
import { itemKeys } from '@plovista/app/list/itemKeys';
import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import dayjs from 'dayjs';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { DropCard } from './DropCard';
import { DropNotice } from './DropNotice';
import type { UpcomingDrop, useUpcomingDrops } from './useUpcomingDrops';

const { color, spacing } = HvnStyleTokens;

/** A product of a drop, with the day on which it comes. */
export interface UpcomingDropItem extends ProductEdge {
  /**
   * Made from the day and the place within the drop, not the product's own id, which stays in its
   * node.
   */
  id: string;
  date: string;
}

/**
 * The second product of 2026-07-05 gets the id 2026-07-05-1. Both fields come after the spread, so
 * they win over any of the same name in the product. The order of drops and products is kept.
 */
const dropItems = (drops: UpcomingDrop[]): UpcomingDropItem[] =>
  drops.flatMap(({ date, products }) =>
    products.map((product, index) => ({ ...product, id: `${date}-${index}`, date })),
  );

interface UpcomingDropCardsProps {
  upcoming: ReturnType<typeof useUpcomingDrops>;
  onAction?: OnAction;
}

/** Everything that is still to come, side by side, each with its day. */
export function UpcomingDropCards({ upcoming, onAction }: UpcomingDropCardsProps) {
  const { width } = useWindowDimensions();
  // The rest holds the loading and failure flags and the reload, just what the notice needs.
  const { drops, ...state } = upcoming;
  // Loading hides even drops that are already there.
  if (state.isLoading || drops.length === 0) return <DropNotice {...state} />;
  // Keys are worked out for the whole list at once, since a repeated id shows only beside the
  // others.
  const items = dropItems(drops);
  // Two drops of one day give their products the same ids.
  const keys = itemKeys(items, ({ id }) => id);
  // A width of 360 gives cards 200 wide with pictures 250 high, so the next card peeks in and
  // hints at the scrolling.
  const cardWidth = width / 1.8;
  return (
    <FlatList
      horizontal
      data={items}
      keyExtractor={(_, index) => keys[index] ?? String(index)}
      showsHorizontalScrollIndicator={false}
      bounces={false}
      contentContainerStyle={styles.row}
      renderItem={({ item }) => (
        <DropCard product={item} width={cardWidth} imageHeight={cardWidth / 0.8} onAction={onAction}>
          <View style={styles.badge}>
            <HvnText face="semiBold" size="lg">
              {dayjs(item.date).format('DD')}
            </HvnText>
            <HvnText size="nano">{dayjs(item.date).format('MMMM')}</HvnText>
          </View>
        </DropCard>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.base, paddingHorizontal: spacing.base, paddingBottom: spacing.lg },
  badge: {
    position: 'absolute',
    top: spacing.small,
    start: spacing.small,
    alignItems: 'center',
    paddingHorizontal: spacing.small,
    paddingVertical: spacing.nano,
    borderWidth: 1,
    borderColor: color.primaryBlack,
    backgroundColor: color.white,
  },
});
