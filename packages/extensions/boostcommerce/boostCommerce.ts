/*
 * Joins the filter service to the shop's hooks, so that lists, filters, sort orders and
 * suggestions are answered by it. Activating the plug-in stores its settings and then adds one
 * callback per hook, all under the plug-in's id.
 */
import { translate } from '@plovista/app/theme/translations';
import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { answerFilterParams, answerFilters } from './filters';
import { answerProducts } from './products';
import { searchSuggestion } from './searchSuggestion';
import { settingsBoostCommerce } from './settings';

const id = 'boostcommerce';

/** The orders that the service knows. */
const sortValues = {
  Recommended: 'relevance',
  'Best Selling': 'best-selling',
  'Price: Low to High': 'price-ascending',
  'Price: High to Low': 'price-descending',
  "What's New": 'created-descending',
};

/**
 * Labels are translated at each call, not once at loading, and come in the order of sortValues.
 */
const answerSortOptions = () =>
  Object.entries(sortValues).map(([label, value]) => ({ label: translate(label), value }));

function activateFilters(): void {
  addFilter('shopify-collection-filter-params', id, answerFilterParams);
  addFilter('shopify-custom-products-response', id, answerProducts);
  addFilter('shopify-custom-filters-response', id, answerFilters);
  addFilter('shopify-custom-sort-options', id, answerSortOptions);
  addFilter('shopify-predictive-search-response', id, searchSuggestion);
}

/** Has a filter service list, filter, sort and search the shop's products. */
export const boostCommerce: PluginRecord<typeof id> = {
  id,
  name: 'Boostcommerce',
  activate(entry) {
    // An entry without settings leaves the stored ones as they are, and the filters are added all
    // the same.
    if (entry?.settings) settingsBoostCommerce.setSettings(entry.settings);
    activateFilters();
  },
};
