import type { BlockViewProps } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { entriesOf } from '@plovista/core/template/toList';
import type { ProductFilter } from '@plovista/shopify/data/fields/filters';
import { useState } from 'react';
import { converToShopifyParams } from './converToShopifyParams';
import { FilterSheet } from './FilterSheet';
import {
  createFilterStore,
  FilterProvider,
  type OfferedFilter,
  type SortItem,
  useFilterStoreApi,
} from './filterStore';
import { ListFilter } from './ListFilter';
import { PriceFilter } from './PriceFilter';
import { SheetBar, type SheetBarLook } from './SheetBar';
import { SortSheet } from './SortSheet';
import { useSheets } from './useSheets';

declare module '@plovista/core/hooks/points' {
  interface Events {
    filterApply: (told: { action: 'ApplyFilter'; filterItem: ProductFilter[] }) => void;
    sortApply: (told: { action: 'SORT' } & SortItem) => void;
  }
}

interface SortFilterAttributes extends SheetBarLook {
  filter_data?: OfferedFilter[];
  sort_data?: SortItem[];
  show_filter?: unknown;
  show_sort?: unknown;
}

type SortFilterProps = Pick<BlockViewProps<SortFilterAttributes>, 'attributes' | 'coreDispatch'>;

/** Filters and sorts a list of products: what the shopper chooses goes into the page's state. */
export function SortFilterBlock(props: SortFilterProps) {
  const { filter_data, sort_data } = props.attributes;
  const filters = entriesOf(filter_data).map((filter) => ({ ...filter, values: entriesOf(filter.values) }));
  const hasFilters = filters.length > 0;
  // What is chosen outlives the moment in which a list that is loaded anew has no filters.
  const [hasShown, setHasShown] = useState(hasFilters);
  if (hasFilters && !hasShown) setHasShown(true);
  if (!hasShown) return null;
  const createStore = createFilterStore({
    avilableFilters: filters,
    avilableSortItems: entriesOf(sort_data),
  });
  return (
    <FilterProvider createStore={createStore}>
      {hasFilters && <SortFilterControls {...props} filters={filters} />}
    </FilterProvider>
  );
}

interface ControlsProps extends SortFilterProps {
  filters: OfferedFilter[];
}

function SortFilterControls({ attributes, coreDispatch, filters }: ControlsProps) {
  const store = useFilterStoreApi();
  const { openSheet, close, buttons } = useSheets(attributes, {
    filter: { label: 'Filter', icon: 'filter' },
    sort: { label: 'Sort', icon: 'sliders' },
  });
  const setOnPage = (name: string, value: unknown) => coreDispatch({ type: 'SET_PAGE_VAR', name, value });

  const apply = () => {
    const { appliedFilters, avilableFilters } = store.getState();
    const filterItem = converToShopifyParams(appliedFilters, avilableFilters);
    emitEvent('filterApply', { action: 'ApplyFilter', filterItem });
    analytics.track('ApplyFilter', { action: 'ApplyFilter', filterItem });
    setOnPage('filter', filterItem);
    close();
  };
  const clear = () => {
    store.getState().clearAppliedFilters();
    setOnPage('filter', {});
    close();
  };
  const sort = (item: SortItem) => {
    store.getState().setAppliedSort(item);
    emitEvent('sortApply', { action: 'SORT', label: item.label, value: item.value });
    setOnPage('sort', item);
  };

  return (
    <>
      <SheetBar look={attributes} buttons={buttons} />
      <FilterSheet
        isVisible={openSheet === 'filter'}
        onClose={close}
        title="Filters"
        clearText="Clear All"
        onClear={clear}
        applyText="Apply Filters"
        onApply={apply}
        filters={filters.map((filter) => ({ ...filter, control: <FilterControl filter={filter} /> }))}
      />
      <SortSheet
        isVisible={openSheet === 'sort'}
        onClose={close}
        title="Sort by"
        atBottom={Boolean(attributes.bottomPlacement)}
        items={store.getState().avilableSortItems}
        onPress={sort}
      />
    </>
  );
}

const FilterControl = ({ filter }: { filter: OfferedFilter }) => (
  <>
    {filter.type === 'LIST' && <ListFilter filter={filter} />}
    {filter.type === 'PRICE_RANGE' && <PriceFilter filter={filter} />}
  </>
);
