/*
 * Asks the shop by handle for a product's collections and returns their ids as numbers, for use in
 * the size chart's address template.
 */
import { query } from '@plovista/shopify/data/client/operation';
import { leaves } from '@plovista/shopify/data/fields/common';
import { variable } from '@plovista/shopify/data/fields/fieldTree';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';

interface Found {
  product?: { collections: { nodes: { id: string }[] } } | null;
}

/** The numbers of the collections that a product is in. */
export async function getProductCollections({ productHandle }: { productHandle?: string }) {
  if (!productHandle) return [];
  // A single request without paging, so at most 250 collections come back.
  const collections = { __args: { first: 250 }, nodes: leaves('id') };
  const fields = { product: { __args: { handle: variable('String', productHandle) }, collections } };
  const data = await runShopifyMethod<Found>('gqlQuery', query({ fields }));
  // An unknown product gives an empty list, the same as a missing handle.
  return (data?.product?.collections.nodes ?? []).map(({ id }) => shopifyIdHelper(id, true));
}
