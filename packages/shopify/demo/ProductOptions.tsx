import type { BlockViewProps } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { StyleSheet, View } from 'react-native';
import { useProductOptions } from '../hooks/options/useProductOptions';
import { Chip } from './Chip';
import { colors } from './look';

/** The sizes and other options of a product's page. */
export function ProductOptions({ blockData, pageDispatch, onAction }: BlockViewProps) {
  const { variationOptions, selectedOptions, isOptionAvailable, setOption, sizeChartUrl } = useProductOptions(
    { blockData, pageDispatch },
  );
  if (variationOptions.length === 0 && !sizeChartUrl) return null;
  return (
    <View style={styles.options}>
      {variationOptions.map(({ key, name, options }) => (
        <View key={key} style={styles.option}>
          <BaseText fontFamily="medium" color={colors.ink}>
            {name}
          </BaseText>
          <View style={styles.values}>
            {options.map(({ id, label, value }) => (
              <Chip
                key={id}
                label={label}
                isChosen={selectedOptions?.[key] === value}
                isDisabled={!isOptionAvailable(key, value)}
                onPress={() => setOption(key, value)}
              />
            ))}
          </View>
        </View>
      ))}
      {sizeChartUrl !== '' && (
        <Chip
          label="Size chart"
          onPress={() => void onAction?.({ action: 'OPEN_WEBVIEW', params: { url: sizeChartUrl } })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  options: { alignItems: 'flex-start', gap: 20, paddingTop: 24, paddingHorizontal: 24 },
  option: { gap: 10 },
  values: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
