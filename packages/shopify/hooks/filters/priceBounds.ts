import type { PriceBounds } from './filterStore';
import type { FilterGroup } from './types';

/** The API tells a list's lowest and highest price in the filter that would take both in. */
function readPrices(input = ''): Partial<PriceBounds> {
  try {
    const filter: { price?: Partial<PriceBounds> } = JSON.parse(input);
    return filter.price ?? {};
  } catch {
    return {};
  }
}

/** Between which prices a slider moves. Search services also say how far the prices reach that are left. */
export function readPriceBounds(
  group?: Pick<FilterGroup, 'values'>,
  usual = { min: 0, max: 10_000 },
): PriceBounds {
  const value = group?.values?.[0];
  const { availableMin, availableMax } = (value ?? {}) as Partial<PriceBounds>;
  return { ...usual, ...readPrices(value?.input), availableMin, availableMax };
}
