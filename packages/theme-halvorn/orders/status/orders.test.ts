/*
 * Checks how the lines of an order are divided into single garments. The first test reads a whole
 * order through the shop's client, under different answers of the order module; the second calls
 * `splitLines` directly to check counting and money.
 */
import { openShop } from '@plovista/shopify/testing/openShop';
import { setSettings } from '../../settings';
import { activateOrders } from '../activateOrders';
import { onlineStore } from './apiProductStatus';
import { splitLines, type UnitLine } from './splitLines';

const shop = openShop();

beforeAll(activateOrders);
// Set before each test, since one case below empties the settings.
beforeEach(() =>
  setSettings({
    order_product_status_domain_url: 'https://orders.example',
    order_product_status_token: '00112233445566778899aabbccddeeff',
  }),
);

async function readLines() {
  // Two shirts on one line, and a pair of trousers.
  const order = shop.records.orders.find(({ lines }) => lines.some(({ quantity }) => quantity === 2));
  const { data } = await shop.client().orderById({ orderId: order?.id });
  const lines = (data.data?.node?.lineItems?.edges ?? []) as { node: Partial<UnitLine> }[];
  return lines.map(({ node }) => `${node.quantity} ${node.variant?.product?.productType} ${node.sorting}`);
}

/**
 * An undivided line has no `sorting`, hence "undefined". Divided, the count starts again at 1 for
 * the trousers, which have a SKU of their own.
 */
const whole = ['2 Shirt undefined', '1 Dress Pants undefined'];
const units = ['1 Shirt 1', '1 Shirt 2', '1 Dress Pants 1'];
const reply = (data: object[]) => ({ match: 'ProductStatus', status: 200, body: { success: true, data } });

test.each<[string, () => unknown, string[]]>([
  ['shows each garment', () => {}, units],
  [
    'of the online store stays as it is',
    () => shop.backend.faults.push(reply([{ store: onlineStore }])),
    whole,
  ],
  [
    'shows with the order module down',
    () => shop.backend.faults.push({ match: 'ProductStatus', status: 503 }),
    units,
  ],
  ['shows where no order module is named', () => setSettings({}), units],
])('an order %s', async (_name, prepare, expected) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Must come before the reading, during which the order is divided.
  prepare();
  expect(await readLines()).toEqual(expected);
});

test('garments of one SKU are counted over its lines, and share what each line cost', () => {
  const inr = (amount: string) => ({ amount, currencyCode: 'INR' as const });
  const variant = { sku: 'SHC-1' } as UnitLine['variant'];
  const line = (quantity: number, total: string, note: string) => ({
    node: {
      quantity,
      currentQuantity: quantity,
      variant,
      customAttributes: [{ key: 'note', value: note }],
      originalTotalPrice: inr(total),
      discountedTotalPrice: inr(total),
      discountAllocations: [{ allocatedAmount: inr('100.0') }] as UnitLine['discountAllocations'],
    },
  });
  // The second line continues the count at 2. Its 1000.00 is cut at the rounded running totals
  // 333.33, 666.67 and 1000.00, which makes parts of 333.33, 333.34 and 333.33; the discount of
  // 100.00 is cut likewise.
  const shown = splitLines([line(1, '900.0', 'a'), line(3, '1000.0', 'b')]).map(({ node }) => [
    node.sorting,
    node.customAttributes?.[0]?.value,
    node.discountedTotalPrice?.amount,
    node.discountAllocations?.[0]?.allocatedAmount.amount,
  ]);
  expect(shown).toEqual([
    [1, 'a', '900', '100'],
    [2, 'b', '333.33', '33.33'],
    [3, 'b', '333.34', '33.34'],
    [4, 'b', '333.33', '33.33'],
  ]);
});
