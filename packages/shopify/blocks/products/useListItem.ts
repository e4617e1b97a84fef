/*
 * Puts together the attributes of a product card from fixed templates, a fixed look and two of the
 * shop's settings. Later entries win: the look replaces equal keys of the templates, and the two
 * settings replace both.
 */
import { useExtensionConfig, useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOn } from '@plovista/core/switches';
import type { UnknownRecord } from '@plovista/core/types';
import { listItemTemplates, vendorTemplate } from './listItemTemplates';

const look = {
  loadingLayout: 'product-grid',
  wishList: true,
  gridViewListing: true,
  brandColor: { primary: '#B6DCC9', secondary: '#E63F12' },
  saleBadgeStyle: { textStyle: { color: 'white' }, containerStyle: { backgroundColor: '#E63F12' } },
  __plovistaStylesClassName: 'productGridWidgetCustomStyles',
  __plovistaFlatListProps: { contentContainerStyle: { padding: 6 } },
};

/** The attributes of the card that a grid repeats over its products, with what the shop has set for all cards. */
export function useListItem(): UnknownRecord {
  const settings = useExtensionSettings('shopify') ?? {};
  const lines = useExtensionConfig('shopify', 'number_of_lines_in_product_list', '');
  // Both texts are set even when their switch is off. The empty text then covers a value of the
  // same key from the spreads above.
  return {
    ...listItemTemplates,
    ...look,
    titleNumberOfLines: isOn(settings.control_number_of_lines_in_product_list) ? lines : '',
    brandName: isOn(settings.show_vendor_pdp) ? vendorTemplate : '',
  };
}
