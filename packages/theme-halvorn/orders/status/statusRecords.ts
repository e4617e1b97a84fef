import { isRecord } from '@plovista/platform/isRecord';
import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { type OrderStatusRecord, onlineStore } from './apiProductStatus';

/** A line of an order as its page holds it: one garment, counted within its SKU unless the order came undivided. */
export type GarmentLine = OrderLine & { sorting?: number };

const text = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

const mark = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? value : undefined);

/** The records in an answer of the order module. What is of another kind than screens show is left out. */
export const readStatusRecords = (data: unknown): OrderStatusRecord[] =>
  (Array.isArray(data) ? data : []).filter(isRecord).map((record) => ({
    ...record,
    id: mark(record.id),
    store: text(record.store),
    sku: text(record.sku),
    timestamp: mark(record.timestamp),
    param: Number(record.param ?? Number.NaN),
    status: text(record.status),
    hexCode: text(record.hexCode),
    trackingUrl: text(record.trackingUrl),
    message: text(record.message),
    awbNo: text(record.awbNo),
    shippingDate: text(record.shippingDate),
    isTrial: record.isTrial === true,
    isTrialConfirmed: record.isTrialConfirmed === true,
    customizedAttributes: Array.isArray(record.customizedAttributes) ? record.customizedAttributes : [],
  }));

/** Counts the garments of each SKU in the order in which they were told, and sorts them as the retailer lists them. */
export function sortStatusRecords(records: readonly OrderStatusRecord[]): OrderStatusRecord[] {
  const counts = new Map<string | undefined, number>();
  const counted = records.map((record) => {
    const sorting = (counts.get(record.sku) ?? 0) + 1;
    counts.set(record.sku, sorting);
    return { ...record, sorting };
  });
  const place = ({ param }: OrderStatusRecord) => Number(param ?? Number.NaN);
  return counted.sort((a, b) => place(a) - place(b) || a.sorting - b.sorting);
}

type Mark = string | number | null | undefined;

/** A number equals its text. */
const isSame = (a: Mark, b: Mark): boolean =>
  a == null || b == null
    ? a == null && b == null
    : typeof a === 'number' || typeof b === 'number'
      ? Number(a) === Number(b)
      : a === b;

function timeOf({ customAttributes = [] }: OrderLine): Mark {
  if (customAttributes.length === 0) return 0;
  return customAttributes.findLast(({ key }) => key === '_timestamp')?.value;
}

/** What the retailer knows of the garment on a line. */
export const findStatusRecord = (
  records: readonly OrderStatusRecord[],
  line: GarmentLine,
): OrderStatusRecord | undefined =>
  records.find(
    ({ sku, store, timestamp, sorting }) =>
      sku === line.variant?.sku &&
      (store === onlineStore ? isSame(timestamp, timeOf(line)) : isSame(sorting, line.sorting)),
  );
