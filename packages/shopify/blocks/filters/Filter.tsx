/*
 * Draws the filter and sort buttons together with the two modals they open, inside a provider that
 * gives them one shared store. When the provider finds no usable filter in blockData it draws
 * nothing, which takes away sorting as well. Each button's look comes from the block's attributes,
 * the bar's from the extension's settings.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { isTrue } from '@plovista/core/switches';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type BarButtonStyles, FilterButton, SortButton } from './barButtons';
import { FilterModal } from './modal/FilterModal';
import { ShopifyFilterProviderWrapper } from './ShopifyFilterProviderWrapper';
import { SortModal } from './sort/SortModal';

interface FilterAttributes {
  /** Leaves out everything. */
  disableFilterAndSort?: boolean;
  /** Leaves out the bar; other controls of the page can still open what it opens. */
  hideButtons?: boolean | string;
  /**
   * Read by the provider, which receives the attributes whole; only the string 'true' makes it a
   * search.
   */
  isSearch?: unknown;
  filterButtonStyle?: BarButtonStyles;
  sortButtonStyle?: BarButtonStyles;
}

export interface BarStyles {
  sortFilterButtonsContainer?: StyleProp<ViewStyle>;
  separatorStyle?: StyleProp<ViewStyle>;
}

/**
 * One constant object, so the fallback keeps its identity between renders.
 */
const none: BarStyles = {};

/** The bar that filters and sorts the page's product list, with what its buttons open. */
export function Filter({ attributes, blockData }: BlockViewProps<FilterAttributes>) {
  // Stays above the early return, since React needs the same hooks in each render.
  const looks = useExtensionConfig('shopify', 'sortFilterButtonGroup', none);
  // Only the boolean counts here, whereas hideButtons goes through isTrue and also works as the
  // string 'true'.
  if (attributes.disableFilterAndSort === true) return null;
  return (
    <ShopifyFilterProviderWrapper attributes={attributes} blockData={blockData}>
      {!isTrue(attributes.hideButtons) && (
        <View style={[styles.bar, looks.sortFilterButtonsContainer]}>
          <FilterButton attributes={{ customStyles: attributes.filterButtonStyle }} />
          <View style={[styles.separator, looks.separatorStyle]} />
          <SortButton attributes={{ customStyles: attributes.sortButtonStyle }} />
        </View>
      )}
      <FilterModal />
      <SortModal />
    </ShopifyFilterProviderWrapper>
  );
}

/**
 * The separator names no height: the bar's 'stretch' gives it that of the buttons.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'stretch', justifyContent: 'center' },
  separator: { width: 1, backgroundColor: '#FFFFFF' },
});
