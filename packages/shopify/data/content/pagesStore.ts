import { resourceStore } from '@plovista/core/services/resourceStore';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import type { ContentPage } from './articles';

const keyOf = (handle: string) => `shopify_page_${handle}`;

/** The shop's pages of text by their handles, each loaded once while the app runs. */
export const pagesStore = {
  /** Null when the shop has no such page. */
  async getPage(handle: string): Promise<ContentPage | null> {
    const cached = resourceStore.get(keyOf(handle)) as ContentPage | null;
    return cached ?? pagesStore.loadPage(handle);
  },

  addPage(page?: ContentPage | null): void {
    if (page?.id) resourceStore.set(keyOf(page.handle), page);
  },

  async loadPage(handle: string): Promise<ContentPage | null> {
    const data = await runShopifyMethod<{ page: ContentPage | null }>('page', { handle });
    const page = data?.page ?? null;
    pagesStore.addPage(page);
    return page;
  },
};
