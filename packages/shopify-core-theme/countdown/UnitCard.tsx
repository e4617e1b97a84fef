/*
 * Draws one unit of the countdown as a card, a number with its name beside or below it; the caller
 * has already chosen the colours and the length of the name.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';

interface UnitCardProps {
  count: number;
  name: string;
  isLarge: boolean;
  stacked: boolean;
  color: string;
  backgroundColor: string;
}

/** How many days, hours, minutes or seconds are left. */
export const UnitCard = ({ count, name, isLarge, stacked, color, backgroundColor }: UnitCardProps) => (
  <View
    style={[
      styles.card,
      isLarge && styles.large,
      stacked ? styles.stacked : styles.inLine,
      { backgroundColor },
    ]}
  >
    <ThemeText size={isLarge ? 'md' : 'sm'} fontFamily="bold" color={color} style={styles.count}>
      {count}
    </ThemeText>
    <ThemeText size={isLarge ? '10' : 'xs'} color={color}>
      {name}
    </ThemeText>
  </View>
);

/**
 * `large` comes after `card` in the style list, so its radius and paddings win. Digits of equal
 * width keep the card from shifting at each tick.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', borderRadius: 4, paddingHorizontal: 4, paddingVertical: 2 },
  large: { borderRadius: 8, paddingHorizontal: 6, paddingVertical: 6 },
  inLine: { flexDirection: 'row', gap: 3 },
  stacked: { minWidth: 58 },
  count: { fontVariant: ['tabular-nums'] },
});
