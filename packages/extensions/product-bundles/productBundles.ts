/*
 * Plugs the bundles into the app: two pages, the two blocks that draw them, an action that opens
 * the list, and the query for the records. The names have to agree across these parts: pages refer
 * to blocks by name, and actions refer to pages by their key.
 */
import { actions } from '@plovista/core/registries/actions';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';
import { ProductBundleCard } from './ProductBundleCard';
import { ProductBundleDetailView } from './ProductBundleDetailView';
import { bundleType, registerBundleQuery } from './productBundle';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_STYLE_WITH: object;
  }
}

const backgroundColor = '#F4F4F6';
const attributes = {
  rootContainerStyle: { flex: 1, backgroundColor },
  contentContainerStyle: { flex: 1 },
};

/**
 * The keys are the page ids. The action below opens productBundleList, and the card opens
 * ProductBundleDetail.
 */
const pages: Record<string, InAppPageRecord> = {
  productBundleList: {
    title: 'Product list',
    name: 'Home',
    attributes,
    blocks: [
      {
        name: 'shopify/meta-object-list',
        attributes: { type: bundleType, itemBlockName: 'plovista/product-bundle-item' },
      },
    ],
  },
  ProductBundleDetail: {
    title: 'Detail Page',
    name: 'Home',
    attributes,
    blocks: [
      {
        name: 'plovista/product-detail-item',
        attributes: { numColomn: 1, contentContainerStyle: { backgroundColor } },
      },
    ],
  },
};

/** Products that go together, of which the shopper buys what he wants in one go. */
export const productBundles: PluginRecord = {
  id: 'product-bundles',
  // The query is registered here, before a list page can ask for records of this type.
  activate() {
    actions.registerAction('OPEN_STYLE_WITH', (_, { handleAction }) =>
      handleAction({ action: 'OPEN_INAPP_PAGE', pageId: 'productBundleList' }),
    );
    registerBundleQuery();
  },
  blocks: {
    'plovista/product-bundle-item': () => ProductBundleCard,
    'plovista/product-detail-item': () => ProductBundleDetailView,
  },
  pages,
};
