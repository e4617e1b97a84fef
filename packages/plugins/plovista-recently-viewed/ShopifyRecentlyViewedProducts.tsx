/*
 * Draws the remembered products as a scroller, or nothing while there are none. The ids come from
 * the recently viewed store and the layout from the extension's settings, while the styles pass
 * through a filter that other code can hook into.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { ProductScroller, type ScrollerAttributes } from '@plovista/shopify/blocks/products/ProductScroller';
import type { ViewStyle } from 'react-native';
import { pluginId, useRecentlyViewedStore } from './recentlyViewedStore';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For what the shopper has looked at lately, on the page of a product. */
    'plovista-recently-viewed-product-scroller-pdp-styles': (styles?: ScrollerStyles) => ScrollerStyles;
  }
}

interface ScrollerStyles {
  childContainerStyle?: ViewStyle;
  wholeContainerStyle?: ViewStyle;
}

const name = 'recently-viewed-product-scroller';

/** What the shopper has looked at, the newest first. */
export function ShopifyRecentlyViewedProducts(block: BlockViewProps<ScrollerAttributes>) {
  const {
    hide_title_block_of_recently_viewed_in_pdp: hidesTitle,
    numberOfItemsToShowInScroller,
    gridViewListing,
  } = useExtensionSettings(pluginId) ?? {};
  const productIds = useRecentlyViewedStore((state) => state.items);
  // The filter's answer is spread over the block's own attributes below, so it wins over styles of
  // the same name there.
  const cardStyles = useFilter('plovista-recently-viewed-product-scroller-pdp-styles', {
    childContainerStyle: { paddingBottom: 12 },
    wholeContainerStyle: {},
  });
  // This return stays below the hooks, because React needs the same hooks to run at each render.
  if (productIds.length === 0) return null;
  // The number of items is text: '6' gives 6, while a missing, zero or unreadable value gives 10.
  return (
    <ProductScroller
      block={{ ...block, attributes: { ...block.attributes, ...cardStyles } }}
      backgroundColor={block.attributes.backgroundColor}
      hasCard={!hidesTitle}
      productIds={productIds}
      limit={Number(numberOfItemsToShowInScroller) || 10}
      horizontal={!gridViewListing}
      disablePagination
      loadingLayout="product-scroller"
      surface={name}
      referrer={{ name, type: 'product-scroller', title: 'Recently viewed Products' }}
    />
  );
}
