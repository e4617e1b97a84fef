import { applyFilters } from '@plovista/core/hooks/bus';
import type { FilterKind } from './filterKind';
import { HiddenFilterDefault } from './HiddenFilterDefault';
import { ListFilter } from './ListFilter';
import { PriceRangeFilter } from './PriceRangeFilter';
import { SwatchFilter } from './SwatchFilter';

type FilterKinds = Record<string, FilterKind | undefined>;

/** How the values of a group are chosen, by the group's type. */
const filterKindTable: FilterKinds = {
  LIST: ListFilter,
  PRICE_RANGE: PriceRangeFilter,
  COLOR_SWATCH: SwatchFilter,
  HIDDEN: HiddenFilterDefault,
  BOOLEAN: ListFilter,
};

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-filter-components': (kinds: FilterKinds) => FilterKinds;
  }
}

/** The table with what plug-ins add to it. */
export const readFilterKinds = () => applyFilters('shopify-filter-components', { ...filterKindTable });
