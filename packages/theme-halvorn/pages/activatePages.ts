import { addFilter } from '@plovista/core/hooks/bus';
import { layOver } from '@plovista/core/registries/registry';
import { ShopifyPages } from '@plovista/shopify/actions/navigation/ShopifyPages';
import { pages } from './pageMap';
import { rewritePage } from './rewritePage';

/** Above the pages of the shop and of plug-ins. */
const priority = 25;

/** The theme’s pages, and what it adds to those of the backend. */
export function activatePages(): void {
  layOver('plovista-app-pages', 'local-config', pages, priority);
  addFilter('inapp-page-data-response', 'theme-halvorn', rewritePage);
  // The theme's list of products knows collections only.
  addFilter('shopify-collection-page-id', 'theme-halvorn', (pageId, search) =>
    search ? ShopifyPages.search : pageId,
  );
}
