/*
 * Registers the handlers that let a search service answer product lists, filters and sort orders,
 * after taking in the settings they read.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { answerFilters, answerProducts, answerSortOptions } from './answers';
import { settingsSearchTap } from './settings';

const id = 'searchtap';

function activateFilters(): void {
  addFilter('shopify-custom-products-response', id, answerProducts);
  addFilter('shopify-custom-filters-response', id, answerFilters);
  // After every other service's orders.
  addFilter('shopify-custom-sort-options', id, answerSortOptions, 99);
}

/** Has a search service answer searches. */
export const searchTap: PluginRecord<typeof id> = {
  id,
  name: 'Search Tap',
  activate(entry) {
    // An entry without settings leaves those already held in place.
    if (entry?.settings) settingsSearchTap.setSettings(entry.settings);
    activateFilters();
  },
};
