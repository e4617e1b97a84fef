import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import pickBy from 'lodash/pickBy';
import { shopifySource } from '../../data/requests/shopifySource';
import { innerAttributes } from '../products/innerAttributes';

interface SortFilterAttributes {
  /** Of the list, unless it shows what the page was opened for. */
  collectionHandle?: string;
  collectionId?: string;
  /** Loads the filters without waiting for the products. */
  shouldRunDataSourceByDefault?: boolean;
}

/** Asks anew with each answer of the product list, since other products have other filters. */
function filterSource({
  collectionHandle,
  collectionId,
  shouldRunDataSourceByDefault = false,
}: SortFilterAttributes): DataSourceRecord {
  const list = pickBy({ collectionHandle, collectionId });
  const isNamed = Object.keys(list).length > 0;
  return shopifySource('productFilters', 'data.data.collection.products.filters', {
    responseType: 'replace',
    dependencies: { pageState: ['searchQuery', 'dataSourceResponse', 'blockData'] },
    attributes: {
      runDefault: shouldRunDataSourceByDefault,
      runWhen: ['pageState', 'dataSourceResponse', 'productList'],
      params: isNamed ? list : '{{blockData.sub_collection || currentAction.params}}',
      // What names the list has been evaluated already.
      ___excludeParsing: isNamed ? ['params'] : [],
    },
  });
}

const defaults: UnknownRecord = {
  viewSingle: true,
  show_filter: true,
  show_sort: true,
  filter_data: '{{blockItem}}',
  sort_default: '{{pageState.sort}}',
  filter_default: '{{pageState.filter}}',
  defaultFilterItem: { app_filter: {} },
};

/** Loads what the page's product list can be filtered by, for the bar that filters and sorts it. */
export function CollectionSortFilter({
  attributes,
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: BlockViewProps<SortFilterAttributes>) {
  if (useExtensionAsBoolean('shopify', 'hide_sort_filter')) return null;
  return (
    <BlockItem
      block={{
        name: 'shopify/collection-filter',
        clientId: 'product-list',
        isValid: true,
        innerBlocks,
        attributes: innerAttributes({ ...defaults, dataSource: filterSource(attributes) }, attributes),
      }}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
