import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { SortOption } from '@plovista/shopify/data/catalogue/sorting';
import { applyMappings, type FilterMapping } from './applyMappings';

/** A flag that is missing leaves the matter to others. */
interface FilterSettings {
  filter_mappings?: (FilterMapping | null)[];
  hide_empty_filters?: unknown;
  enable_empty_filters?: unknown;
  disable_live_filter?: unknown;
  sort_mappings?: SortOption[];
  show_sort_in_search?: unknown;
  search_sort_mappings?: SortOption[];
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'advanced-filter-customization': FilterSettings;
  }
}

function sortOptions(settings: FilterSettings, received: SortOption[], context: unknown): SortOption[] {
  const { sort_mappings = [], show_sort_in_search, search_sort_mappings = [] } = settings;
  const isSearch = isRecord(context) && context.type === 'search';
  if (sort_mappings.length > 0 && (!isSearch || show_sort_in_search === true)) return sort_mappings;
  return isSearch && search_sort_mappings.length > 0 ? search_sort_mappings : received;
}

export function activateFilters(settings: FilterSettings): void {
  const { filter_mappings, hide_empty_filters, enable_empty_filters, disable_live_filter } = settings;
  const hasSetting = (key: keyof FilterSettings) => Object.hasOwn(settings, key);

  addFilter('plovista-available-filters', 'plovista-color-swatches', (groups) =>
    applyMappings(groups, filter_mappings),
  );
  if (hasSetting('hide_empty_filters'))
    addFilter('shopify-hide-empty-filters', 'advance-filter-hide', () => hide_empty_filters);
  if (hasSetting('enable_empty_filters'))
    addFilter('shopify-disable-empty-filters', 'advance-filter-disable', () => enable_empty_filters !== true);
  if (hasSetting('disable_live_filter'))
    addFilter('shopify-disable-live-filters', 'advance-filter-live', () => disable_live_filter);

  // Search services, which know their own orders, answer after it.
  addFilter(
    'shopify-custom-sort-options',
    'advance-filter-customization',
    (received, context) => sortOptions(settings, received ?? [], context),
    9,
  );
}

/** Lets the shop say how filters and orders of product lists show, wherever these come from. */
export const filterCustomization: PluginRecord<'advanced-filter-customization'> = {
  id: 'advanced-filter-customization',
  name: 'Advanced filter customization',
  activate: (entry) => activateFilters(entry?.settings ?? {}),
};
