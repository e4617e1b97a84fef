/*
 * Shows a scrolling row of chips and holds the two sheets that belong to the first of them.
 * FilterBar reads the list's query, Controls loads the filters for it and passes them to the
 * provider wrapper. The chips and sheets inside take hardly any props, since they reach the
 * filters through hooks.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ShopifyFilterProviderWrapper } from '../blocks/filters/ShopifyFilterProviderWrapper';
import { useFilterModal } from '../hooks/filters/useFilterModal';
import { useIsAnyFilterSelected } from '../hooks/filters/useFilterOptions';
import { useProductFilters } from '../hooks/filters/useProductFilters';
import { useQuickFilters } from '../hooks/filters/useQuickFilters';
import { useIsAnySortSelected, useSortModal } from '../hooks/filters/useSorting';
import { Chip } from './Chip';
import { FilterSheet } from './FilterSheet';
import { colors } from './look';
import { SortSheet } from './SortSheet';
import { useListQuery } from './useListQuery';

/** Filters and orders for the products below. Every search has filters of its own. */
export function FilterBar() {
  const query = useListQuery();
  // A new key makes React throw the old Controls away, with the component state beneath it, so a
  // different query starts afresh. An equal query gives the same text, even as a new object, and
  // keeps that state.
  return <Controls key={JSON.stringify(query)} query={query} />;
}

function Controls({ query }: { query?: UnknownRecord }) {
  const { filters, isError, refetch } = useProductFilters({ query });
  // A query without searchQuery, or with an empty one, counts as a plain list, which also gets the
  // quick filters.
  const isSearch = Boolean(query?.searchQuery);
  // The retry chip comes only when there is nothing to show: filters that are already there stay
  // in use when a load fails.
  if (isError && filters.length === 0) {
    return (
      <View style={styles.failed}>
        <Chip label="Load the filters" iconName="refresh-cw" onPress={() => void refetch()} />
      </View>
    );
  }
  return (
    <ShopifyFilterProviderWrapper blockData={filters} attributes={{ isSearch: String(isSearch) }}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.chips}
      >
        <Buttons />
        {!isSearch && <Occasions />}
      </ScrollView>
      <FilterSheet />
      <SortSheet searchQuery={query?.searchQuery as string | undefined} />
    </ShopifyFilterProviderWrapper>
  );
}

function Buttons() {
  const { openFilterModal } = useFilterModal();
  const { openSortModal } = useSortModal();
  const isFiltered = useIsAnyFilterSelected();
  const isSorted = useIsAnySortSelected();
  return (
    <>
      <Chip label="Filter" iconName="sliders" isChosen={isFiltered} onPress={() => openFilterModal()} />
      <Chip label="Sort" iconName="bar-chart-2" isChosen={isSorted} onPress={openSortModal} />
    </>
  );
}

/** The filters that shoppers use most, to tap without opening anything. */
function Occasions() {
  const { getSingleFilter, selectedFilters, applyQuickFilter, removeQuickFilter } = useQuickFilters();
  const group = getSingleFilter({ filterKey: 'filter.p.tag' });
  // Without a tag group this returns undefined, and the row ends after the two buttons.
  return group?.values.map((filterItem) => {
    const chip = { filterKey: group.id, filterItem };
    // The selection is keyed by group id, then by value id; a missing group counts as not chosen.
    const isChosen = Boolean(selectedFilters?.[group.id]?.[filterItem.id]);
    return (
      <Chip
        key={filterItem.id}
        label={filterItem.label ?? ''}
        isChosen={isChosen}
        onPress={() => (isChosen ? removeQuickFilter(chip) : applyQuickFilter(chip))}
      />
    );
  });
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, backgroundColor: colors.paper },
  failed: { alignItems: 'flex-start', paddingHorizontal: 16, paddingVertical: 12 },
  chips: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
});
