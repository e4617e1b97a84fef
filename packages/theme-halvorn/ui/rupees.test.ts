import { CurrencyFormatter } from './rupees';

test.each([
  ['', ''],
  [undefined, ''],
  ['on request', ''],
  ['₹1,299', '₹1,299'],
  ['1299.5', '₹1,299.50'],
  ['4990.0', '₹4,990'],
  [123456, '₹1,23,456'],
])('%p reads %p', (amount, text) => {
  expect(CurrencyFormatter(amount)).toBe(text);
});
