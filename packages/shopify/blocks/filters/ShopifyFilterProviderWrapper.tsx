import { usePageStateApi } from '@plovista/core/state/pageState';
import type { ReactNode } from 'react';
import { createFilterStore, ShopifyFilterProvider } from '../../hooks/filters/filterStore';
import { readPriceBounds } from '../../hooks/filters/priceBounds';
import { soundGroups } from '../../hooks/filters/soundGroups';
import { appliedSelection } from '../../hooks/filters/usePageFilterActions';

interface FilterProviderWrapperProps {
  attributes?: { isSearch?: unknown };
  /** The filters that the product list offers. */
  blockData?: unknown;
  children?: ReactNode;
}

/** Stands around the filter controls of a product list, and draws them once there is something to filter by. */
export function ShopifyFilterProviderWrapper({
  attributes,
  blockData,
  children,
}: FilterProviderWrapperProps) {
  const pageState = usePageStateApi();
  const availableFilters = soundGroups(blockData).filter(({ values }) => values.length > 0);
  if (availableFilters.length === 0) return null;

  const createStore = () =>
    createFilterStore({
      selectedFillters: appliedSelection(pageState.getState()) ?? {},
      availableFilters,
      priceRange: readPriceBounds(availableFilters.find(({ type }) => type === 'PRICE_RANGE')),
      context: { type: attributes?.isSearch === 'true' ? 'search' : 'default' },
    })();
  return <ShopifyFilterProvider createStore={createStore}>{children}</ShopifyFilterProvider>;
}
