import { useTranslate } from '@plovista/app/theme/translations';
import { useFresh } from '@plovista/core/hooks/drawing';
import { markerProps } from '@plovista/ui/inputs/markerProps';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import clamp from 'lodash/clamp';
import { useState } from 'react';
import {
  type DimensionValue,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { currencyHelper } from '../../data/format/money';
import { PriceSlider } from './PriceSlider';

export interface PriceRangeStyles {
  containerStyle?: ViewStyle;
  trackStyle?: ViewStyle;
  selectedStyle?: ViewStyle;
  markerStyle?: StyleProp<ViewStyle>;
  pressedMarkerStyle?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
}

interface PriceRangeProps extends PriceRangeStyles {
  /** Between which prices the markers move. */
  lowest: number;
  highest: number;
  /** Where they stand. */
  chosen: readonly [low: number, high: number];
  /** Gets both prices as soon as the shopper lets go of a marker. */
  onSelect: (low: number, high: number) => void;
  length: DimensionValue;
  /** Below the slider stands how far it goes, and above each marker where that stands. */
  showsEnds?: boolean;
}

// In a browser the library's markers only run from left to right.
const direction = Platform.select({ web: { dir: 'ltr' }, default: {} });

const markers = ['Lowest price', 'Highest price'];

/** Two markers, and the prices between them. */
export function PriceRange({
  lowest,
  highest,
  chosen,
  onSelect,
  length,
  showsEnds = false,
  ...custom
}: PriceRangeProps) {
  const translate = useTranslate();
  const [moved, setMoved] = useState<{ marker: number; prices: number[] }>();
  const prices = moved?.prices ?? chosen.map((price) => clamp(price, lowest, highest));
  const [low = lowest, high = highest] = prices;
  // The shop gives them in the currency of the products' prices.
  const texts = useFresh(() => prices.map((price) => currencyHelper(price)));
  const ends = useFresh(() => [lowest, highest].map((price) => currencyHelper(price)));

  const select = ([from = lowest, to = highest]: number[]) => {
    setMoved(undefined);
    onSelect(from, to);
  };
  /** Screen readers and keys move a marker by a twentieth of the way. */
  const nudge = (marker: number, step: number) => {
    const by = step * Math.ceil((highest - lowest) / 20);
    select(marker === 0 ? [clamp(low + by, lowest, high), high] : [low, clamp(high + by, low, highest)]);
  };
  return (
    <View {...direction} style={{ width: length }}>
      <PriceSlider
        animationType="timing"
        minimumValue={lowest}
        maximumValue={highest}
        step={1}
        value={prices}
        onSlidingStart={(values, marker) => setMoved({ marker, prices: values })}
        onValueChange={(values, marker) => setMoved({ marker, prices: values })}
        onSlidingComplete={select}
        renderAboveThumbComponent={
          showsEnds
            ? (marker) => (
                <ThemeText size="sm" style={styles.value}>
                  {texts[marker]}
                </ThemeText>
              )
            : undefined
        }
        containerStyle={custom.containerStyle}
        trackStyle={{ ...styles.track, ...custom.trackStyle }}
        minimumTrackStyle={{ ...styles.selected, ...custom.selectedStyle }}
        renderThumbComponent={(marker) => (
          <View
            {...markerProps((step) => nudge(marker, step))}
            accessibilityLabel={translate(markers[marker] ?? '')}
            aria-valuemin={lowest}
            aria-valuemax={highest}
            aria-valuenow={prices[marker]}
            aria-valuetext={texts[marker]}
            style={[
              styles.marker,
              custom.markerStyle,
              moved?.marker === marker && [styles.pressedMarker, custom.pressedMarkerStyle],
            ]}
          />
        )}
      />
      <View style={[styles.labels, custom.labelContainerStyle]}>
        {(showsEnds ? ends : texts).map((price, marker) => (
          <ThemeText key={markers[marker]} size="sm" style={custom.labelTextStyle}>
            {price}
          </ThemeText>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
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
  // In the middle above its marker, whatever its length.
  value: { width: 80, marginStart: -40, textAlign: 'center' },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
});
