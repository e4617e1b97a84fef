/*
 * Builds the action for a tap on a product's card: the product's own screen, or the one for
 * swiping through its list. For swiping, the caller's data source is used if there is one.
 * Otherwise the request is worked out from the card's block and its page, trying a collection, a
 * search, given products and recommendations in that order.
 */
import { valueAt } from '@plovista/core/dataSources/values';
import type { PageState } from '@plovista/core/state/pageState';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { ActionRecord, DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import omitBy from 'lodash/omitBy';
import { NavigationAction } from '../../actions/navigation/NavigationAction';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import { ShopifyDataSourceConfig } from '../../data/requests/ShopifyDataSourceConfig';

/** What a card's block knows of the list that it stands in. */
export interface ListAttributes {
  collectionId?: string;
  collectionHandle?: string;
  productIds?: ListAttribute<string>;
  productRecommendationId?: string;
  limit?: number;
  hasPages?: boolean;
  dataSource?: DataSourceRecord;
  /** Where the shopper came across the product, for reports. */
  surface?: string;
  referrer?: unknown;
}

export interface OpenOptions {
  extraData?: UnknownRecord;
  /** Opens the screen on which the shopper swipes through the whole list. */
  swipeNavigationEnabled?: boolean;
  listDataSource?: DataSourceRecord;
  productInitialIndex?: number;
}

const swipeSurface = { surface: 'product-detail-swipe-nav' };

/**
 * Drops undefined values only; null, 0 and empty strings stay.
 */
const present = (record: UnknownRecord): UnknownRecord => omitBy(record, (value) => value === undefined);

interface CollectionQuery {
  id?: string;
  handle?: string;
  /** A link may lead to a part of the collection, such as what has a tag. */
  filters?: unknown;
}

/**
 * The block's own id or handle wins over the collection that the page shows, and the data source's
 * parameters come last. Filters are passed on only with the page's collection, since they come
 * from the action that opened that page.
 */
function findCollection(attributes: ListAttributes, page: PageState): CollectionQuery {
  const { collectionId, collectionHandle, dataSource } = attributes;
  if (collectionId) return { id: collectionId };
  if (collectionHandle) return { handle: collectionHandle };
  const shown = valueAt(page.blockData, 'collection') as CollectionQuery | null | undefined;
  if (shown?.handle || shown?.id) {
    return { id: shown.id, handle: shown.handle, filters: page.currentAction?.params?.filters };
  }
  const params = (dataSource?.attributes?.params ?? dataSource?.params) as ListAttributes | undefined;
  return { id: params?.collectionId, handle: params?.collectionHandle };
}

/** The request for the list that a card stands in; nothing when neither the block nor its page tells. */
function findListSource(attributes: ListAttributes, page: PageState): DataSourceRecord | undefined {
  const { id, handle, filters } = findCollection(attributes, page);
  if (id || handle) {
    const collection = { collectionHandle: handle, collectionId: id, filters };
    return ShopifyDataSourceConfig.ProductsByCollection({ ...collection, ...swipeSurface });
  }
  const { searchQuery } = page;
  if (searchQuery) {
    // Swiping draws whole products, so the search is asked for full product data.
    const search = { searchQuery, search: searchQuery, requireFullProductData: true };
    return ShopifyDataSourceConfig.ProductsBySearch({ ...search, ...swipeSurface });
  }
  const { productIds, productRecommendationId: productId, limit, hasPages } = attributes;
  if (productIds) return ShopifyDataSourceConfig.ProductsByIdHandles({ ids: toList(productIds) });
  // With nothing left to go by, the swipe screen is opened without a list.
  if (!productId) return undefined;
  return ShopifyDataSourceConfig.ProductRecommendations({ productId, ...(limit && { limit }), hasPages });
}

/**
 * The source's own parameters are spread last, so a surface it already names is kept.
 */
const withSurface = (source: DataSourceRecord): DataSourceRecord => ({
  ...source,
  params: { ...swipeSurface, ...source.params },
});

interface Card {
  product: ProductEdge | undefined;
  attributes: ListAttributes;
  /** The card's place in its list. */
  index?: number;
  page: PageState;
}

/** The action of a tap on a product's card. */
export function openCardAction(card: Card, options: OpenOptions): ActionRecord {
  const { product, attributes, page, index } = card;
  const { extraData, swipeNavigationEnabled, listDataSource, productInitialIndex } = options;
  const { id, handle, open_product_by_id: isPartial } = product?.node ?? {};
  // A record marked `open_product_by_id` is not handed on as the first thing to show; the screen
  // gets only its handle, and its id where that is passed.
  const initialItem = isPartial ? undefined : product;
  // These are spread over `extraData` below. If an undefined `surface` were left in, it would wipe
  // out one given there.
  const extraParams = present({ surface: attributes.surface, referrer: attributes.referrer });

  if (!swipeNavigationEnabled) {
    return NavigationAction.openProduct({
      productId: id,
      handle,
      initialState: initialItem,
      extraParams: { ...extraData, ...extraParams },
    });
  }
  // The index is checked by type because 0, the first card, is a valid place and must not fall
  // through to the card's own index.
  return NavigationAction.openSwipeProduct({
    initialItemQuery: { productHandle: handle },
    initialItem,
    listDataSource: listDataSource ? withSurface(listDataSource) : findListSource(attributes, page),
    initialItemIndex: typeof productInitialIndex === 'number' ? productInitialIndex : index,
    filterParams: { filter: page.filter, sort: page.sort },
    extraParams,
  });
}
