/*
 * Draws one section per upcoming drop, with its day, its title and its products in a layout that
 * depends on their number. The list decides between notice and sections; each section arranges its
 * own cards. The sections stand in a plain view and scroll with whatever page holds them.
 */
import type { OnAction } from '@plovista/app/types';
import dayjs from 'dayjs';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { DropCard } from './DropCard';
import { DropNotice } from './DropNotice';
import type { UpcomingDrop, useUpcomingDrops } from './useUpcomingDrops';

const { color, spacing } = HvnStyleTokens;

interface UpcomingDropListProps {
  upcoming: ReturnType<typeof useUpcomingDrops>;
  onAction?: OnAction;
}

/** The drops that are still to come, each under its day. */
export function UpcomingDropList({ upcoming, onAction }: UpcomingDropListProps) {
  // What remains beside the drops goes to the notice as its props.
  const { drops, ...state } = upcoming;
  // The notice also stands for a failure, so an empty list is not by itself taken to mean that
  // nothing is coming.
  if (state.isLoading || drops.length === 0) return <DropNotice {...state} />;
  return (
    <View style={styles.list}>
      {drops.map((drop, index) => (
        <DropSection key={`${drop.date}-${index}`} drop={drop} onAction={onAction} />
      ))}
    </View>
  );
}

interface DropSectionProps {
  drop: UpcomingDrop;
  onAction?: OnAction;
}

/**
 * One product is shown large. Two stand left and right, with none large. Three give a large one
 * and then a left and a right one. From four on, the rest follow the large one in a row that
 * scrolls sideways. Without products only the head remains.
 */
function DropSection({ drop: { date, title, products }, onAction }: DropSectionProps) {
  const { width } = useWindowDimensions();
  // Both sizes follow the window: at a width of 387 the large picture is 450 high, and a side one
  // is 300 high and about 236 wide. Only the large card gives up the margins on both sides.
  const large = { width: width - 2 * spacing.md, imageHeight: width / 0.86, onAction };
  const side = { width: width / 1.64, imageHeight: width / 1.29, onAction };
  // Two stand side by side in turn; of any other number the first is shown large.
  const [first, ...others] = products.length === 2 ? [undefined, ...products] : products;
  // Others may hold undefined as far as its type goes, because of the placeholder used for two
  // products; hence the checks before each card.
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <HvnText role="heading" face="semiBold" size="lg">
          {dayjs(date).format('DD MMMM')}
        </HvnText>
        {title ? <HvnText color="lightText">{title}</HvnText> : null}
        <View style={styles.divider} />
      </View>
      {first && (
        <View style={styles.left}>
          <DropCard product={first} {...large} />
        </View>
      )}
      {products.length > 3 ? (
        <FlatList
          horizontal
          data={others}
          keyExtractor={(product, index) => `${product?.node.id}-${index}`}
          showsHorizontalScrollIndicator={false}
          bounces={false}
          contentContainerStyle={styles.row}
          renderItem={({ item }) => (item ? <DropCard product={item} {...side} /> : null)}
        />
      ) : (
        others.map(
          (product, index) =>
            product && (
              <View key={product.node.id} style={index === 0 ? styles.left : styles.right}>
                <DropCard product={product} {...side} />
              </View>
            ),
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.xl, paddingTop: spacing.lg, paddingBottom: spacing.xl },
  section: { gap: spacing.lg },
  head: { gap: spacing.nano, paddingHorizontal: spacing.md },
  divider: { height: 1, marginTop: spacing.small, backgroundColor: color.brightGray },
  left: { paddingHorizontal: spacing.md },
  right: { paddingHorizontal: spacing.md, alignItems: 'flex-end' },
  row: { gap: spacing.base, paddingHorizontal: spacing.md },
});
