import { queryShop } from './queryShop';

const query = `query LookingForMore($id: ID!) {
  metaobject(id: $id) {
    fields {
      key
      type
      value
      reference {
        ... on MediaImage { id image { url } }
        ... on Collection { id title onlineStoreUrl }
      }
    }
  }
}`;

export interface MetaobjectField {
  key: string;
  type: string;
  value: string | null;
  reference?: {
    id?: string;
    image?: { url: string } | null;
    title?: string;
    onlineStoreUrl?: string | null;
  } | null;
}

interface MetaobjectAnswer {
  metaobject?: { fields: MetaobjectField[] } | null;
}

/** The fields of a record that the retailer keeps at the shop; nothing when there is no such record. */
export const loadLookingForMore = async (id: string): Promise<MetaobjectField[] | undefined> =>
  (await queryShop<MetaobjectAnswer>(query, { id })).metaobject?.fields;
