import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import type { DailyDropEntry } from './dailyDrops';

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

interface MetaobjectsResponse {
  data: { data: { metaobjects: { edges: { node: DailyDropEntry }[] } } };
}

/** The records of one type that the retailer keeps at the shop, at most fifty. */
export async function GetMetaObjects(type: string): Promise<MetaobjectsResponse> {
  const [response] = await runDataSource(
    { dataSource: { source: 'shopify', attributes: {} } },
    { methodName: 'gqlQuery', params: { query, variables: { type } } },
  );
  return response as MetaobjectsResponse;
}
