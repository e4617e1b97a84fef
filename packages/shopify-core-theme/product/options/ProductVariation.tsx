import type { BlockViewProps } from '@plovista/app/types';
import { toList } from '@plovista/core/template/toList';
import { getAvailableOptions } from '@plovista/shopify/data/cart/availableOptions';
import { useProductOptions } from '@plovista/shopify/hooks/options/useProductOptions';
import { View } from 'react-native';
import { OptionRow } from './OptionRow';

/** What a product can be chosen in, such as its sizes and colours. The page's variant follows. */
export function ProductVariation(props: BlockViewProps) {
  const { variationOptions, selectedOptions, isOptionAvailable, setOption, ...picker } =
    useProductOptions(props);
  const { product, scrollable, sizeChartUrl, sizeChartVariationNames } = picker;

  /** Whether some variant with this value and the rest of the choice can be bought. */
  const isLeft = (option: string, value: string): boolean => {
    const userSelectedOptions = { ...selectedOptions, [option]: value };
    return Boolean(getAvailableOptions({ productData: product, userSelectedOptions })?.[option]);
  };

  return (
    <View>
      {variationOptions.map(({ key, name, options }) => (
        <OptionRow
          key={`options-${key}`}
          testID={`${props.clientId}-value-${key}`}
          name={name}
          values={options.map((option) => ({
            ...option,
            isSelected: selectedOptions?.[key] === option.value,
            isAvailable: isOptionAvailable(name, option.value),
            isLeft: isLeft(name, option.value),
          }))}
          onChoose={(value) => setOption(key, value)}
          scrollable={scrollable}
          hasSizeChart={toList(sizeChartVariationNames ?? []).some((option) => option.name === name)}
          sizeChartUrl={sizeChartUrl}
        />
      ))}
    </View>
  );
}
