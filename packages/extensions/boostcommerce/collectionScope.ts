import { queryClient } from '@plovista/core/services/queryClient';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

/** Whoever shows the collection asks in the same words, so that both share one request. */
async function lookUp(collectionHandle: string): Promise<string | null> {
  const answer = await askShop<{ collection: { id: string } | null }>('collection', { collectionHandle });
  return payloadOf(answer).collection?.id ?? null;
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
