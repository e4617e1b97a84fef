import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { shopifySource } from '../data/requests/shopifySource';
import { fillScreen } from './fillScreen';
import { ToolBarIcons } from './toolBarIcons';

/** Searches and tags have no title of their own. */
const isOfCollection =
  '(blockItem.collection || currentAction.params.collectionId || currentAction.params.collectionHandle)';

/** A page of products with its filters. `list` goes to the block that shows them. */
const productPage = (title: string, list: UnknownRecord = {}): InAppPageRecord => ({
  title,
  attributes: {
    insideSafeAreaView: true,
    ...fillScreen('white'),
  },
  toolBarItems: [ToolBarIcons.SEARCH, ToolBarIcons.WISHLIST, ToolBarIcons.CART],
  blocks: [
    {
      name: 'plovista/banner',
      clientId: 'collection-banner',
      attributes: {
        __display: '{{checkIfTrueFalse(plugins.shopify.settings.show_collection_banner)}}',
        image: '{{ {url:blockItem.collection.image.url} }}',
        uri: '{{blockItem.collection.image.url}}',
        thumbnail_meta: '{{blockItem.collection.image}}',
        viewSingle: true,
      },
    },
    {
      name: 'plovista/page-head',
      clientId: 'collection-title',
      attributes: {
        __display: `{{ ${isOfCollection} ? plugins.shopify.settings.show_collection_title : false }}`,
        title: '{{blockItem.collection.title}}',
        layoutSelector: false,
        viewSingle: true,
      },
    },
    {
      name: 'plovista/shopify-product-list',
      clientId: 'product-list',
      // A list within the page's own has no padding by itself.
      attributes: { containerStyle: { paddingHorizontal: 6, paddingTop: 6 }, ...list },
    },
  ],
  stickyFooter: {
    blocks: [
      {
        name: 'shopify/collection-sort-filter',
        clientId: 'sort-filter',
        // The filters know a search by the text.
        attributes: { isSearch: '{{checkIfTrueFalse(currentAction.params.showSearch) ? "true" : "false"}}' },
      },
      {
        name: 'plovista/floating-button',
        clientId: 'wishlist-button',
        attributes: {
          __display: '{{checkIfTrueFalse(plugins.shopify.settings.enable_wishlist_floating_button)}}',
          iconName: 'heart',
          type: 'iconButton',
          visibilityStatus: true,
          plovistaAction: { action: 'OPEN_WISHLIST' },
        },
      },
    ],
  },
});

const productList = productPage('Product list');

const productByTags = productPage('By Tags', {
  customDataSource: shopifySource('products', 'data.data.products.edges', {
    attributes: { params: '{{currentAction.params}}' },
  }),
});

/** The products of a collection, of a search or of a tag. */
export const listPages: Record<string, InAppPageRecord> = {
  productList,
  productsByCollection: productList,
  productsByCollectionHandle: productList,
  productByTags,
};
