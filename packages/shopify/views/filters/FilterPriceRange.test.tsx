import { fireEvent, render, screen } from '@testing-library/react-native';
import { shopConfig } from '../../data/shop/shopConfig';
import { createFilterStore, ShopifyFilterProvider } from '../../hooks/filters/filterStore';
import { useFilterOptions } from '../../hooks/filters/useFilterOptions';
import { FilterPriceRange } from './FilterPriceRange';

const store = createFilterStore()();
const filter = (min: number, max: number, more = {}) => ({
  id: 'price',
  values: [{ id: 'price', input: JSON.stringify({ price: { min, max } }), ...more }],
});

function Prices({ item }: { item: ReturnType<typeof filter> }) {
  const { selectFilter } = useFilterOptions();
  return <FilterPriceRange item={item} filterKey="price" selectFilter={selectFilter} />;
}

const draw = (item: ReturnType<typeof filter>) =>
  render(
    <ShopifyFilterProvider createStore={() => store}>
      <Prices item={item} />
    </ShopifyFilterProvider>,
  );

test('a marker that was moved narrows the prices, as far as the other one', () => {
  shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
  draw(filter(0, 10_000, { availableMin: 100, availableMax: 900 }));
  const move = (name: string, actionName: string) =>
    fireEvent(screen.getByLabelText(name), 'accessibilityAction', { nativeEvent: { actionName } });
  const chosen = () => store.getState().getSelectedFilters().price?.price;
  move('Highest price', 'decrement');
  expect(chosen()).toEqual({ type: 'PRICE_RANGE', min: 100, max: 860 });
  move('Lowest price', 'increment');
  expect(chosen()).toEqual({ type: 'PRICE_RANGE', min: 140, max: 860 });
  expect(screen.getByText('₹ 860')).toBeOnTheScreen();
  expect(screen.getByLabelText('Lowest price')).toHaveAccessibilityValue({ text: '₹ 140' });
});

test('with one price there is nothing to choose', () => {
  draw(filter(500, 500));
  expect(screen.toJSON()).toBeNull();
});
