import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';

/** One garment of an order. `sorting` counts those of a SKU from 1, as the retailer's order module does. */
export interface UnitLine extends OrderLine {
  sorting: number;
}

interface Money {
  amount: string;
}

/** One of several equal parts, in whole hundredths that add up to the amount. */
function shareOf<M extends Money>(money: M, index: number, count: number): M {
  const total = Math.round(Number(money.amount) * 100);
  const upTo = (parts: number) => Math.round((total * parts) / count);
  return { ...money, amount: String((upTo(index + 1) - upTo(index)) / 100) };
}

function unitOf(line: OrderLine, index: number, count: number): OrderLine {
  const share = <M extends Money>(money: M) => shareOf(money, index, count);
  const { originalTotalPrice, discountedTotalPrice, discountAllocations } = line;
  return {
    ...line,
    quantity: 1,
    currentQuantity: 1,
    ...(originalTotalPrice && { originalTotalPrice: share(originalTotalPrice) }),
    ...(discountedTotalPrice && { discountedTotalPrice: share(discountedTotalPrice) }),
    ...(discountAllocations && {
      discountAllocations: discountAllocations.map((discount) => ({
        ...discount,
        allocatedAmount: share(discount.allocatedAmount),
      })),
    }),
  };
}

/** A line for each garment, with its part of what its own line cost. */
export function splitLines(lines: { node: OrderLine }[]): { node: UnitLine }[] {
  const counts = new Map<string, number>();
  return lines.flatMap(({ node: line }) => {
    const { quantity = 1, variant } = line;
    const sku = variant?.sku ?? '';
    const before = counts.get(sku) ?? 0;
    counts.set(sku, before + quantity);
    return Array.from({ length: quantity }, (_, index) => ({
      node: { ...unitOf(line, index, quantity), sorting: before + index + 1 },
    }));
  });
}
