import { createFilterStore, ShopifyFilterProvider } from '@plovista/shopify/hooks/filters/filterStore';
import { useFilterOptions } from '@plovista/shopify/hooks/filters/useFilterOptions';
import { FilterPriceRange } from '@plovista/shopify/views/filters/FilterPriceRange';
import { ProductOptions } from '@plovista/shopify/views/product/ProductOptions';
import { useCountdown } from '@plovista/ui/countdown/useCountdown';
import { OfferCarousal } from '@plovista/ui/offers/OfferCarousal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { View } from 'react-native';

const colors = ['Navy', 'Sand', 'Sage', 'Washed indigo from Ahmedabad', 'Ink'];
const prices = { id: 'price', values: [{ id: 'price', input: '{"price":{"min":490,"max":24990}}' }] };

const Prices = () => {
  const { selectFilter } = useFilterOptions();
  return <FilterPriceRange item={prices} filterKey="price" selectFilter={selectFilter} />;
};

/** Offers, what is left of them, and choices among products. */
export function Offers() {
  const [end] = useState(() => Date.now() + 90_000_000);
  const [, , , , timeLeft] = useCountdown(end);
  const [color, setColor] = useState('Navy');
  return (
    <View style={{ gap: 20, backgroundColor: '#FFFFFF' }}>
      <OfferCarousal />
      <ThemeText style={{ paddingHorizontal: 16 }}>{timeLeft}</ThemeText>
      <ProductOptions
        name="Color"
        options={colors.map((value) => ({ key: value, value }))}
        selectedOption={color}
        isOptionAvailable={(value) => value !== 'Sage' && !value.startsWith('Washed')}
        setOption={({ value }) => setColor(value)}
      />
      <ShopifyFilterProvider createStore={createFilterStore()}>
        <Prices />
      </ShopifyFilterProvider>
    </View>
  );
}
