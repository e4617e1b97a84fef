import { applyFilters } from '@plovista/core/hooks/bus';
import type { ActionCall, ActionHandler, UnknownRecord } from '@plovista/core/types';
import { ShopifyPages } from './ShopifyPages';

/** The action that opens a page. A `pageId` among the parameters wins over the first. */
export const openPage = (pageId: string, params?: UnknownRecord): ActionCall<'OPEN_INAPP_PAGE'> => ({
  action: 'OPEN_INAPP_PAGE',
  pageId,
  ...(params && { params }),
});

/** The handler of an action that opens a page with the parameters that it is given. */
export const pageOpener =
  (pageId: string): ActionHandler =>
  ({ params }, { handleAction }) =>
    handleAction(openPage(pageId, params));

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** `search` is the text to look for, where it is no collection that the page will list. */
    'shopify-collection-page-id': (pageId: string, search?: unknown) => string;
  }
}

/** The page that lists products, of a collection or of a search. Themes and plug-ins can put their own in its place. */
export const getCollectionPageId = (search?: unknown): string =>
  applyFilters('shopify-collection-page-id', ShopifyPages.collection, search);
