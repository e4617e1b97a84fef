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
