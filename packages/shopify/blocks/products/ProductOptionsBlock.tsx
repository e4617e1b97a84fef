import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { useProductOptions } from '../../hooks/options/useProductOptions';
import { ProductOptions } from '../../views/product/ProductOptions';

/** The sizes and other options of the page's product. */
export function ProductOptionsBlock(block: BlockViewProps) {
  const { variationOptions, selectedOptions, isOptionAvailable, setOption } = useProductOptions(block);
  return (
    <View>
      {variationOptions.map(({ key, name, options }) => (
        <ProductOptions
          key={key}
          name={name}
          options={options.map(({ id, value }) => ({ key: id, value }))}
          selectedOption={selectedOptions?.[key]}
          isOptionAvailable={(value) => isOptionAvailable(key, value)}
          setOption={({ value }) => setOption(key, value)}
        />
      ))}
    </View>
  );
}
