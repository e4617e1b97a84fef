import { logError } from '@plovista/core/log/developerLog';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { type CollectionVideo, GetVideo } from './GetVideo';

async function load(id: string): Promise<CollectionVideo | null> {
  const { data, errors } = await GetVideo(id);
  if (errors) throw new Error(errors[0]?.message);
  return data?.node ?? null;
}

/** The film with this id; nothing before it is there. */
export function useVideo(id: string | null | undefined): CollectionVideo | undefined {
  const { data, error } = useQuery({
    queryKey: ['collection-video', id],
    queryFn: () => load(id ?? ''),
    enabled: Boolean(id),
  });
  useEffect(() => {
    if (error) logError('video query failed', error);
  }, [error]);
  return data ?? undefined;
}
