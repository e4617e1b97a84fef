import { pageInfo } from '../fields/common';

/** A list as an answer holds it. Search services of plug-ins leave some of it out. */
interface PagedList {
  edges?: { cursor?: string }[];
  pageInfo?: { hasNextPage?: boolean; endCursor?: string | null };
}

/** What is read of every list that has a next page. */
export const pageInfoWithEnd = () => ({ ...pageInfo(), endCursor: true });

/** Where the page after this one begins; nothing when this one is the last. */
export function cursorAfter(list: PagedList | null | undefined): string | undefined {
  if (list?.pageInfo?.hasNextPage === false) return undefined;
  // The API's own place first: a plug-in may have thinned out the edges.
  return list?.pageInfo?.endCursor ?? list?.edges?.at(-1)?.cursor;
}
