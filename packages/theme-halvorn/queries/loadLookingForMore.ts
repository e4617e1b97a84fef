import { runDataSource } from '@plovista/core/dataSources/runDataSource';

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

/** The fields of a record that the retailer keeps at the shop; nothing when there is no such record. */
export async function loadLookingForMore(id: string): Promise<MetaobjectField[] | undefined> {
  const [result] = await runDataSource(
    { dataSource: { source: 'shopify' } },
    { methodName: 'gqlQuery', params: { query, variables: { id } } },
  );
  const answer = result as
    | { data?: { data?: { metaobject?: { fields?: MetaobjectField[] } | null } } }
    | undefined;
  return answer?.data?.data?.metaobject?.fields;
}
