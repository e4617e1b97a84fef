/*
 * Draws one picker for each option of a product, and a chip that opens the size chart in a web
 * view. Choices are not kept here: the hook supplies the selected values and receives each change.
 * The kit's picker is imported under another name because this component is itself called
 * ProductOptions.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { ProductOptions as OptionPicker } from '@plovista/ui/product/ProductOptions';
import { StyleSheet, View } from 'react-native';
import { useProductOptions } from '../hooks/options/useProductOptions';
import { Chip } from './Chip';

/** The sizes and other options of a product's page. */
export function ProductOptions({ blockData, pageDispatch, onAction }: BlockViewProps) {
  // An option is addressed by its key, while name is for display. Picking "M" in the option with
  // key "size" calls setOption("size", "M"), and availability is asked with the same pair.
  const { variationOptions, selectedOptions, isOptionAvailable, setOption, sizeChartUrl } = useProductOptions(
    { blockData, pageDispatch },
  );
  // A product with neither options nor a size chart takes no room at all, not even the padding.
  if (variationOptions.length === 0 && !sizeChartUrl) return null;
  return (
    <View style={styles.options}>
      {variationOptions.map(({ key, name, options }) => (
        <OptionPicker
          key={key}
          name={name}
          options={options.map(({ id, value }) => ({ key: id, value }))}
          selectedOption={selectedOptions?.[key]}
          isOptionAvailable={(value) => isOptionAvailable(key, value)}
          setOption={({ value }) => setOption(key, value)}
        />
      ))}
      {sizeChartUrl !== '' && (
        <View style={styles.sizeChart}>
          <Chip
            label="Size chart"
            onPress={() => void onAction?.({ action: 'OPEN_WEBVIEW', params: { url: sizeChartUrl } })}
          />
        </View>
      )}
    </View>
  );
}

// The kit's views leave less room at their sides than this page does.
const styles = StyleSheet.create({
  options: { paddingTop: 12, paddingStart: 8 },
  sizeChart: { alignItems: 'flex-start', paddingTop: 12, paddingStart: 16 },
});
