import type { StorefrontResponse } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

const query = `query CategoryMetaobjects($ids: [ID!]!) {
  nodes(ids: $ids) {
    ... on Metaobject { id type fields { key value } }
  }
}`;

export interface CategoryMetaobject {
  id?: string;
  type?: string;
  fields?: { key: string; value: string | null }[];
}

interface MetaobjectsById {
  nodes: (CategoryMetaobject | null)[];
}

/** Loads records that the retailer keeps at the shop. */
export const GetMetaObjects = (ids: string[]): Promise<StorefrontResponse<MetaobjectsById>> =>
  askShop('gqlQuery', { query, variables: { ids } });
