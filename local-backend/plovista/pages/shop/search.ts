/*
 * Builds the search page, which has two faces that depend on `pageState.searchQuery`. With a query
 * it shows the product list and the filter footer, fed by two separate shop requests that both
 * take the query from the page state. Without one it offers links to three collections instead.
 */
import { shop } from '@plovista/platform/shop';
import {
  block,
  demoBlock,
  link,
  openCollection,
  overline,
  panel,
  screen,
  shopBlock,
  title,
} from '../../build';
import type { Page } from '../../page';

const { catalogue } = shop;

/**
 * This and the next condition are exact opposites, so one face shows at a time; an empty query
 * counts as none, just like a missing one.
 */
const isSearched = '{{ Boolean(pageState.searchQuery) }}';
const isNotSearched = '{{ !pageState.searchQuery }}';

/**
 * Names `filter` and `sort` in the page state as the variables that narrow the results.
 */
const searchResults = {
  source: 'shopify',
  repeatable: 'Yes',
  attributes: {
    methodName: 'products',
    params: { searchQuery: '{{pageState.searchQuery}}' },
    mapping: { items: 'data.data.products.edges' },
    allowFilters: true,
    filterVars: { pageState: ['filter', 'sort'] },
  },
};

/**
 * Lists `searchQuery` as a dependency because the filters on offer belong to one query and go
 * stale with the next.
 */
const searchFilters = {
  source: 'shopify',
  repeatable: 'Yes',
  responseType: 'replace',
  dependencies: { pageState: ['searchQuery'] },
  attributes: {
    methodName: 'productFilters',
    params: { params: { search: '{{pageState.searchQuery}}' } },
    mapping: { items: 'data.data.collection.products.filters' },
  },
};

export const searchPage: Page = () => ({
  title: 'Search',
  attributes: { ...screen, renderType: 'normal' },
  stickyHeader: {
    blocks: [demoBlock('search-box')],
  },
  stickyFooter: {
    blocks: [
      shopBlock('collection-filter', {
        __display: isSearched,
        viewSingle: true,
        isSearch: 'true',
        dataSource: searchFilters,
      }),
    ],
  },
  blocks: [
    block('shopify-product-list', {
      __display: isSearched,
      customDataSource: searchResults,
    }),
    panel(
      { paddingTop: 28, __display: isNotSearched },
      overline('OR BEGIN HERE'),
      title('What others look for'),
      link('Ready to ship', openCollection(catalogue.inStock, 'Ready to ship')),
      link('Linen', openCollection(catalogue.linen, 'Linen')),
      link('On sale', openCollection(catalogue.sale, 'Sale')),
    ),
  ],
});
