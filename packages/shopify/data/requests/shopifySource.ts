import type { DataSourceRecord } from '@plovista/core/types';

/** How pages and blocks ask the shop: a method of its data source, and where in the answer stands what they show. */
export const shopifySource = (
  methodName: string,
  items: string,
  { attributes, ...settings }: DataSourceRecord = {},
): DataSourceRecord => ({
  source: 'shopify',
  repeatable: 'Yes',
  repeatItem: 'DataSource',
  ...settings,
  attributes: { methodName, mapping: { items }, ...attributes },
});
