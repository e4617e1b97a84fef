import { type ProductFilter, parseRecord } from '@plovista/shopify/data/fields/filters';
import compact from 'lodash/compact';
import type { AppliedFilter, OfferedFilter } from './filterStore';

/** What the shop's API takes for a choice. Of a filter that is not among the offered ones it takes nothing. */
export const converToShopifyParams = (
  appliedFilters: Record<string, AppliedFilter>,
  filters: OfferedFilter[],
): ProductFilter[] =>
  Object.entries(appliedFilters).flatMap(([filterId, applied]): ProductFilter[] => {
    const type = filters.find(({ id }) => id === filterId)?.type;
    if (type === 'PRICE_RANGE') return [{ price: applied }];
    if (type !== 'LIST') return [];
    const ticks = Object.values(applied).flatMap((tick) =>
      typeof tick === 'object' && tick.state ? [parseRecord(tick.value)] : [],
    );
    return compact(ticks);
  });
