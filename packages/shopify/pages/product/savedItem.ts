import type { DataSourceRecord } from '@plovista/core/types';

/** Tells a product's page which products are saved. */
export const savedItem: DataSourceRecord = {
  source: 'savedProducts',
  attributes: { methodName: 'allItems', params: {}, transformKey: 'product-list-save-items' },
};
