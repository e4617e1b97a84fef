import type { BlockViewProps } from '@plovista/app/types';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type FilterAttributes, sampleFilters, tint } from './sampleFilters';

/** A cloud of filters, which page authors can try out. */
export const QuickFilters = ({ attributes }: BlockViewProps<FilterAttributes>) => {
  const { themeColor = '#000000' } = attributes;
  return (
    <View style={[styles.panel, { backgroundColor: tint(themeColor, '05') }]}>
      {sampleFilters.map((filter) => (
        <FilterPill key={filter} filter={filter} color={themeColor} />
      ))}
    </View>
  );
};

function FilterPill({ filter, color }: { filter: string; color: string }) {
  const [isChosen, setIsChosen] = useState(false);
  return (
    <AppTouchable
      {...choiceState(isChosen)}
      onPress={() => setIsChosen(!isChosen)}
      hitSlop={hitArea(36)}
      style={[
        styles.pill,
        { backgroundColor: isChosen ? color : tint(color, '12'), borderColor: tint(color, '40') },
      ]}
    >
      <ThemeText color={isChosen ? '#FFFFFF' : color}>{filter}</ThemeText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10, padding: 16 },
  pill: {
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 24,
  },
});
