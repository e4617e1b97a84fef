import { runDataSource } from '@plovista/core/dataSources/runDataSource';

const query = `query CollectionById($id: ID!) {
  collection(id: $id) { title description image { url } }
}`;

interface NamedCollection {
  title: string;
  description: string;
  image?: { url: string } | null;
}

/** What the shop calls a collection; nothing where there is none of this id. */
export async function getCollection(id: string): Promise<NamedCollection | undefined> {
  const [result] = await runDataSource(
    { dataSource: { source: 'shopify' } },
    { methodName: 'gqlQuery', params: { query, variables: { id } } },
  );
  const answer = result as { data?: { data?: { collection?: NamedCollection | null } } } | undefined;
  return answer?.data?.data?.collection ?? undefined;
}
