import { runDataSource } from '@plovista/core/dataSources/runDataSource';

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

interface MetaobjectsResponse {
  data?: { data?: { nodes?: (CategoryMetaobject | null)[] } };
}

/** Loads records that the retailer keeps at the shop. */
export async function GetMetaObjects(ids: string[]): Promise<MetaobjectsResponse | undefined> {
  const [response] = await runDataSource(
    { dataSource: { source: 'shopify', attributes: {} } },
    { methodName: 'gqlQuery', params: { query, variables: { ids } } },
  );
  return response as MetaobjectsResponse | undefined;
}
