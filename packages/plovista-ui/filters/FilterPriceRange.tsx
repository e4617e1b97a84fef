import { useTranslate } from '@plovista/app/theme/translations';
import type { SelectedValue } from '@plovista/shopify/data/fields/filters';
import type { PriceBounds } from '@plovista/shopify/hooks/filters/filterStore';
import { readPriceBounds } from '@plovista/shopify/hooks/filters/priceBounds';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { useSelectedFilterItem } from '@plovista/shopify/hooks/filters/useFilterOptions';
import clamp from 'lodash/clamp';
import { useState } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { markerProps } from '../inputs/markerProps';
import { ThemeText } from '../text/ThemeText';
import { PriceSlider } from './PriceSlider';

export interface FilterPriceRangeProps {
  /** The filter by price, as the API lists it. */
  item?: FilterGroup;
  /** Between which prices the markers move, unless between those that the filter tells. */
  bounds?: PriceBounds;
  filterKey: string;
  selectFilter: (filterKey: string, valueId: string, value: SelectedValue) => void;
  sliderLength?: number;
  containerStyle?: ViewStyle;
  trackStyle?: ViewStyle;
  selectedStyle?: ViewStyle;
  markerStyle?: StyleProp<ViewStyle>;
  pressedMarkerStyle?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
}

// In a browser the library's markers only run from left to right.
const direction = Platform.select({ web: { dir: 'ltr' }, default: {} });

const markers = ['Lowest price', 'Highest price'];

/** Narrows a product list to prices between two markers, as soon as the shopper lets go of one. */
export function FilterPriceRange({
  item,
  bounds,
  filterKey,
  selectFilter,
  sliderLength = 180,
  containerStyle,
  trackStyle,
  selectedStyle,
  markerStyle,
  pressedMarkerStyle,
  labelContainerStyle,
  labelTextStyle,
}: FilterPriceRangeProps) {
  const translate = useTranslate();
  const chosen = useSelectedFilterItem({ filterKey, filterValueId: filterKey }) || undefined;
  const [moved, setMoved] = useState<{ marker: number; prices: number[] }>();
  const { min, max, availableMin, availableMax } = bounds ?? readPriceBounds(item);
  if (min >= max) return null;

  const lowest = availableMin || min;
  const highest = availableMax || max;
  const prices =
    moved?.prices ?? [chosen?.min || min, chosen?.max || max].map((price) => clamp(price, lowest, highest));
  const [low = min, high = max] = prices;

  const select = ([from, to]: number[]) => {
    setMoved(undefined);
    selectFilter(filterKey, filterKey, { type: 'PRICE_RANGE', min: from, max: to });
  };
  /** Screen readers and keys move a marker by a twentieth of the way. */
  const nudge = (marker: number, step: number) => {
    const by = step * Math.ceil((highest - lowest) / 20);
    select(marker === 0 ? [clamp(low + by, lowest, high), high] : [low, clamp(high + by, low, highest)]);
  };

  return (
    <View style={styles.frame}>
      <View {...direction} style={{ width: sliderLength }}>
        <PriceSlider
          animationType="timing"
          minimumValue={lowest}
          maximumValue={highest}
          step={1}
          value={prices}
          onSlidingStart={(values, marker) => setMoved({ marker, prices: values })}
          onValueChange={(values, marker) => setMoved({ marker, prices: values })}
          onSlidingComplete={select}
          containerStyle={containerStyle}
          trackStyle={{ ...styles.track, ...trackStyle }}
          minimumTrackStyle={{ ...styles.selected, ...selectedStyle }}
          renderThumbComponent={(marker) => (
            <View
              {...markerProps((step) => nudge(marker, step))}
              accessibilityLabel={translate(markers[marker] ?? '')}
              aria-valuemin={lowest}
              aria-valuemax={highest}
              aria-valuenow={prices[marker]}
              style={[
                styles.marker,
                markerStyle,
                moved?.marker === marker && [styles.pressedMarker, pressedMarkerStyle],
              ]}
            />
          )}
        />
        <View style={[styles.labels, labelContainerStyle]}>
          {prices.map((price, marker) => (
            <ThemeText key={markers[marker]} size="sm" style={labelTextStyle}>
              {String(price)}
            </ThemeText>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', paddingVertical: 2 },
  track: { height: 2, borderRadius: 8 },
  selected: { backgroundColor: '#212121' },
  marker: {
    width: 20,
    height: 20,
    borderWidth: 0.5,
    borderColor: 'transparent',
    borderRadius: 16,
    backgroundColor: '#212121',
  },
  pressedMarker: { backgroundColor: '#4F4F4F' },
  labels: {
    width: 190,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 6,
    marginStart: -4,
  },
});
