import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { Button } from '@plovista/ui/buttons/Button';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type FilterAttributes, sampleFilters, tint } from './sampleFilters';

/** Filters with ticks in strips that scroll sideways, which page authors can try out. */
export function FrequentlyUsedFilters({ attributes }: BlockViewProps<FilterAttributes>) {
  const { themeColor = '#000000' } = attributes;
  return (
    <View style={[styles.panel, { backgroundColor: tint(themeColor, '05') }]}>
      <View style={styles.head}>
        <ThemeText size="md" fontFamily="medium" style={styles.title}>
          Frequently Used Filters
        </ThemeText>
        <AppTouchable hitSlop={hitArea(18)}>
          <ThemeText size="sm" fontFamily="medium" color={themeColor}>
            Clear All
          </ThemeText>
        </AppTouchable>
      </View>
      <FilterStrip color={themeColor} />
      <FilterStrip color={themeColor} />
      <View style={styles.foot}>
        <Button title="Press me!" color={themeColor} />
      </View>
    </View>
  );
}

const FilterStrip = ({ color }: { color: string }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
    <ThemeText size="sm">Filter name</ThemeText>
    {sampleFilters.map((filter) => (
      <CheckChip key={filter} filter={filter} color={color} />
    ))}
  </ScrollView>
);

function CheckChip({ filter, color }: { filter: string; color: string }) {
  const [isChosen, setIsChosen] = useState(false);
  const quiet = tint(color, '40');
  return (
    <AppTouchable
      {...choiceState(isChosen)}
      onPress={() => setIsChosen(!isChosen)}
      hitSlop={hitArea(36)}
      style={[styles.chip, { backgroundColor: tint(color, '12'), borderColor: isChosen ? color : quiet }]}
    >
      <Icon name="check" size={16} color={isChosen ? color : quiet} />
      <ThemeText color={color}>{filter}</ThemeText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, paddingVertical: 16 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
  },
  title: { flexShrink: 1 },
  // A strip cuts off what reaches beyond it, so it has the height that a finger hits.
  strip: { minHeight: 44, alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  chip: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 6,
  },
  foot: { alignItems: 'center' },
});
