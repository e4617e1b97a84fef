/*
 * Draws an option's name, its values as chips and, where wanted, a link to a size chart. The
 * parent decides which value is selected: a press only reports the value through `onChoose`, and
 * the chips change once new `values` arrive. Whether the chart is open is the only state kept
 * here, so each row opens and closes its own.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SizeChartModal } from './SizeChartModal';
import { type OptionValue, ValueChip } from './ValueChip';

interface OptionRowProps {
  name: string;
  values: OptionValue[];
  onChoose: (value: string) => void;
  /** In one line that scrolls; otherwise in as many as it takes. */
  scrollable: boolean;
  /**
   * Governs both the link and the sheet; without it `sizeChartUrl` goes unused.
   */
  hasSizeChart: boolean;
  sizeChartUrl: string;
  testID: string;
}

/** One option of a product with its values, of which one is chosen. */
export function OptionRow({
  name,
  values,
  onChoose,
  scrollable,
  hasSizeChart,
  sizeChartUrl,
  testID,
}: OptionRowProps) {
  const [isChartOpen, setIsChartOpen] = useState(false);
  const chips = values.map((value) => {
    // Serves as React key and test id, so it must be unique within the row. The value steps in
    // where there is no key: 'XL' in a row with the test id 'size' gives 'size-XL'. `onChoose`
    // gets the value in either case, not the key.
    const id = `${testID}-${value.key ?? value.value}`;
    return <ValueChip key={id} testID={id} option={value} onPress={() => onChoose(value.value)} />;
  });
  return (
    <View testID={testID} style={styles.row}>
      <View style={styles.title}>
        <ThemeText size="lg" fontFamily="medium" style={styles.name}>
          {name}
        </ThemeText>
        {hasSizeChart && (
          <AppTouchable onPress={() => setIsChartOpen(!isChartOpen)} style={styles.chart}>
            <ThemeText style={styles.link}>Size Chart</ThemeText>
          </AppTouchable>
        )}
      </View>
      {scrollable ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.line}>
          {chips}
        </ScrollView>
      ) : (
        <View style={styles.stacked}>{chips}</View>
      )}
      {hasSizeChart && (
        <SizeChartModal visible={isChartOpen} onClose={() => setIsChartOpen(false)} url={sizeChartUrl} />
      )}
    </View>
  );
}

/**
 * The title row and the chart link share a minimum height of 44, so the row is no taller with the
 * link than without it, and the link is easy to hit.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 8, backgroundColor: '#FFFFFF' },
  title: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
  },
  name: { flexShrink: 1 },
  chart: { minHeight: 44, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
  // As wide as the screen at least, so that it begins where the text does.
  line: { flexGrow: 1, gap: 8, paddingHorizontal: 12 },
  stacked: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8, rowGap: 10, paddingHorizontal: 12 },
});
