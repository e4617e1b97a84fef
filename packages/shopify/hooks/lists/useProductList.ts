import { usePageState } from '@plovista/core/state/pageState';
import type { FilterSelection } from '../../data/fields/filters';
import { useProductFilters, useProductSort } from '../filters/useProductFilters';
import type { ProductQuery } from './productRequest';
import { useProducts } from './useProducts';

interface ProductListOptions {
  filters?: FilterSelection | null;
  sort?: unknown;
  limit?: number;
  surface?: string;
}

/**
 * The products that the page was opened for, with the filters and orders that they can be shown in. What is chosen
 * through `filters.setSelectedFilters` narrows the offered filters, not the products.
 */
export function useProductList(options: ProductListOptions = {}) {
  const params = usePageState((state) => state.currentAction?.params);
  const query = params as ProductQuery | undefined;
  const { productList, ...products } = useProducts({ query, ...options });
  const { filters, ...filterState } = useProductFilters({
    query: params,
    preSelectedFilters: options.filters,
  });
  const { sort, ...sortState } = useProductSort({ searchQuery: query?.searchQuery });
  return {
    products: { items: productList, ...products },
    filters: { items: filters, ...filterState },
    sort: { items: sort, ...sortState },
  };
}
