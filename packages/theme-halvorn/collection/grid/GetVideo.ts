/*
 * Asks the shop for one film by its id and returns the whole answer, leaving data and errors for
 * the caller to tell apart.
 */
import type { GraphQLResult } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

/**
 * The fields are asked for only on a Video: an id of another type gives an object without them.
 */
const query = `query CollectionVideo($id: ID!) {
  node(id: $id) {
    ... on Video { mediaContentType previewImage { url } sources { url format } }
  }
}`;

/**
 * Hence every field is optional.
 */
export interface CollectionVideo {
  mediaContentType?: string;
  previewImage?: { url?: string } | null;
  sources?: { url: string; format?: string }[];
}

type VideoAnswer = GraphQLResult<{ node?: CollectionVideo | null }>;

/** What the shop answers when it is asked for a film. */
export const GetVideo = async (id: string): Promise<VideoAnswer> =>
  (await askShop<NonNullable<VideoAnswer['data']>>('gqlQuery', { query, variables: { id } })).data;
