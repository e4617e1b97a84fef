import { valueAt } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import { readRecord } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import type {
  ActionCall,
  ActionHandler,
  ActionTable,
  DataSourceRecord,
  UnknownRecord,
} from '@plovista/core/types';
import omitBy from 'lodash/omitBy';
import { trackProductViewedWithoutData } from '../../data/analytics/trackWithoutData';
import { needsPage } from '../../data/catalogue/needsPage';
import { readProduct } from '../../data/catalogue/productRecord';
import { openPage } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { trackProductView } from './productView';
import { loadsShopsRecord } from './shopsRecord';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'open-product-in-swipe-navigation': (isInSwipe: boolean) => boolean;
  }
}

const opensInSwipe = (): boolean => Boolean(applyFilters('open-product-in-swipe-navigation', false));

const openSwipe = (params: UnknownRecord): ActionCall<'OPEN_SWIPE_NAVIGATOR'> => ({
  action: 'OPEN_SWIPE_NAVIGATOR',
  pageId: 'product-swipe-navigator',
  params,
});

const withValues = (record: UnknownRecord): UnknownRecord => omitBy(record, (value) => !value);

const text = (value: unknown): string | undefined => (value ? String(value) : undefined);

/** The list of one product that the swipe screen starts with. */
const listOf = (productId?: string, productHandle?: string): DataSourceRecord => ({
  source: 'shopify',
  methodName: 'products',
  params: withValues({ ids: productId && [productId], productHandle }),
  dataExtractor: (response) => valueAt(response, 'data.data.products.edges'),
});

interface ProductParams {
  id?: string;
  /** The id, as editors store a choice. */
  value?: string;
  productHandle?: string;
  /** What the caller has of the product, for the report. */
  pageData?: unknown;
  replacePage?: unknown;
}

/** Opens a product by its id or handle. The page loads it, so what the caller has of it serves the report only. */
const openProduct: ActionHandler<'OPEN_PRODUCT'> = (action, { handleAction, pageState }) => {
  const { productId: ownId, variantId } = action;
  if (!ownId && !action.params) throw new Error('OPEN_PRODUCT names no product');
  const { pageData, ...rest } = action.params ?? {};
  const params = rest.replacePage ? { ...rest, replacePage: true } : rest;
  const productId = text(ownId || params.id || params.value);
  const productHandle = text(params.productHandle);

  try {
    const product = readProduct(pageData);
    if (product?.node.id) trackProductView(product, pageState?.pageId, params);
    else void trackProductViewedWithoutData(productId, productHandle, {}, params);
  } catch (error) {
    logError('The view of a product could not be reported', error);
    void trackProductViewedWithoutData(productId, productHandle);
  }

  if (opensInSwipe()) {
    const swipe = {
      initialItemQuery: withValues({ productId, productHandle, variantId }),
      initialItemIndex: 0,
      listDataSource: listOf(productId, productHandle),
    };
    return handleAction(openSwipe({ ...swipe, ...params }));
  }
  const page = {
    loadDataSource: true,
    productId,
    variantId,
    productHandle,
    showLoadingTillData: true,
    runDataSourceByDefault: true,
  };
  return handleAction(openPage(ShopifyPages.product, { ...page, ...params }));
};

/** Opens a product that the caller has at hand, so that the page shows it at once. */
const openProductDetail: ActionHandler<'OPEN_PRODUCT_DETAIL'> = ({ params }, { handleAction, pageState }) => {
  const { pageData, ...rest } = params ?? {};
  const product = readProduct(pageData);
  if (product) {
    trackProductView(product, pageState?.pageId, rest);
    if (opensInSwipe()) {
      const { handle } = product.node;
      const swipe = {
        initialItemQuery: withValues({ productHandle: handle }),
        initialItemIndex: 0,
        initialItem: pageData,
      };
      return handleAction(openSwipe({ ...swipe, ...params }));
    }
  }
  return handleAction(
    openPage(ShopifyPages.product, params && { ...loadsShopsRecord(product?.node), ...params }),
  );
};

/** Opens the sheet in which a product is chosen and added without leaving the list. */
const openQuickAdd: ActionHandler<'OPEN_PRODUCT_DETAIL_QUICK_ADD'> = (
  { params },
  { handleAction, pageState },
) => {
  const pageData = params?.pageData;
  const product = readProduct(pageData);
  if (!product) return undefined;
  if (needsPage(product.node)) return handleAction({ action: 'OPEN_PRODUCT_DETAIL', params: { pageData } });
  trackProductView(product, pageState?.pageId, undefined, null);
  const page = openPage('QuickAddProductDetail', { pageData, ...loadsShopsRecord(product.node) });
  return handleAction({ ...page, openInModal: true });
};

interface SwipeParams {
  initialItem?: unknown;
  initialItemQuery?: { productId?: string; productHandle?: string };
  extraParams?: UnknownRecord;
}

/** Opens the swipe screen at a product of a list. */
const openSwipeProduct: ActionHandler<'OPEN_SWIPE_NAVIGATOR_PRODUCT'> = (
  action,
  { handleAction, pageState },
) => {
  const { initialItem, initialItemQuery, extraParams } = action.params ?? {};
  const { productId, productHandle } = readRecord(initialItemQuery) ?? {};
  const extra = readRecord(extraParams);
  const product = readProduct(initialItem);
  if (product) trackProductView(product, pageState?.pageId, extra);
  else if (productId || productHandle) {
    void trackProductViewedWithoutData(productId, productHandle, {}, extra);
  }
  return handleAction({ ...action, action: 'OPEN_SWIPE_NAVIGATOR' });
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_PRODUCT: { productId?: string; variantId?: string; params?: ProductParams };
    /** `pageData` is the product itself, as an entry of a list. */
    OPEN_PRODUCT_DETAIL: { params?: { pageData?: unknown } };
    OPEN_PRODUCT_DETAIL_QUICK_ADD: { params?: { pageData?: unknown } };
    OPEN_SWIPE_NAVIGATOR_PRODUCT: { params?: SwipeParams };
  }
}

export const productActions: ActionTable = {
  OPEN_PRODUCT: openProduct,
  OPEN_PRODUCT_DETAIL: openProductDetail,
  OPEN_PRODUCT_DETAIL_QUICK_ADD: openQuickAdd,
  OPEN_SWIPE_NAVIGATOR_PRODUCT: openSwipeProduct,
};
