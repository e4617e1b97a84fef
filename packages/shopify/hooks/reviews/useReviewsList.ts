import { useReloadOnFocus } from '@plovista/app/list/useReloadOnFocus';
import { useDataSourceV2, useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { useState } from 'react';
import { ShopifyDataSourceConfig } from '../../data/requests/ShopifyDataSourceConfig';
import type { Review, ReviewSummary } from './reviews';

export interface ReviewFilters {
  /** Marks the list that nobody has filtered. */
  default?: boolean;
  /** Reviews a page. */
  limit?: number;
  /** Only those with that many stars. */
  rating?: number;
}

/** The reviews of a product, page after page. It loads again when its screen regains focus. */
export function useReviewsList({
  productId,
  filters: first = {},
}: {
  productId?: string;
  filters?: ReviewFilters;
}) {
  const { default: isDefault, limit, rating } = first;
  const [filters, setFilters] = useState<ReviewFilters>({ default: isDefault, limit, rating });
  const dataSource = ShopifyDataSourceConfig.Reviews({ productId, ...filters });
  const [query, { list = [] }] = useInfiniteDataSource<Review>({ dataSource, enabled: true });
  const { refetch } = query;
  // The first load may be under way already.
  useReloadOnFocus(Boolean(dataSource), () => void refetch({ cancelRefetch: false }));

  const setter =
    <Name extends keyof ReviewFilters>(name: Name) =>
    (value: ReviewFilters[Name]) =>
      setFilters((current) => ({ ...current, [name]: value }));
  return {
    reviews: list,
    rating: filters.rating,
    setRating: setter('rating'),
    limit: filters.limit,
    setLimit: setter('limit'),
    filters,
    setFilters,
    resetFilters: () => setFilters({ default: true }),
    isLoading: query.isLoading,
    isError: query.isError,
    hasNextPage: query.hasNextPage,
    fetchNextPage: query.fetchNextPage,
    isPageFetching: query.isFetchingNextPage,
  };
}

/** How a product is rated. */
export function useProductReviewSummary({ productId }: { productId?: string }) {
  const [{ isLoading }, { item: Summary }] = useDataSourceV2<ReviewSummary>({
    dataSource: ShopifyDataSourceConfig.ReviewSummary({ productId }),
    enabled: Boolean(productId),
  });
  return { Summary, isLoading };
}
