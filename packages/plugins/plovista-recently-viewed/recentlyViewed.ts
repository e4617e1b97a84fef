/*
 * Connects product tracking to the recently viewed store and puts the scroller on the product
 * page. Activation starts restoring the saved list, adds the widget unless the settings hide it,
 * and then listens for views and logouts. Tracking only writes to the store; the scroller reads
 * from it, so the two never call each other.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { valueAt } from '@plovista/core/dataSources/values';
import { onEvent } from '@plovista/core/hooks/events';
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import type { PluginRecord } from '@plovista/core/types';
import { pluginId, recentlyViewedStoreApi, restoreRecentlyViewed } from './recentlyViewedStore';
import { ShopifyRecentlyViewedProducts } from './ShopifyRecentlyViewedProducts';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-recently-viewed': {
      /** How many products are remembered. */
      limit?: string;
      hide_recently_viewed_in_pdp?: boolean;
      hide_title_block_of_recently_viewed_in_pdp?: boolean;
      numberOfItemsToShowInScroller?: string;
      gridViewListing?: boolean;
    };
  }
}

const scroller = 'plovista/shopify-recently-viewed-products';

function addWidgetinProductDetailPage(title: string): void {
  // The block's name must equal the key under blocks in the plug-in record, which is how the
  // component is found; both use the same constant.
  const block = {
    name: scroller,
    clientId: 'shopify-recently-viewed-products',
    attributes: { title, accessButton: false, expanded: true, expandable: false },
  };
  addBlocksToPage('productDetail', [block], {}, { namespace: 'recently-viewed-plugin-sub', priority: 99 });
}

function activateEvents(): void {
  analytics.onTrack((name, params, context) => {
    if (name !== 'product_viewed' && name !== 'product_swiped') return;
    // The event's own product_id comes first, and the product in the context is used when it is
    // missing or empty.
    const id = params?.product_id || valueAt(context, 'product.id');
    // Ids are turned into strings because the store removes duplicates by strict comparison: 7 and
    // '7' would otherwise both stay.
    if (id) recentlyViewedStoreApi().getState().addToRecentlyViewed(String(id));
  });
  // The next shopper has looked at nothing yet.
  onEvent('user.logout', () => recentlyViewedStoreApi().setState({ items: [] }), pluginId);
}

/** Remembers the products that the shopper has looked at, and can show them on the page of each product. */
export const recentlyViewed: PluginRecord<'plovista-recently-viewed'> = {
  id: pluginId,
  name: 'Recently Viewed',
  activate(entry) {
    // Not awaited, so the widget and the listeners are set up without waiting for storage.
    void restoreRecentlyViewed();
    if (!entry?.settings?.hide_recently_viewed_in_pdp) addWidgetinProductDetailPage('Recently Viewed');
    activateEvents();
  },
  blocks: { [scroller]: () => ShopifyRecentlyViewedProducts },
};
