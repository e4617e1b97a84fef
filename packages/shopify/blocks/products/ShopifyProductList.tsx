import type { BlockViewProps } from '@plovista/app/types';
import { useOptionAsBoolean } from '@plovista/core/appSettings';
import { isEmpty, valueAt } from '@plovista/core/dataSources/values';
import { useFilter } from '@plovista/core/hooks/drawing';
import {
  useExtensionAsBoolean,
  useExtensionConfig,
  useExtensionConfigAsFloat,
  useExtensionSettings,
} from '@plovista/core/plugins/extensionSettings';
import { usePageState } from '@plovista/core/state/pageState';
import { isOn } from '@plovista/core/switches';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import { Dimensions } from 'react-native';
import { PageNotFound } from '../utility/PageNotFound';
import { innerAttributes } from './innerAttributes';
import { listItemTemplates, vendorTemplate } from './listItemTemplates';

interface ProductListAttributes {
  /** The block type of the cards. */
  customProductGridItemName?: string;
  /** Where the products come from, unless from what the page was opened for. */
  customDataSource?: DataSourceRecord;
}

const { height, width } = Dimensions.get('window');
const columns = height / width > 1.6 ? '2' : '3';

const pageProducts: DataSourceRecord = {
  source: 'shopify',
  attributes: {
    methodName: 'products',
    params: '{{ { ...currentAction.params, surface: "collection-page" } }}',
    mapping: { items: 'data.data.products.edges' },
    pageStateName: 'productList',
    allowFilters: true,
    filterVars: { pageState: ['filter', 'sort', 'searchQuery'] },
  },
  repeatable: 'Yes',
  repeatItem: 'DataSource',
};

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

/** What the shop has set for all cards. */
function useCardSettings(): UnknownRecord {
  const settings = useExtensionSettings('shopify') ?? {};
  const lines = useExtensionConfig('shopify', 'number_of_lines_in_product_list', '');
  return {
    specialPrice: useFilter<unknown>('product-list-special-price', false),
    groceryMode: useOptionAsBoolean('grocery_mode', false),
    titleNumberOfLines: isOn(settings.control_number_of_lines_in_product_list) ? lines : '',
    brandName: isOn(settings.show_vendor_pdp) ? vendorTemplate : '',
    onEndReachedThreshold: useExtensionConfigAsFloat(
      'shopify',
      'shopify-flatlist-scroll-end-reached-threshold',
      4,
    ),
  };
}

const look = {
  loadingLayout: 'product-grid',
  wishList: true,
  hasPages: true,
  surface: 'collection-page',
  gridViewListing: true,
  numColumnsPageStateKey: 'numColumns',
  numColumnsDefault: columns,
  brandColor: { primary: '#B6DCC9', secondary: '#E63F12' },
  saleBadgeStyle: { color: '#FFFFFF', backgroundColor: '#E63F12' },
  __plovistaStylesClassName: 'productGridWidgetCustomStyles',
  __plovistaFlatListProps: { contentContainerStyle: { padding: 6 } },
};

/** The products of a collection or a search, page after page, as the shopper has filtered and sorted them. */
export function ShopifyProductList(props: BlockViewProps<ProductListAttributes>) {
  const { attributes, innerBlocks, BlockItem, BlocksView, currentAction, onAction } = props;
  const { customProductGridItemName, customDataSource } = attributes;
  const isImmediate = useExtensionAsBoolean(
    'shopify',
    'disable__experimental_load_product_list_after_block_data',
  );
  const defaults = { ...listItemTemplates, ...look, ...useCardSettings() };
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
