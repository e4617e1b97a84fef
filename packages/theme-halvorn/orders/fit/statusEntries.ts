import type { OrderStatusRecord } from '../status/apiProductStatus';
import { findStatusRecord, type GarmentLine } from '../status/statusRecords';

/** A line of an order with what the retailer knows of the garment on it. */
export interface ProductStatusEntry extends OrderStatusRecord {
  node: GarmentLine;
  /** Names the garment when its fit is confirmed. */
  confirmId?: string | number;
}

export const joinStatus = (
  lines: readonly { node: GarmentLine }[],
  records: readonly OrderStatusRecord[],
): ProductStatusEntry[] =>
  lines.flatMap((line) => {
    const record = findStatusRecord(records, line.node);
    return record ? [{ ...line, ...record, confirmId: record.id }] : [];
  });

const withShopper = ['shipped', 'delivered', 'ready at store'];

/** The garments whose fit the shopper can tell, and has not told yet. */
export const awaitingFit = (entries: readonly ProductStatusEntry[]): ProductStatusEntry[] =>
  entries.filter(
    ({ isTrial, isTrialConfirmed, status = '' }) =>
      isTrial === true && !isTrialConfirmed && withShopper.includes(status.toLowerCase()),
  );
