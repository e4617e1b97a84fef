/*
 * Shows the inner blocks as slides under a heading and turns them automatically. Two signals
 * govern the turning, whether the block is visible in the page and whether the screen is in front,
 * and both must hold. The slides report the height they need, and the slider grows to the largest
 * of these, so its size does not jump from slide to slide once all have reported.
 */
import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { useIsInFront } from '@plovista/ui/modal/useIsInFront';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { pictureHeight, SlideWithText, type SlideWithTextAttributes } from './SlideWithText';

const { color, dimensions, spacing } = HvnStyleTokens;

/** Pictures of the brand with a few words each, which turn by themselves while they are in view. */
export function ImageSliderWithText({ innerBlocks = [], clientId, onAction }: BlockViewProps) {
  // Starts as false, so nothing turns until the listener below has reported the block as visible.
  const [isInView, setInView] = useState(false);
  const isInFront = useIsInFront();
  // The listener is the state setter itself, so each report goes straight into `isInView`.
  useViewableItems({ clientId, enabled: true, visibilityListener: setInView });
  // The longest text makes room for all of them.
  const [height, setHeight] = useState(pictureHeight);
  // The height only grows. If it stands at 300 and slides report 340 and then 320, it stays at
  // 340. The updater form matters because several slides may report before the next drawing.
  // `spacing.lg` is added on top of the tallest slide.
  return (
    <View style={styles.block}>
      <HvnText face="medium" size="semiLg" accessibilityRole="header" style={styles.heading}>
        About us
      </HvnText>
      <SwiperFlatList
        data={innerBlocks}
        renderItem={({ item }) => (
          <SlideWithText
            {...(item.attributes as SlideWithTextAttributes)}
            onAction={onAction}
            onHeight={(needed) => setHeight((last) => Math.max(last, needed))}
          />
        )}
        initialSize={{ width: dimensions.fullWidth, height: pictureHeight }}
        autoplay={isInView && isInFront}
        autoplayDelay={4}
        wrapsAround
        paginationStyle={styles.bars}
        paginationStyleItem={styles.bar}
        paginationStyleItemActive={styles.currentBar}
        paginationDefaultColor={color.pagination1}
        paginationActiveColor={color.pagination2}
        style={{ height: height + spacing.lg }}
      />
      <View style={styles.divider} />
    </View>
  );
}

/**
 * The current bar is twice as wide as the others, so it stands out by more than its colour.
 */
const styles = StyleSheet.create({
  block: { paddingTop: spacing.xl },
  heading: { marginHorizontal: spacing.base, marginBottom: spacing.md },
  bars: { bottom: spacing.small, gap: spacing.nano },
  bar: { width: 12, height: 2 },
  currentBar: { width: 24, height: 2 },
  divider: { height: 1, marginTop: spacing.md, backgroundColor: color.borderGray },
});
