import { addFilter } from '@plovista/core/hooks/bus';
import { leaves } from '@plovista/shopify/data/fields/common';
import { addFieldsToCartLineItem } from '@plovista/shopify/data/fields/extraFields';

/** Settings hold it as a text. */
export const readCollectionLimit = (setting: unknown): number =>
  (typeof setting === 'string' && Number.parseInt(setting, 10)) || 40;

/** For rules about collections: has carts name those of each product, so many at least. */
export function readCartCollections(limit: number, namespace: string): void {
  addFilter('shopify-cart-product-collections-query-limit', namespace, (count) => Math.max(count, limit));
  const collections = { __args: { first: limit }, edges: { node: leaves('id', 'handle') } };
  addFieldsToCartLineItem({ fields: { variant: { product: { collections } } } });
}
