interface PagedQuery {
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
}

/**
 * Asks for the next page of a list whose end comes into view. Lists report that over and over, so after a failure the
 * shopper decides: the end of the list offers to try again.
 */
export function loadMore({ hasNextPage, isFetching, isFetchNextPageError, fetchNextPage }: PagedQuery): void {
  if (hasNextPage && !isFetching && !isFetchNextPageError) void fetchNextPage();
}
