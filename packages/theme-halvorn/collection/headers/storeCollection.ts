import { http } from '@plovista/platform/http';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { useQuery } from '@tanstack/react-query';

/** What the web shop tells of a collection. */
export interface StoreCollectionJson {
  collection?: {
    title?: string;
    /** HTML. */
    description?: string;
    products_count?: number;
  };
}

/** Asks the web shop for a collection; without a handle nobody is asked. */
export async function fetchStoreCollection(handle?: string): Promise<StoreCollectionJson | undefined> {
  if (!handle) return undefined;
  const address = shopConfig.get().shop?.primaryDomain?.url;
  if (!address) throw new Error('The address of the web shop is not known');
  const { data } = await http.get<StoreCollectionJson>(
    `${address}/collections/${encodeURIComponent(handle)}.json`,
  );
  return data;
}

/** The same for a view. It waits for the shop's details, which a first start has to load. */
export function useStoreCollection(handle?: string) {
  const isShopKnown = Boolean(shopConfig.useValue().shop?.primaryDomain?.url);
  const { data, error } = useQuery({
    queryKey: ['store-collection', handle],
    queryFn: () => fetchStoreCollection(handle),
    enabled: isShopKnown && Boolean(handle),
  });
  return { collection: data?.collection, error };
}
