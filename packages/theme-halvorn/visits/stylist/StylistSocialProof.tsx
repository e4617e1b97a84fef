import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { StyleSheet, View } from 'react-native';
import { gold } from '../../membership/look';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { QuotationMark } from './pictures';
import { quotes } from './stylistSettings';

const { color, spacing } = HvnStyleTokens;

/** What customers say of their visits. */
export function StylistSocialProof() {
  const entries = quotes();
  if (entries.length === 0) return null;
  return (
    <SwiperFlatList
      data={entries}
      renderItem={({ item }) => (
        <View style={styles.quote}>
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
      style={styles.carousel}
    />
  );
}

const styles = StyleSheet.create({
  carousel: { height: 210, marginHorizontal: spacing.lg },
  quote: { flex: 1, alignItems: 'center', gap: spacing.md, paddingHorizontal: spacing.small },
  text: { textAlign: 'center', lineHeight: 27 },
  dots: { bottom: 0 },
  dot: { width: 8, height: 8, marginHorizontal: spacing.nano, borderRadius: 4 },
});
