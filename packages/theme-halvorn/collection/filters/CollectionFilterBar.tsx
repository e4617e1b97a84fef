import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import type { BarButtonStyles } from '@plovista/shopify/blocks/filters/barButtons';
import { ShopifyFilterProviderWrapper } from '@plovista/shopify/blocks/filters/ShopifyFilterProviderWrapper';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FilterButton, SortButton } from './barButtons';
import { GridToggles } from './GridToggles';
import { FilterModal } from './modal/FilterModal';
import { SharedFilters, useIsFirstBar } from './SharedFilters';
import { SaleFilterSheet } from './sale/SaleFilterSheet';
import { SortModal } from './sort/SortModal';

const { color } = HvnStyleTokens;

interface CollectionFilterBarAttributes {
  isSearch?: unknown;
  filterButtonStyle?: BarButtonStyles;
  sortButtonStyle?: BarButtonStyles;
}

/** The bar over a list of products, which arranges, sorts and filters them, with what its buttons open. */
export function CollectionFilterBar({
  attributes,
  blockData,
}: BlockViewProps<CollectionFilterBarAttributes>) {
  const { filterButtonStyle, sortButtonStyle } = attributes;
  // Other words bring other filters, perhaps at once.
  const searchQuery = usePageState((state) => state.searchQuery);
  return (
    <ShopifyFilterProviderWrapper key={String(searchQuery)} attributes={attributes} blockData={blockData}>
      <SharedFilters groups={blockData}>
        <View style={styles.bar}>
          <GridToggles />
          <View style={styles.divider} />
          <SortButton attributes={{ customStyles: sortButtonStyle }} />
          <View style={styles.divider} />
          <FilterButton attributes={{ customStyles: filterButtonStyle }} />
        </View>
        <Overlays />
      </SharedFilters>
    </ShopifyFilterProviderWrapper>
  );
}

function Overlays() {
  const pageId = usePageState((state) => state.pageId);
  const isFirst = useIsFirstBar();
  if (!isFirst) return null;
  return (
    <>
      <SortModal pageId={pageId} />
      <FilterModal />
      <SaleFilterSheet />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderWidth: 1,
    borderColor: color.borderGray,
    borderRadius: 4,
    backgroundColor: color.white,
  },
  divider: { width: 1, height: 20, backgroundColor: color.borderGray },
});
