import { isRecord } from '@plovista/platform/isRecord';

/** A discount code of a bag. */
export interface BagCoupon {
  code: string;
  /** Whether it does something for the bag. The shop keeps those that don't, too. */
  applicable: boolean;
  percentage?: number;
}

/** Pages give codes as the older checkout has them, with automatic discounts among them, or as carts do. */
function readEntry(entry: unknown): BagCoupon[] {
  const record = isRecord(entry) && isRecord(entry.node) ? entry.node : entry;
  if (!isRecord(record) || typeof record.code !== 'string') return [];
  if (record.__typename && record.__typename !== 'DiscountCodeApplication') return [];
  const percentage = isRecord(record.value) ? record.value.percentage : undefined;
  return [
    {
      code: record.code,
      applicable: record.applicable === true,
      percentage: typeof percentage === 'number' ? percentage : undefined,
    },
  ];
}

/** The code that is in force, or else the first that the bag has. */
export function readCoupon(discounts: unknown): BagCoupon | undefined {
  const coupons =
    isRecord(discounts) || Array.isArray(discounts) ? Object.values(discounts).flatMap(readEntry) : [];
  return coupons.find(({ applicable }) => applicable) ?? coupons[0];
}
