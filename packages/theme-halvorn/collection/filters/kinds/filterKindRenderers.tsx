import { SwatchFilter } from '@plovista/shopify/blocks/filters/kinds/SwatchFilter';
import { FilterPriceRange } from '@plovista/shopify/views/filters/FilterPriceRange';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import type { FilterKindProps } from './filterKind';
import { ListFilter } from './ListFilter';

const { spacing } = HvnStyleTokens;

const ColorSwatchFilter = (props: FilterKindProps) => (
  <View style={styles.swatches}>
    <SwatchFilter {...props} />
  </View>
);

const PriceRangeFilter = ({ item, filterKey, selectFilter }: FilterKindProps) => (
  <View style={styles.prices}>
    <FilterPriceRange item={item} filterKey={filterKey} selectFilter={selectFilter} />
  </View>
);

/** How the values of a group are chosen, by the group's type. A group of any other type shows none. */
export const filterKindRenderers: Record<string, ComponentType<FilterKindProps> | undefined> = {
  LIST: ListFilter,
  PRICE_RANGE: PriceRangeFilter,
  COLOR_SWATCH: ColorSwatchFilter,
  HIDDEN: () => null,
};

const styles = StyleSheet.create({
  swatches: { paddingHorizontal: spacing.md, paddingVertical: spacing.small },
  prices: { paddingVertical: spacing.md },
});
