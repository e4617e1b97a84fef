import { CurrencyFormatter, rewritePrice } from './rupees';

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

test.each([
  ['₹ 2,499.50', '₹2500'],
  ['INR 2499.0', '₹2499'],
  ['$ 30', '$ 30'],
  [undefined, ''],
])('a price of %p is written %p', (price, text) => {
  expect(rewritePrice(price)).toBe(text);
});
