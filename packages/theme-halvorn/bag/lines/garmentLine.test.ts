import { describeLine, type GarmentLine, sizeOfLine, summaryOf } from './garmentLine';
import { linePrices } from './linePrices';
import { shippingDay } from './ShipByEstimate';

const ready = 'Product Type-ready-to-wear';

interface Garment {
  type: string;
  tags?: string[];
  title?: string;
  sku?: string;
  attributes?: Record<string, string>;
}

const lineOf = ({ type, tags = [], title = 'Navy', sku = 'A', attributes = {} }: Garment): GarmentLine => ({
  quantity: 1,
  attributes: Object.entries(attributes).map(([key, value]) => ({ key, value })),
  merchandise: { title, sku, product: { id: 'gid://shopify/Product/1', productType: type, tags } },
});

const design = { _customized_attributes: '{"attributes":[]}' };

test.each<[string, Garment, summary: string, controls: string[]]>([
  [
    'a designed shirt',
    { type: 'Shirt', attributes: { ...design, type: 'custom', '_Shirt Size?': 'M' } },
    'Custom  |  Navy  |  40  |  QTY: 1',
    ['VIEW CUSTOMISATIONS'],
  ],
  [
    'a shirt that can be designed',
    { type: 'Shirt', tags: ['Product type_Customisable'], attributes: { '_Shirt Size?': '9XL' } },
    '9XL  |  QTY: 1',
    ['ADD CUSTOMISATIONS'],
  ],
  ['a shirt that can not', { type: 'Shirt' }, 'QTY: 1', []],
  [
    'jeans, whose variant is a size',
    { type: 'Stretch Denim', title: '32', attributes: { type: 'standard', '_Size?': '32' } },
    'Standard  |  32  |  QTY: 1',
    ['ADD CUSTOMISATIONS'],
  ],
  [
    'a polo',
    { type: 'T-Shirts', tags: [ready], title: 'Navy / L', attributes: { type: 'READY_TO_WEAR' } },
    'Navy  |  L  |  QTY: 1',
    ['EDIT SIZE'],
  ],
  [
    'a polo with a monogram',
    { type: 'T-Shirts', tags: [ready], title: 'Navy / L', attributes: design },
    'Navy  |  L  |  QTY: 1',
    ['VIEW CUSTOMISATIONS'],
  ],
  [
    'a polo that came as a gift',
    { type: 'T-Shirts', tags: [ready], title: 'Navy / L', attributes: { plovista_free_gift: 'Free Gift' } },
    'Navy  |  L  |  QTY: 1',
    [],
  ],
  ['a gift card', { type: 'Gift Card', title: '₹1000' }, 'QTY: 1', []],
  [
    'a gift card for somebody',
    { type: 'Gift Card', title: '₹1000', attributes: { 'Recipient email': 'a@b.example' } },
    'QTY: 1',
    ['VIEW DETAILS'],
  ],
  ['a home visit', { type: 'Service', sku: 'ZELMO' }, 'QTY: 1', ['VIEW APPOINTMENT DETAILS']],
])('%s', (_, garment, summary, controls) => {
  const line = lineOf(garment);
  expect(summaryOf(line)).toBe(summary);
  expect(describeLine(line).controls).toEqual(controls);
});

test('a line is in the size that it was ordered in, whatever the customer has picked since', () => {
  const fitProfiles = { type: 'CUSTOM' } as NonNullable<Parameters<typeof sizeOfLine>[1]>['fitProfiles'];
  const pickedSince = { size: 'L', fitProfiles };
  const shirt = lineOf({ type: 'Shirt', attributes: { type: 'standard', '_Shirt Size?': 'M' } });
  expect(summaryOf(shirt, pickedSince)).toBe('Standard  |  Navy  |  40  |  QTY: 1');
  expect(sizeOfLine(shirt, pickedSince)).toBe('40');
  expect(summaryOf(lineOf({ type: 'Shirt' }), pickedSince)).toBe('Custom  |  Navy  |  42  |  QTY: 1');
  expect(sizeOfLine(lineOf({ type: 'Chinos' }), { ...pickedSince, size: '32' })).toBe('32');
});

const priced = { onSale: false, hasDiscount: false, quantity: 2, variant: { price: { amount: '1250.0' } } };

test.each([
  [{}, '₹ 2500', { total: '₹2500' }],
  [{ onSale: true }, '₹2500.00', { total: '₹2500' }],
  [{ hasDiscount: true }, '₹2,249.50', { total: '₹2249.50', before: '2500' }],
  [{}, '$ 30', { total: '$ 30' }],
])('a line that is %j and costs %s', (reduced, text, prices) => {
  expect(linePrices({ ...priced, ...reduced, lineItemSubTotalPriceWithCurrency: text })).toEqual(prices);
});

test.each([
  [undefined, '2nd March'],
  ['', '2nd March'],
  ['2.9', '3rd March'],
  ['10', '11th March'],
  ['21', '22nd March'],
  ['31', '1st April'],
  ['soon', ''],
])('what takes %p days leaves on the %s', (days, text) => {
  jest.useFakeTimers({ now: new Date(2031, 2, 1, 23) });
  expect(shippingDay(days)).toBe(text);
  jest.useRealTimers();
});
