import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { useFresh } from '@plovista/core/hooks/drawing';
import { goodFor } from '@plovista/core/services/queryClient';
import { useAppStorage } from '@plovista/core/state/appStorage';
import type { HasMetafieldsIdentifier } from '@shopify/hydrogen-react/storefront-api-types';
import { useGetCurrentUserQuery } from '../../data/client/documents/accessors';

/** The customer as the shop knows them, with these of their metafields, beside the state of the query. */
export function useCurrentUser({ metafields }: { metafields?: HasMetafieldsIdentifier[] } = {}) {
  const accessToken = useAppStorage((state) => state.user?.accessToken);
  // For a guest, the shop answers that there is no customer.
  const variables = { customerAccessToken: accessToken ?? '', identifiers: metafields ?? [] };
  // The parts of a screen come one after the other, and share an answer.
  const query = useGetCurrentUserQuery(variables, { staleTime: goodFor(3_000) });
  return { ...query, ...query.data?.customer };
}

/** The customer who is logged in, as the app has them stored. */
export const useShopifyUser = () => useAppStorage((state) => state.user);

/** The shop's own key for its API, as the app is configured with. */
export function useShopifyAccessToken(): { shopifyAccessToken?: string } {
  // The configuration may come after the first draw.
  const shopifyAccessToken = useFresh(() => dataSourceHandler({ sourceId: 'shopify' })?.config?.accessToken);
  return { shopifyAccessToken: shopifyAccessToken as string | undefined };
}
