import { StyleSheet, View } from 'react-native';
import type { SelectedValue } from '../../data/fields/filters';
import type { PriceBounds } from '../../hooks/filters/filterStore';
import { readPriceBounds } from '../../hooks/filters/priceBounds';
import type { FilterGroup } from '../../hooks/filters/types';
import { useSelectedFilterItem } from '../../hooks/filters/useFilterOptions';
import { PriceRange, type PriceRangeStyles } from './PriceRange';

export interface FilterPriceRangeProps extends PriceRangeStyles {
  /** The filter by price, as the API lists it. */
  item?: FilterGroup;
  /** Between which prices the markers move, unless between those that the filter tells. */
  bounds?: PriceBounds;
  filterKey: string;
  selectFilter: (filterKey: string, valueId: string, value: SelectedValue) => void;
  sliderLength?: number;
}

/** Narrows a product list to prices between two markers, as soon as the shopper lets go of one. */
export function FilterPriceRange({
  item,
  bounds,
  filterKey,
  selectFilter,
  sliderLength = 180,
  labelContainerStyle,
  ...custom
}: FilterPriceRangeProps) {
  const chosen = useSelectedFilterItem({ filterKey, filterValueId: filterKey }) || undefined;
  const { min, max, availableMin, availableMax } = bounds ?? readPriceBounds(item);
  if (min >= max) return null;
  return (
    <View style={styles.frame}>
      <PriceRange
        lowest={availableMin || min}
        highest={availableMax || max}
        chosen={[chosen?.min || min, chosen?.max || max]}
        onSelect={(low, high) =>
          selectFilter(filterKey, filterKey, { type: 'PRICE_RANGE', min: low, max: high })
        }
        length={sliderLength}
        labelContainerStyle={[styles.labels, labelContainerStyle]}
        {...custom}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', paddingVertical: 2 },
  labels: { width: 190, marginTop: 6, marginStart: -4 },
});
