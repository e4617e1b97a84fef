import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { Collection } from '@shopify/hydrogen-react/storefront-api-types';

type ReportedCollection = Pick<Collection, 'onlineStoreUrl' | 'description'>;

/** By its id, as a number or as the API has it. */
export async function loadCollection(id: unknown): Promise<ReportedCollection | undefined> {
  const data = await runShopifyMethod<{ collection?: ReportedCollection | null }>('collection', {
    collectionId: `gid://shopify/Collection/${shopifyIdHelper(id, true)}`,
  });
  return data?.collection ?? undefined;
}
