import type { BlockViewProps } from '@plovista/app/types';
import { useOptionAsBoolean } from '@plovista/core/appSettings';
import { isEmpty, valueAt } from '@plovista/core/dataSources/values';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionAsBoolean, useExtensionConfigAsFloat } from '@plovista/core/plugins/extensionSettings';
import { usePageState } from '@plovista/core/state/pageState';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { Dimensions } from 'react-native';
import { shopifySource } from '../../data/requests/shopifySource';
import { PageNotFound } from '../utility/PageNotFound';
import { innerAttributes } from './innerAttributes';
import { useListItem } from './useListItem';

interface ProductListAttributes {
  /** The block type of the cards. */
  customProductGridItemName?: string;
  /** Where the products come from, unless from what the page was opened for. */
  customDataSource?: DataSourceRecord;
}

const { height, width } = Dimensions.get('window');
const columns = height / width > 1.6 ? '2' : '3';

/** What the page was opened for. */
export const pageProducts = shopifySource('products', 'data.data.products.edges', {
  attributes: {
    params: '{{ { ...currentAction.params, surface: "collection-page" } }}',
    pageStateName: 'productList',
    allowFilters: true,
    filterVars: { pageState: ['filter', 'sort', 'searchQuery'] },
  },
});

/** Waits for the collection or the search that the page loads itself. */
const productsAfterPage: DataSourceRecord = {
  ...pageProducts,
  runDefault: false,
  canRunFn: ({ blockData }) =>
    ['collection', 'searchQuery', 'search'].some((key) => Boolean(valueAt(blockData, key))),
  dependencies: { pageState: ['blockData'] },
};

interface ListedFor {
  searchQuery?: string;
  search?: string;
  collection?: { title?: string } | null;
}

/** What led the shopper to a product, for reports. */
function useReferrer() {
  const page = usePageState((state) => state.blockData) as ListedFor | null | undefined;
  const search = page?.searchQuery || page?.search;
  return {
    name: search ? 'search-page' : 'collection-page',
    type: 'product-list',
    title: search || page?.collection?.title,
  };
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-list-special-price': (price: unknown) => unknown;
  }
}

/** What the cards of a page's own list have besides. */
function usePageListItem(): UnknownRecord {
  return {
    ...useListItem(),
    savedItemIds: '{{(pageState.metaData.savedItem.data)}}',
    hasPages: true,
    surface: 'collection-page',
    numColumnsPageStateKey: 'numColumns',
    numColumnsDefault: columns,
    specialPrice: useFilter('product-list-special-price', false),
    groceryMode: useOptionAsBoolean('grocery_mode', false),
    onEndReachedThreshold: useExtensionConfigAsFloat(
      'shopify',
      'shopify-flatlist-scroll-end-reached-threshold',
      4,
    ),
  };
}

/** The products of a collection or a search, page after page, as the shopper has filtered and sorted them. */
export function ShopifyProductList(props: BlockViewProps<ProductListAttributes>) {
  const { attributes, innerBlocks, BlockItem, BlocksView, currentAction, onAction } = props;
  const { customProductGridItemName, customDataSource } = attributes;
  const isImmediate = useExtensionAsBoolean(
    'shopify',
    'disable__experimental_load_product_list_after_block_data',
  );
  const defaults = usePageListItem();
  const dataSource = customDataSource || (isImmediate ? pageProducts : productsAfterPage);
  // Not among the templates: a search is the shopper's own text.
  const own = { referrer: useReferrer(), ...attributes, dataSource };
  const hasFailed = usePageState(
    ({ blockData, blockDataError }) => isEmpty(blockData) && Boolean(blockDataError),
  );
  // It would wait for ever.
  if (hasFailed && dataSource === productsAfterPage) return <PageNotFound {...props} />;
  return (
    <BlockItem
      block={{
        name: customProductGridItemName || 'plovista/product-grid-item',
        clientId: 'product-list',
        isValid: true,
        innerBlocks,
        attributes: innerAttributes(defaults, own),
      }}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
