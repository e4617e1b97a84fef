import { readPriceBounds } from '@plovista/shopify/hooks/filters/priceBounds';
import { PriceRange } from '@plovista/shopify/views/filters/PriceRange';
import { type OfferedFilter, useFilterStore } from './filterStore';

const usual = { min: 0, max: 1500 };

/** Narrows a list to prices between two markers. */
export function PriceFilter({ filter }: { filter: OfferedFilter }) {
  const { min, max } = readPriceBounds(filter, usual);
  const chosen = useFilterStore((state) => state.appliedFilters[filter.id]);
  const setAppliedFilter = useFilterStore((state) => state.setAppliedFilter);
  if (min >= max) return null;
  return (
    <PriceRange
      lowest={min}
      highest={max}
      chosen={[Number(chosen?.min) || min, Number(chosen?.max) || max]}
      onSelect={(low, high) => setAppliedFilter(filter.id, { min: low, max: high })}
      length="100%"
      showsEnds
    />
  );
}
