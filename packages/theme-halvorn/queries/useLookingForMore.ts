import { logError } from '@plovista/core/log/developerLog';
import { goodFor } from '@plovista/core/services/queryClient';
import { useQuery } from '@tanstack/react-query';
import { loadLookingForMore, type MetaobjectField } from './loadLookingForMore';

async function load(id: string): Promise<MetaobjectField[]> {
  try {
    return (await loadLookingForMore(id)) ?? [];
  } catch (error) {
    logError('What leads on from a product could not be loaded', error);
    throw error;
  }
}

/** The fields of such a record for a view. Several views of a page ask for the same one, which is loaded once. */
export function useLookingForMore(id: string | null | undefined): MetaobjectField[] {
  const { data } = useQuery({
    queryKey: ['looking-for-more', id],
    queryFn: () => load(id ?? ''),
    enabled: Boolean(id),
    staleTime: goodFor(60_000),
  });
  return data ?? none;
}

const none: MetaobjectField[] = [];
