interface ListQuery {
  isPending: boolean;
  isError: boolean;
  hasNextPage: boolean;
}

/**
 * Whether the first products of a list are still to come. Lists leave out what shoppers do not choose from them, which
 * may be all of a page.
 */
export const isAwaited = ({ isPending, isError, hasNextPage }: ListQuery, products: unknown[]): boolean =>
  products.length === 0 && !isError && (isPending || hasNextPage);
