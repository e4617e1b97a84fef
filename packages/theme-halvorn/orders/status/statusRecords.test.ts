/*
 * Checks how the retailer's records are counted and sorted, and how one is matched to a line: by
 * place within the SKU, or by time for the online store.
 */
import type { OrderStatusRecord } from './apiProductStatus';
import { findStatusRecord, type GarmentLine, sortStatusRecords } from './statusRecords';

test('garments are counted as they were told, and listed as the retailer wants them', () => {
  const told = [
    { id: 'A', sku: 'X', param: 2 },
    { id: 'B', sku: 'X', param: 1 },
    { id: 'C', sku: 'Y', param: 3 },
  ];
  // Counting comes before sorting: A is told first and gets 1, B gets 2, and only then does B's
  // lower `param` put it in front.
  const listed = sortStatusRecords(told).map(({ id, sorting }) => `${id}${sorting}`);
  expect(listed).toEqual(['B2', 'A1', 'C1']);
});

const line = (fields: object): GarmentLine => ({
  variant: { sku: 'X' } as GarmentLine['variant'],
  customAttributes: [],
  ...fields,
});
const bought = (...times: string[]) =>
  line({ sorting: 1, customAttributes: times.map((value) => ({ key: '_timestamp', value })) });
const online = (timestamp?: string | number): OrderStatusRecord => ({
  store: 'Ririz Uzeviz',
  sku: 'X',
  timestamp,
  sorting: 1,
});

// In the last two cases, a line with attributes but no `_timestamp` has no time and matches a
// record without one, whereas a line with no attributes counts as time 0.
test.each<[string, OrderStatusRecord, GarmentLine, boolean]>([
  ['the same place within its SKU', { sku: 'X', sorting: 2 }, line({ sorting: 2 }), true],
  ['another place', { sku: 'X', sorting: 1 }, line({ sorting: 2 }), false],
  ['another SKU', { sku: 'Y', sorting: 2 }, line({ sorting: 2 }), false],
  ['the same time, as a number', online(1700), bought('1700'), true],
  ['the last of several times', online('2'), bought('1', '2'), true],
  ['another time', online('1'), bought('2'), false],
  ['no time on either side', online(), line({ customAttributes: [{ key: 'type', value: 'custom' }] }), true],
  ['a time of 0 for a line that says nothing', online(0), line({}), true],
])('a record belongs to a line by %s', (_, record, garment, belongs) => {
  expect(findStatusRecord([record], garment) === record).toBe(belongs);
});
