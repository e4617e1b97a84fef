import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { priceOf, recipientOf, summaryOf } from './orderLine';

const line = (title: string, productType: string, attributes: Record<string, string> = {}, more = {}) =>
  ({
    quantity: 1,
    variant: { title, product: { productType, tags: [] }, ...more },
    customAttributes: Object.entries(attributes).map(([key, value]) => ({ key, value })),
  }) as unknown as OrderLine;

const ready = (productType: string) => ({ product: { productType, tags: ['Product Type-ready-to-wear'] } });

test.each([
  [line('M / Blue', 'Shirt', {}, ready('Shirt')), 'M | Blue | QTY: 1'],
  [line('One / Two', 'Service', {}, { ...ready('Service'), sku: 'ZELMO' }), 'QTY: 1'],
  [line('White', 'Shirt', { type: 'custom', '_Shirt Size?': 'm' }), 'Custom  |  M  |  QTY: 1'],
  [
    line('Navy', 'Chinos', { type: 'READY_TO_WEAR', '_Size?': '32' }),
    'ReadyToWear  |  Navy |  32  |  QTY: 1',
  ],
  [line('Navy / 32', 'Chinos', { type: 'standard', plovista_free_gift: '1' }), 'Navy |  32  |  QTY: 1'],
  [line('Default Title', 'Chinos'), 'QTY: 1'],
  [line('Default Title', 'Ties', {}, { title: 'Default Title', ...ready('Ties') }), 'QTY: 1'],
  [line('₹2500', 'Gift Card'), 'QTY: 1'],
])('a garment in words %#', (garment, words) => {
  expect(summaryOf(garment)).toBe(words);
});

test.each([
  ['what is off the whole order comes off the line', 2490, 1990, [200], 1790],
  ['what is off the line already does not come off again', 1000, 900, [66.67, 33.33], 900],
  ['nothing is off', 5980, 5980, [], 5980],
])('%s', (_, before, total, off, price) => {
  const amount = (value: number) => ({ amount: String(value), currencyCode: 'INR' });
  const discounted = {
    quantity: 2,
    originalTotalPrice: amount(before),
    discountedTotalPrice: amount(total),
    discountAllocations: off.map((value) => ({ allocatedAmount: amount(value) })),
  } as unknown as OrderLine;
  expect(priceOf(discounted)).toBe(price);
});

test('a recipient that can’t be read is none', () => {
  const attributes = (value: string) => [{ key: '_recipient_attributes', value }];
  expect(recipientOf(attributes('{'))).toBeUndefined();
  expect(recipientOf(attributes('[{"attributeName":"Message","values":"Hi"}]'))).toEqual([
    { key: 'Message', value: 'Hi' },
  ]);
});
