/*
 * Reads collections from the Storefront API, in full or in smaller cuts. Each method describes its
 * fields as a tree, has `query` turn that into a request, and sends it through the client it is
 * given. Only the full read lets plug-ins answer first.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import type { Collection, CollectionConnection } from '@shopify/hydrogen-react/storefront-api-types';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import type { StorefrontClient } from '../client/StorefrontClient';
import { collectionFields } from '../fields/collection';
import { idOrHandle, leaves, moneyFields, originalUrl, pageInfo, resizedUrl } from '../fields/common';
import { variable } from '../fields/fieldTree';

interface CollectionParams extends UnknownRecord {
  collectionId?: string;
  collectionHandle?: string;
}

interface CollectionData {
  collection: Collection | null;
}

/**
 * A plug-in's answer is returned as it is and saves the request; null leaves the read to the shop.
 */
async function collection(client: StorefrontClient, params: CollectionParams = {}, context?: MethodContext) {
  // `page` has to follow the spread: a context with `page: undefined` would otherwise wipe out the
  // 1.
  const answer = await applyFilters('shopify-custom-collection-response', null, params, {
    ...context,
    page: context?.page ?? 1,
  });
  if (answer) return answer;
  const fields = {
    collection: { __args: idOrHandle(params.collectionId, params.collectionHandle), ...collectionFields() },
  };
  return client.gqlQuery<CollectionData>(query({ fields }), { isShared: true });
}

/**
 * For callers that need only to turn an id into a handle or the other way round. No plug-in is
 * asked.
 */
async function collectionIdHandle(
  client: StorefrontClient,
  { collectionId, collectionHandle }: CollectionParams = {},
) {
  const fields = {
    collection: { __args: idOrHandle(collectionId, collectionHandle), ...leaves('handle', 'id', 'title') },
  };
  return client.gqlQuery<{ collection: Pick<Collection, 'handle' | 'id' | 'title'> | null }>(
    query({ fields }),
  );
}

/** The first fifty collections of the shop. */
async function collections(client: StorefrontClient) {
  const node = {
    ...leaves('handle', 'id', 'title'),
    image: { url: resizedUrl({ maxHeight: 500, maxWidth: 500 }) },
  };
  const fields = { collections: { __args: { first: 50 }, pageInfo: pageInfo(), edges: { node } } };
  return client.gqlQuery<{ collections: CollectionConnection }>(query({ fields }));
}

/** A short look into a collection, for pages that have no use for everything that `products` reads. */
async function productsByCollection(client: StorefrontClient, handle: string) {
  // Ten products with up to ten images each keep the answer small; there is no paging beyond them.
  const node = {
    ...leaves('id', 'title'),
    priceRange: moneyFields('maxVariantPrice', 'minVariantPrice'),
    compareAtPriceRange: moneyFields('maxVariantPrice', 'minVariantPrice'),
    options: { __args: { first: 10 }, ...leaves('id', 'name', 'values') },
    images: { __args: { first: 10 }, edges: { node: { src: originalUrl() } } },
  };
  const fields = {
    collectionByHandle: {
      __args: { handle: variable('String!', handle) },
      id: true,
      products: { __args: { first: 10 }, edges: { node } },
    },
  };
  // Prices in the Storefront API depend on the buyer's country, so the client's goes along.
  const body = query({ country: client.country, fields });
  return client.gqlQuery<{ collectionByHandle: Pick<Collection, 'id' | 'products'> | null }>(body);
}

export const collectionMethods = { collection, collectionIdHandle, collections, productsByCollection };
