import { queryClient } from '@plovista/core/services/queryClient';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

const query = 'query CollectionId($handle: String!) { collectionByHandle(handle: $handle) { id title } }';

interface Found {
  collectionByHandle: { id: string } | null;
}

async function lookUp(handle: string): Promise<string | null> {
  const answer = await askShop<Found>('gqlQuery', { query, variables: { handle } });
  return payloadOf(answer).collectionByHandle?.id ?? null;
}

/** The id of a collection, which the shop is asked for once; nothing when it knows no such collection. */
export const collectionIdByHandle = (handle: string): Promise<string | null> =>
  queryClient.fetchQuery({
    queryKey: ['collection-id', handle],
    queryFn: () => lookUp(handle),
    staleTime: ({ state }) => (state.data ? Number.POSITIVE_INFINITY : 0),
  });

/** The number by which the service knows a collection. */
export async function collectionScope(id?: string, handle?: string): Promise<string | undefined> {
  const found = id || (handle && (await collectionIdByHandle(handle)));
  return found ? shopifyIdHelper(found, true) : undefined;
}
