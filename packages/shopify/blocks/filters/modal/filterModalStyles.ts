import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

type Box = StyleProp<ViewStyle>;
type Text = StyleProp<TextStyle>;

/** What a shop lays over the looks of the filter modal. */
export interface FilterModalStyles {
  filterModalWrapperContainer?: Box;
  filterModal?: Box;
  filterModalContainer?: Box;
  filterModalHeaderContainer?: Box;
  filterModalCloseButton?: Box;
  filterModalCloseButtonIcon?: Text;
  filterModalHeaderTextContainer?: Box;
  filterModalHeaderText?: Text;
  filterModalHeaderClearButtonContainer?: Box;
  filterModalHeaderClearButtonText?: Text;
  filterModalListContainer?: Box;
  filterModalListSideContainer?: Box;
  filterModalListSideContentContainer?: Box;
  filterModalListMainContentContainer?: Box;
  filterModalListSideTabContainer?: Box;
  filterModalListSideActiveTabContainer?: Box;
  filterModalListSideTabText?: Text;
  filterModalListSideTabCountText?: Text;
  filterModalApplyButtonWrapperContainer?: Box;
  filterModalApplyButtonContainer?: Box;
  filterModalApplyButtonText?: Text;
  filterModalCheckboxText?: Text;
  filterModalCheckboxCountText?: Text;
  /** Fills the ticked boxes. */
  filterModalCheckboxColor?: string;
  /** Of the price slider. */
  priceRangeColor?: string;
}

const none: FilterModalStyles = {};

export const useFilterModalStyles = () => useExtensionConfig('shopify', 'filterModalGroup', none);
