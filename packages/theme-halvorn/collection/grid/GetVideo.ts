import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { useEffect, useState } from 'react';

const query = `query CollectionVideo($id: ID!) {
  node(id: $id) {
    ... on Video { mediaContentType previewImage { url } sources { url format } }
  }
}`;

export interface CollectionVideo {
  mediaContentType?: string;
  previewImage?: { url?: string } | null;
  sources?: { url: string; format?: string }[];
}

interface VideoAnswer {
  data?: { node?: CollectionVideo | null };
  errors?: unknown;
}

/** What the shop answers when it is asked for a film. */
export async function GetVideo(id: string): Promise<VideoAnswer | undefined> {
  const [result] = await runDataSource(
    { dataSource: { source: 'shopify', attributes: {} } },
    { methodName: 'gqlQuery', params: { query, variables: { id } } },
  );
  return (result as { data?: VideoAnswer } | undefined)?.data;
}

async function loadVideo(id: string): Promise<CollectionVideo | undefined> {
  try {
    const answer = await GetVideo(id);
    if (!answer?.errors) return answer?.data?.node ?? undefined;
    console.error('video query failed', answer.errors);
  } catch (error) {
    console.error('video query failed', error);
  }
  return undefined;
}

/** The film with this id; nothing before it is there. */
export function useVideo(id: string | undefined): CollectionVideo | undefined {
  const [loaded, setLoaded] = useState<{ id: string; video?: CollectionVideo }>();
  useEffect(() => {
    if (!id) return;
    let isWanted = true;
    void loadVideo(id).then((video) => isWanted && setLoaded({ id, video }));
    return () => {
      isWanted = false;
    };
  }, [id]);
  return loaded?.id === id ? loaded?.video : undefined;
}
