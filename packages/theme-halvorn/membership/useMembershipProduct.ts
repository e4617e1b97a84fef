import { logError } from '@plovista/core/log/developerLog';
import { goodFor } from '@plovista/core/services/queryClient';
import { useQuery } from '@tanstack/react-query';
import { getProductById, type ProductByIdRecord } from './getProductById';
import { membershipSettings } from './membershipSettings';

async function load(id: string): Promise<ProductByIdRecord | null> {
  try {
    return (await getProductById(id)) ?? null;
  } catch (error) {
    logError('The membership could not be loaded', error);
    throw error;
  }
}

/** What one becomes a member by, as the shop sells it. All views of the programme share one request. */
export function useMembershipProduct({ enabled = true } = {}): ProductByIdRecord | undefined {
  const { productId } = membershipSettings();
  const { data } = useQuery({
    queryKey: ['membershipProduct', productId],
    queryFn: () => load(productId),
    enabled: enabled && productId !== '',
    staleTime: goodFor(60_000),
  });
  return enabled ? (data ?? undefined) : undefined;
}
