import { ListEnd as EndOfList } from '@plovista/app/list/ListEnd';

export interface ListEndProps {
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => unknown;
}

/** The end of a list that is loaded page by page, as the query cache tells of it. */
export const ListEnd = ({ isFetchingNextPage, isFetchNextPageError, fetchNextPage }: ListEndProps) => (
  <EndOfList isLoading={isFetchingNextPage} hasFailed={isFetchNextPageError} retry={fetchNextPage} />
);
