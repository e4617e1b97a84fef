/*
 * Asks the shop's GraphQL interface for all metaobjects of a given type and returns the answer as
 * it comes, without checking its entries.
 */
import type { StorefrontResponse } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { DailyDropEntry } from './dailyDrops';

/**
 * The type travels as a variable, so it needs no escaping. A reference carries data only if it is
 * a product or a media image. No cursor is requested, so records after the first fifty can't be
 * reached.
 */
const query = `query MetaobjectsOfType($type: String!) {
  metaobjects(type: $type, first: 50) {
    edges {
      node {
        handle
        fields {
          key
          type
          value
          reference {
            ... on Product { id variants(first: 10) { nodes { id } } }
            ... on MediaImage { id image { url } previewImage { url id } }
          }
        }
      }
    }
  }
}`;

interface MetaobjectsOfType {
  metaobjects: { edges: { node: DailyDropEntry }[] };
}

/** The records of one type that the retailer keeps at the shop, at most fifty. */
export const GetMetaObjects = (type: string): Promise<StorefrontResponse<MetaobjectsOfType>> =>
  askShop('gqlQuery', { query, variables: { type } });
