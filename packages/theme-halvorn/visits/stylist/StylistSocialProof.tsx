import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { gold } from '../../membership/look';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { QuotationMark } from './pictures';
import { quotes } from './stylistSettings';

const { color, spacing } = HvnStyleTokens;

const leastHeight = 210;
const roomForDots = 24;

/** What customers say of their visits. */
export function StylistSocialProof() {
  const entries = quotes();
  // All pages are as high as the longest quotation.
  const [heights, setHeights] = useState<Record<number, number>>({});
  const height = Math.max(leastHeight, ...Object.values(heights).map((needed) => needed + roomForDots));
  const measure = (index: number) => (event: LayoutChangeEvent) => {
    const { height: needed } = event.nativeEvent.layout;
    setHeights((known) => ({ ...known, [index]: needed }));
  };
  if (entries.length === 0) return null;
  return (
    <SwiperFlatList
      data={entries}
      renderItem={({ item, index }) => (
        <View onLayout={measure(index)} style={styles.quote}>
          <QuotationMark />
          <HvnText size="lg" style={styles.text}>
            {item.description}
          </HvnText>
          <HvnText color="textOrange">{item.user}</HvnText>
        </View>
      )}
      paginationStyle={styles.dots}
      paginationStyleItem={styles.dot}
      paginationStyleItemActive={styles.dot}
      paginationDefaultColor={color.border1}
      paginationActiveColor={gold}
      style={{ ...styles.carousel, height }}
    />
  );
}

const styles = StyleSheet.create({
  carousel: { marginHorizontal: spacing.lg },
  quote: { alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.small },
  text: { textAlign: 'center', lineHeight: 27 },
  dots: { bottom: 0 },
  dot: { width: 8, height: 8, marginHorizontal: spacing.nano, borderRadius: 4 },
});
