/*
 * Describes, as plain data, the pages where shoppers look for products, under the ids by which
 * `pageMap.ts` merges them into the theme's pages. The records are built once, when the module
 * loads, while strings in double braces stay templates to be filled with a page's data. Pages made
 * with `framed` start from its bar, tabs and attributes. A `stickyHeader` given here replaces that
 * of `framed` as a whole, which is why the product list names the theme's bar again between its
 * other two blocks.
 */
import type { InAppPageRecord } from '@plovista/core/types';
import { shopifySource } from '@plovista/shopify/data/requests/shopifySource';
import { ToolBarIcons } from '@plovista/shopify/pages/toolBarIcons';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { below, block, bottomTab, framed, missing, pincode, stickyHeader, white } from './pageParts';
import { productDetail } from './productPage';

const { spacing } = HvnStyleTokens;

/**
 * For the size guide and the similar products, which hide the app's header and are not built by
 * `framed`.
 */
const belowStatusBar = { insideSafeAreaView: true, enableSafeAreaTopInset: true };
/**
 * Spreads are shallow, so on the search page this replaces the whole `contentContainerStyle` that
 * `white()` sets just before it. That is why `flex: 1` is repeated here, and why `roomAbove` has
 * to come after `white()`.
 */
const roomAbove = { contentContainerStyle: { flex: 1, paddingTop: spacing.nano } };

/**
 * A function, so that the product list, its twin under `collectionTemplate` and the sale
 * collection each hold an array of their own. The icons in it are shared, so changing one in place
 * would reach the other pages.
 */
const collectionIcons = () => [ToolBarIcons.SEARCH, ToolBarIcons.WISHLIST, ToolBarIcons.CART];

/** What is left of a sale's collection, by the filters of the shop. */
const saleFilter = () =>
  block('halvorn/sale-collection-category-filter', {
    // The block's own data are the filters.
    __display: '{{pageState.blockData.collection.plovista_collection_template.value === "sale"}}',
    isSaleCollection: true,
    viewSingle: true,
    show_filter: true,
    show_sort: true,
    filter_data: '{{blockItem}}',
    sort_default: '{{pageState.sort}}',
    filter_default: '{{pageState.filter}}',
    defaultFilterItem: { app_filter: {} },
    dataSource: shopifySource('productFilters', 'data.data.collection.products.filters', {
      runDefault: true,
      runWhen: ['pageState', 'dataSourceResponse', 'productList'],
      responseType: 'replace',
      dependencies: { pageState: ['searchQuery', 'dataSourceResponse', 'blockData'] },
      attributes: { params: '{{currentAction.params}}' },
    }),
  });

/** The collection itself comes with the defaults of the shop's pages, or from whoever opens the page. */
const productList = (): InAppPageRecord =>
  framed('Product list', [pincode(), saleFilter(), block('halvorn/collection-wrapper')], {
    dataSource: {},
    pageVariants: { error: missing('CollectionNotFound') },
    toolBarItems: collectionIcons(),
    stickyHeader: {
      blocks: [block('halvorn/no-exchange-top-bar'), stickyHeader(), block('halvorn/categories')],
    },
  });

/** Collections, search and what leads to products. */
export const cataloguePages: Record<string, InAppPageRecord> = {
  productDetail,
  productList: productList(),
  collectionTemplate: productList(),

  saleCollection: framed('Product list', [pincode(), block('halvorn/collection-banner')], {
    attributes: white(),
    dataSource: {},
    toolBarItems: collectionIcons(),
    stickyHeader: { blocks: [stickyHeader(), block('halvorn/categories')] },
  }),

  similarProducts: {
    attributes: { headerShown: false, renderType: 'normal', ...belowStatusBar, ...roomAbove },
    stickyHeader: { blocks: [block('halvorn/similar-products-header')] },
    blocks: below(block('halvorn/similar-products-list')),
    stickyFooter: {
      blocks: [
        block('halvorn/similar-products-footer', { collection: '{{currentAction.params.collection}}' }),
      ],
    },
  },

  searchPage: {
    title: 'Search Page',
    attributes: { renderType: 'normal', ...white(), ...roomAbove },
    blocks: below(
      block('shopify/search-bar', {
        label: 'Search Product',
        topBarView: true,
        debounceInterval: 500,
        name: 'searchKey',
        defaultText: '{{currentAction.params.pageData.search || currentAction.params.pageData.searchQuery}}',
      }),
      block(
        'shopify/products-collection',
        { isSearch: true, defaultLayoutConfig: { id: 'default', numColumns: 2 } },
        'product-list',
      ),
    ),
    stickyFooter: { blocks: [bottomTab(), block('halvorn/quick-view')] },
  },

  sizeGuide: {
    title: '',
    attributes: { headerShown: false, ...belowStatusBar, ...white() },
    blocks: below(block('halvorn/size-guide-header', { fit: '{{currentAction.params.fit}}' })),
  },

  DailyDrops: framed('Daily Drops', [block('halvorn/daily-drops')]),
};
