import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { groupLabel, valueLabel } from './filterLabels';

test.each([
  ['COUNTRY OF ORIGIN', 'Country Of Origin'],
  ['ready-to-wear', 'Ready-To-Wear'],
  ['Ready-to-Ship Shirt Size', 'Size'],
  ['ready-to-ship shirt size', 'Ready-To-Ship Shirt Size'],
])('a group called "%s" is shown as "%s"', (label, shown) => {
  expect(groupLabel({ id: 'group', label, values: [] })).toBe(shown);
});

test.each([
  ['Colour', '01_Navy', 'Navy'],
  ['Colour', 'Navy-Blue', 'Navy-Blue'],
  ['Mill', '02-Thomas Mason', 'Thomas Mason'],
  ['Country of Origin', 'Italy_North', 'Italy_North'],
  ['Price', '*-1999', 'Under ₹1999'],
  ['Price', '5000-*', 'Above ₹5000'],
  ['Price', '03_1000-1999', '₹1000 - ₹1999'],
  ['Price', 'On request', 'On request'],
])('in the group "%s" the value "%s" reads "%s"', (group, label, shown) => {
  expect(valueLabel({ id: 'group', label: group, values: [] }, { label })).toBe(shown);
});

test('prices are in the currency that the shopper reads those of the products in', () => {
  addFilter('plovista-shopify-price-data', 'test', ({ amount }) => ({
    amount: Number(amount) / 100,
    currency: '$',
  }));
  const label = valueLabel({ id: 'group', label: 'Price', values: [] }, { label: '1000-1999' });
  defaultHooks.removeFilter('plovista-shopify-price-data', 'test');
  expect(label).toBe('$ 10 - $ 19.99');
});
