import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { readRecord } from '@plovista/core/hooks/sent';
import { getExtensionAsBoolean, getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { entriesOf } from '@plovista/core/template/toList';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import type { CollectionFilterDescription } from '../../data/fields/filters';
import { shopifyIdHelper } from '../../data/format/shopifyId';
import { NavigationAction } from '../navigation/NavigationAction';
import { getCollectionPageId, openPage } from '../navigation/openPage';

/** What page editors store of a chosen collection or tag. */
interface Choice {
  id?: string;
  label?: string;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'open-collection-in-tab': (isInTab: boolean) => boolean;
  }
  interface Events {
    'product.list': (list: { items: unknown[]; title?: unknown }) => void;
    /** The text that the shopper looks for. */
    'product.search': (text: unknown) => void;
  }
}

interface CollectionParams {
  id?: string;
  handle?: string;
  collectionHandle?: string;
  label?: string;
  title?: string;
  filters?: CollectionFilterDescription[];
}

const openCollection: ActionHandler<'OPEN_COLLECTION'> = (action, { handleAction }) => {
  const { params = {} } = action;
  const chosen = readRecord(action.OPEN_COLLECTION_ID);
  const collectionId = action.collectionId || chosen?.id || params.id;
  // Links name the handle as the page does.
  const collectionHandle = params.handle ?? params.collectionHandle;
  const title = action.OPEN_COLLECTION_TITLE || chosen?.label || params.label || params.title || action.title;
  const given = entriesOf(params.filters ?? action.filters);
  const filters = applyFilters('shopify-collection-filter-params', given, {
    filters: given,
    collectionId,
    collectionHandle,
  });

  emitEvent('product.list', { items: [], title });
  const numericId = shopifyIdHelper(collectionId, true);
  analytics.track(
    'collection_view',
    { collectionId: numericId, collectionHandle, title },
    { collectionIdTransformed: numericId, collectionId, collectionHandle, title },
  );

  const inTab = getExtensionAsBoolean('shopify', 'open_collection_in_tab');
  return handleAction(
    openPage(getCollectionPageId(), {
      collectionHandle,
      ...params,
      title,
      collectionId,
      collectionIdNew: collectionId,
      filters,
      isNavigateInTab: applyFilters('open-collection-in-tab', inTab),
    }),
  );
};

/** Opens all products, or the collection that the parameters name. */
const openProductList: ActionHandler<'OPEN_PRODUCT_LIST'> = ({ params = {} }, { handleAction }) => {
  const collectionHandle =
    params.collectionHandle || getExtensionConfig('shopify', 'default_all_products_collection_handle', 'all');
  emitEvent('product.list', { items: [] });
  return handleAction(openPage(getCollectionPageId(), { ...params, collectionHandle }));
};

const listProducts: ActionHandler<'LIST_PRODUCT'> = ({ params = {} }, { handleAction }) => {
  const { search, title, replacePage } = params;
  if (search) {
    analytics.track('product_search', { query: search });
    emitEvent('product.search', search);
  }
  const replacing = replacePage === true ? { replacePage } : {};
  const pageId = getCollectionPageId(search || params.searchQuery);
  return handleAction(openPage(pageId, { ...replacing, title, pageData: { ...params } }));
};

/** Lists the products that bear all of the chosen tags. */
const openByTag: ActionHandler<'OPEN_BY_TAG'> = (action, { handleAction }) => {
  const tags = action.OPEN_BY_TAG_ID || action.tags;
  if (!tags) throw new Error('OPEN_BY_TAG names no tags');
  const search = entriesOf(tags)
    .map(({ label = '' }) => `tag:${label.toLowerCase().replace(' ', '-')}`)
    .join(' AND ');
  const title = action.OPEN_BY_TAG_TITLE || action.params?.label || action.title;
  return handleAction(openPage('productByTags', { ...action.params, title, search }));
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_COLLECTION: {
      collectionId?: unknown;
      OPEN_COLLECTION_ID?: Choice;
      OPEN_COLLECTION_TITLE?: string;
      filters?: CollectionFilterDescription[];
      params?: CollectionParams;
    };
    OPEN_PRODUCT_LIST: { params?: { collectionHandle?: string } };
    LIST_PRODUCT: {
      params?: { search?: unknown; searchQuery?: unknown; title?: unknown; replacePage?: boolean };
    };
    OPEN_BY_TAG: {
      OPEN_BY_TAG_ID?: Choice[];
      OPEN_BY_TAG_TITLE?: string;
      tags?: Choice[];
      params?: { label?: string };
    };
    OPEN_SEARCH: object;
  }
}

export const collectionActions: ActionTable = {
  OPEN_COLLECTION: openCollection,
  OPEN_PRODUCT_LIST: openProductList,
  LIST_PRODUCT: listProducts,
  OPEN_BY_TAG: openByTag,
  OPEN_SEARCH: (_action, { handleAction }) => handleAction(NavigationAction.openSearch()),
};
