import { useStyles } from '@plovista/app/theme/styleSheet';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';

interface CardTextsProps {
  vendor?: string;
  title?: string;
  /** All of them without a number. */
  titleLines?: number;
  /** Leaves room for it at the end of the title's first line. */
  hasHeart: boolean;
  price: string;
  /** What it cost before, struck out. */
  fullPrice?: string;
}

/** What a card tells of its product. */
export function CardTexts({ vendor, title, titleLines, hasHeart, price, fullPrice }: CardTextsProps) {
  const { text } = useStyles().theme.colors;
  return (
    <>
      {vendor ? (
        <StartText size="sm" color="#64748B" numberOfLines={1} style={styles.vendor}>
          {vendor}
        </StartText>
      ) : null}
      <StartText
        color={text}
        numberOfLines={titleLines}
        style={[styles.title, hasHeart && styles.besideHeart]}
      >
        {title}
      </StartText>
      <View style={styles.prices}>
        <ThemeText fontFamily="bold" color={text}>
          {price}
        </ThemeText>
        {fullPrice ? (
          <ThemeText size="sm" color="#475569" style={styles.struck}>
            {fullPrice}
          </ThemeText>
        ) : null}
      </View>
    </>
  );
}

/** How far a vendor moves down what is below. */
export const vendorHeight = 18;

const styles = StyleSheet.create({
  vendor: { height: vendorHeight, lineHeight: vendorHeight, marginTop: 8, marginBottom: -8 },
  title: { marginTop: 8, lineHeight: 19 },
  besideHeart: { paddingEnd: 26 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8, marginTop: 4 },
  struck: { textDecorationLine: 'line-through' },
});
