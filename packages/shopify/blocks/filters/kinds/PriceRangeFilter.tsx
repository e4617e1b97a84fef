import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { StyleSheet, View } from 'react-native';
import type { PriceBounds } from '../../../hooks/filters/filterStore';
import { FilterPriceRange } from '../../../views/filters/FilterPriceRange';
import type { FilterKindProps } from './filterKind';

const isBound = (price: unknown) => typeof price === 'number' && price > -1;

/** The bounds that a list had at first, so that the slider stays as it is while other ticks narrow the prices. */
const firstBounds = (range: PriceBounds | null): PriceBounds | undefined =>
  range && isBound(range.min) && isBound(range.max) ? { min: range.min, max: range.max } : undefined;

export function PriceRangeFilter({
  item,
  priceRange,
  filterKey,
  selectFilter,
  extensionStyles,
}: FilterKindProps) {
  const followsGroup = useExtensionAsBoolean('shopify', 'disable_initial_filter_price_range');
  const { priceRangeColor: color = '#1B1B1B' } = extensionStyles;
  const fill = { backgroundColor: color };
  return (
    <View style={styles.frame}>
      <FilterPriceRange
        item={item}
        bounds={followsGroup ? undefined : firstBounds(priceRange)}
        filterKey={filterKey}
        selectFilter={selectFilter}
        selectedStyle={fill}
        markerStyle={fill}
        pressedMarkerStyle={[fill, styles.pressed]}
        labelTextStyle={{ color }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { paddingVertical: 12 }, pressed: { opacity: 0.9 } });
