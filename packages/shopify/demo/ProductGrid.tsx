import type { BlockViewProps } from '@plovista/app/types';
import { useProductFilterActions } from '../hooks/filters/usePageFilterActions';
import { useSortValue } from '../hooks/filters/useSorting';
import { useProducts } from '../hooks/lists/useProducts';
import { ProductTiles } from './ProductTiles';
import { useListQuery } from './useListQuery';

/** The products of a collection or a search, as the shopper has filtered and sorted them. */
export function ProductGrid({ onAction }: BlockViewProps) {
  const query = useListQuery();
  const { currentFilters } = useProductFilterActions();
  const { selectedSort } = useSortValue();
  const list = useProducts({ query, filters: currentFilters, sort: selectedSort, limit: 12 });
  return <ProductTiles list={list} emptyText="Nothing like that here" onAction={onAction} />;
}
