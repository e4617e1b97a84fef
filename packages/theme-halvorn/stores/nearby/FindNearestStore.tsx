/*
 * Shows the banners from the shop's settings as a square carousel as wide as the window.
 * `useViewableItems` reports whether the block is in view, and that answer switches the turning on
 * and off. Without banners nothing is drawn.
 */
import { Photo } from '@plovista/app/images/Photo';
import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { listOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FootShade } from '../../ui/FootShade';
import { HvnText } from '../../ui/HvnText';

const { spacing } = HvnStyleTokens;

interface StoreBanner {
  description?: string;
  /**
   * May be missing; `Photo` then gets no address, and the words are still shown.
   */
  store_image?: { url?: string };
}

/** What awaits the shopper in a store, in pictures that turn by themselves while they are in view. */
export function FindNearestStore({ clientId }: Pick<BlockViewProps, 'clientId'>) {
  // Read through a hook, so the square follows when the window turns or changes size.
  const { width } = useWindowDimensions();
  // False at first, so the pictures stand still until the block is reported in view.
  const [isInView, setInView] = useState(false);
  useViewableItems({ enabled: true, clientId, visibilityListener: setInView });
  const banners = listOf<StoreBanner>('nearest_store_block_banners');
  // Comes after the hooks, so their order holds when banners appear later.
  if (!banners?.length) return null;
  return (
    <SwiperFlatList
      testID="store-banners"
      data={banners}
      autoplay={isInView}
      initialSize={{ width, height: width }}
      style={{ width, height: width }}
      paginationStyle={styles.marks}
      paginationStyleItem={styles.mark}
      paginationStyleItemActive={styles.currentMark}
      paginationDefaultColor="#FFFFFF80"
      paginationActiveColor="#FFFFFF"
      renderItem={({ item }) => (
        <View style={styles.slide}>
          <Photo uri={item.store_image?.url} style={StyleSheet.absoluteFill} />
          <FootShade style={styles.foot}>
            <HvnText face="semiBold" size="xxl" color="white">
              {item.description}
            </HvnText>
          </FootShade>
        </View>
      )}
    />
  );
}

/**
 * Shared by both kinds of mark, which differ in width alone: 28 for the current picture and 12 for
 * the others.
 */
const bar = { height: 3, borderRadius: 2 };

/**
 * `paddingBottom` wins over `padding` and lifts the words clear of the lower edge, where the marks
 * lie.
 */
const styles = StyleSheet.create({
  slide: { flex: 1 },
  foot: { height: '55%', justifyContent: 'flex-end', padding: spacing.md, paddingBottom: 44 },
  marks: { start: spacing.md, end: 'auto', bottom: spacing.lg, gap: spacing.nano },
  mark: { ...bar, width: 12 },
  currentMark: { ...bar, width: 28 },
});
