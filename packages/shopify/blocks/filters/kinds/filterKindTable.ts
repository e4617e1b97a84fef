import { applyFilters } from '@plovista/core/hooks/bus';
import type { FilterKind } from './filterKind';
import { HiddenFilterDefault } from './HiddenFilterDefault';
import { ListFilter } from './ListFilter';
import { PriceRangeFilter } from './PriceRangeFilter';
import { SwatchFilter } from './SwatchFilter';

/** How the values of a group are chosen, by the group's type. */
const filterKindTable: Record<string, FilterKind | undefined> = {
  LIST: ListFilter,
  PRICE_RANGE: PriceRangeFilter,
  COLOR_SWATCH: SwatchFilter,
  HIDDEN: HiddenFilterDefault,
  BOOLEAN: ListFilter,
};

/** The table with what plug-ins add to it. */
export const readFilterKinds = () => applyFilters('shopify-filter-components', { ...filterKindTable });
