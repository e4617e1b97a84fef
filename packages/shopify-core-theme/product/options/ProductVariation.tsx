import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { toList } from '@plovista/core/template/toList';
import { getAvailableOptions } from '@plovista/shopify/data/catalogue/availableOptions';
import { optionsOf } from '@plovista/shopify/hooks/options/choice';
import { useProductOptions } from '@plovista/shopify/hooks/options/useProductOptions';
import { View } from 'react-native';
import { OptionRow } from './OptionRow';

/** What a product can be chosen in, such as its sizes and colours. The page's variant follows. */
export function ProductVariation(props: BlockViewProps) {
  const { variationOptions, selectedOptions, isOptionAvailable, setOption, ...picker } =
    useProductOptions(props);
  const { product, scrollable, sizeChartUrl, sizeChartVariationNames } = picker;

  const shown = usePageState((state) => state.variant?.node);
  /** A link may have asked for what the product doesn't come in: then it is the variant on the page that would be bought. */
  const markedOf = ({ key, name, options }: (typeof variationOptions)[number]): string | undefined => {
    const chosen = selectedOptions?.[key];
    if (options.some(({ value }) => value === chosen)) return chosen;
    return shown?.availableForSale ? optionsOf(shown)[name] : undefined;
  };

  /** Whether a value can be bought in what is chosen above it: a colour in any size, a size in this colour. */
  const isLeft = (position: number, value: string): boolean => {
    const above = variationOptions.slice(0, position).map(({ key, name }) => [name, selectedOptions?.[key]]);
    const { name = '' } = variationOptions[position] ?? {};
    const userSelectedOptions = { ...Object.fromEntries(above), [name]: value };
    return Boolean(getAvailableOptions({ productData: product, userSelectedOptions })?.[name]);
  };

  return (
    <View>
      {variationOptions.map((variation, position) => {
        const { key, name, options } = variation;
        const marked = markedOf(variation);
        return (
          <OptionRow
            key={`options-${key}`}
            testID={`${props.clientId}-value-${key}`}
            name={name}
            values={options.map((option) => ({
              ...option,
              isSelected: option.value === marked,
              isAvailable: isOptionAvailable(name, option.value),
              isLeft: isLeft(position, option.value),
            }))}
            onChoose={(value) => setOption(key, value)}
            scrollable={scrollable}
            hasSizeChart={toList(sizeChartVariationNames ?? []).some((option) => option.name === name)}
            sizeChartUrl={sizeChartUrl}
          />
        );
      })}
    </View>
  );
}
