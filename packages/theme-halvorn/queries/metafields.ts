import { metafield } from '@plovista/shopify/data/fields/common';
import type { FieldTree } from '@plovista/shopify/data/fields/fieldTree';

/** Metafields of one namespace, each read as its namespace and key. */
export const metafieldsOf = (namespace: string, ...keys: string[]): FieldTree =>
  Object.fromEntries(keys.map((key) => [`${namespace}_${key}`, metafield(namespace, key)]));

/** The retailer's own metafields, each read as its key alone. */
export const ownMetafields = (...keys: string[]): FieldTree =>
  Object.fromEntries(keys.map((key) => [key, metafield('custom', key)]));

/** The customer's metafields that tell of a membership. */
export const userRequestMetafields = [
  'tags',
  'membership_start_date',
  'membership_end_date',
  'membership_savings',
  'membership_orders',
  'cart_id',
].map((key) => ({ namespace: 'custom', key }));
