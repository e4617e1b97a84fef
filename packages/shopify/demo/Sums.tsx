/*
 * Lays out rows of a label and an amount, and sets the last row apart as the total. Nothing is
 * added up here: the amounts arrive as finished text, so the caller computes the total and puts it
 * last.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { StyleSheet, View } from 'react-native';
import { colors } from './look';

/**
 * Labels serve as React keys, so no two rows may share one.
 */
interface SumsProps {
  /** The last row is the one that counts. */
  rows: { label: string; amount: string }[];
}

/** Amounts below each other, and what they come to. */
export function Sums({ rows }: SumsProps) {
  return (
    <View style={styles.sums}>
      {rows.map(({ label, amount }, index) => {
        // With three rows, index 2 is the total. A single row is the total too, but gets no line
        // above it, as `index > 0` fails.
        const isTotal = index === rows.length - 1;
        const look = { size: isTotal ? 'lg' : 'base', fontFamily: isTotal ? 'bold' : 'regular' } as const;
        return (
          <View key={label} style={[styles.row, isTotal && index > 0 && styles.total]}>
            <BaseText color={isTotal ? colors.ink : colors.slate} {...look}>
              {label}
            </BaseText>
            <BaseText color={colors.ink} {...look}>
              {amount}
            </BaseText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  sums: { gap: 8, margin: 24, padding: 16, borderRadius: 2, backgroundColor: colors.ivory },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  total: { marginTop: 4, paddingTop: 12, borderTopWidth: 1, borderColor: colors.mist },
});
