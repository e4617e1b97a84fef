import { entriesOf, type ListAttribute, toList } from '@plovista/core/template/toList';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import chunk from 'lodash/chunk';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScrollBlocks } from './ScrollBlocks';
import { SelectBlock } from './SelectBlock';
import type { VariationStyles, VariationValue } from './variationValue';

export interface VariationAttributes {
  variations?: ListAttribute<VariationValue>;
  /** "largeText", "color", "image" or anything else for short texts. */
  variationType?: string;
  /** The option's name. */
  variationKey?: string;
  /** By the option's name, the ids of the values that can be had. Without it, all can. */
  availableOptions?: Record<string, ListAttribute<string> | undefined>;
  __plovistaCustomStyles?: VariationStyles;
}

interface ProductVariationsProps {
  attributes: VariationAttributes;
  /** The id of the chosen value. */
  selectedItem?: string;
  /** Gets the id of a value: of the chosen one as well, whenever that has changed. */
  onChange?: (value: string) => void;
  testId?: string;
}

/** More values than this stand in two lines. */
const fullLine = 14;

/** The values of one option of a product, of which one is chosen. */
export function ProductVariations({
  attributes,
  selectedItem = '',
  onChange,
  testId,
}: ProductVariationsProps) {
  const { variations, variationType = '', variationKey = '', availableOptions } = attributes;
  const { spacing } = usePvThemeState();
  const report = useEffectEvent((value: string) => onChange?.(value));
  useEffect(() => report(selectedItem), [selectedItem]);

  if (variationType === 'largeText') {
    return (
      <View style={{ padding: spacing.base, paddingTop: 0 }}>
        <SelectBlock
          attributes={{ variation: variations, selectedItem }}
          onChange={({ key }) => onChange?.(key)}
        />
      </View>
    );
  }
  const values = entriesOf(variations);
  const available = availableOptions && toList(availableOptions[variationKey]);
  const chips = values.map(({ id, variationName, imageUrl }, position) => (
    <ScrollBlocks
      key={id}
      testId={`${testId}-value-${position}`}
      clientId={`variation-select-item-${variationKey}`}
      attributes={{
        key: id,
        variation: variationName,
        variationType,
        imageUrl,
        selectedItem,
        disabled: available && !available.includes(id),
        __plovistaCustomStyles: attributes.__plovistaCustomStyles,
      }}
      onChange={({ key }) => onChange?.(key)}
    />
  ));
  const lineLength = chips.length > fullLine ? Math.ceil(chips.length / 2) : chips.length;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={[styles.lines, { paddingHorizontal: spacing.base, paddingBottom: spacing.base }]}
    >
      <View style={{ gap: spacing.small }}>
        {chunk(chips, lineLength).map((line, index) => (
          <View key={index} style={{ flexDirection: 'row', gap: spacing.small }}>
            {line}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // As wide as the screen at least, so that it begins where the text does.
  lines: { flexGrow: 1 },
});
