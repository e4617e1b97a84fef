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

  /** Whether a value can be bought in what is chosen above it: a colour in any size, a size in this colour. */
  const isLeft = (position: number, value: string): boolean => {
    const above = variationOptions.slice(0, position).map(({ key, name }) => [name, selectedOptions?.[key]]);
    const { name = '' } = variationOptions[position] ?? {};
    const userSelectedOptions = { ...Object.fromEntries(above), [name]: value };
    return Boolean(getAvailableOptions({ productData: product, userSelectedOptions })?.[name]);
  };

  return (
    <View>
      {variationOptions.map(({ key, name, options }, position) => (
        <OptionRow
          key={`options-${key}`}
          testID={`${props.clientId}-value-${key}`}
          name={name}
          values={options.map((option) => ({
            ...option,
            isSelected: selectedOptions?.[key] === option.value,
            isAvailable: isOptionAvailable(name, option.value),
            isLeft: isLeft(position, option.value),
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
