import { isEmpty } from '@plovista/core/dataSources/values';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { reloadCartPage } from '../cart/shown/reloadCartPage';
import { getCart } from '../cart/stored/storedCart';
import { somethingWentWrong } from '../format/failureText';
import { shopifySource } from '../requests/shopifySource';

/** Shows another page in a page's place. */
const inAppPage = (pageId: string, attributes: UnknownRecord = {}): InAppPageRecord => ({
  blocks: [{ name: 'plovista/in-app-page', attributes: { pageId, ...attributes } }],
});

const variantWhen = (type: string, condition: string) => [
  { type, pageSource: 'pageVariants', condition: `{{ ${condition} }}` },
];

/** A variant without blocks leaves the page as it is. */
const unchanged: InAppPageRecord = { blocks: [] };

const hasNoCart = 'lodash.isEmpty(appStorageStateApi.shopifyCart)';
const hasNoLines = 'lodash.isEmpty(lodash.get(blockData, "lines.nodes"))';
/** The shop could not be reached, which says nothing of what is in the bag. */
const isUnread = 'lodash.isEmpty(blockData) && Boolean(pageState.blockDataError)';

/** Stands in for the bag's page where there is none to show, with `notice` if that is because nothing is in it. */
export const emptyCartVariant = (notice: BlockRecord): InAppPageRecord => ({
  blocks: [
    {
      ...notice,
      attributes: {
        ...notice.attributes,
        __display: `{{ (${hasNoLines} || ${hasNoCart}) && !(${isUnread}) }}`,
      },
    },
    {
      name: 'plovista/error-block',
      attributes: {
        error: { message: somethingWentWrong },
        errorText: somethingWentWrong,
        onErrorRetry: reloadCartPage,
        __display: `{{ ${isUnread} }}`,
      },
    },
  ],
  attributes: {
    renderType: 'normal',
    loadingLayout: 'product',
    insideSafeAreaView: true,
    showLoadingTillData: true,
    rootContainerStyle: { flex: 1 },
    contentContainerStyle: { flex: 1 },
  },
});

/** Loads the shopper's bag. */
const cart: InAppPageRecord = {
  dataSource: shopifySource('cartById', 'data.cart', {
    dependencies: { appStorageState: ['refetchCart'] },
    known: () => getCart() ?? undefined,
    attributes: {
      params: '{{appStorageStateApi.shopifyCart.id}}',
      reloadOnFocus: true,
      paramsValidations: { required: true, type: 'string' },
    },
  }),
  pageTypes: variantWhen('empty', `${hasNoCart} || ${hasNoLines}`),
  pageVariants: {
    error: unchanged,
    empty: emptyCartVariant({ name: 'plovista/in-app-page', attributes: { pageId: 'emptyCart' } }),
  },
};

/** Loads the collection whose products a page lists. */
const productList: InAppPageRecord = {
  dataSource: shopifySource('collection', 'data.data', {
    paramsValidations: {
      fn(params) {
        const { collectionHandle, collectionId } = params as UnknownRecord;
        return !isEmpty(collectionHandle) || !isEmpty(collectionId);
      },
    },
    attributes: {
      params: {
        collectionHandle: '{{currentAction.params.collectionHandle}}',
        collectionId: '{{currentAction.params.collectionId}}',
      },
    },
  }),
  pageTypes: variantWhen('error', 'blockData && blockData.collection === null'),
  pageVariants: { error: inAppPage('CollectionNotFound') },
};

const order = (runByDefault: boolean): InAppPageRecord => ({
  dataSource: shopifySource('orderById', 'data.data', {
    runByDefault,
    attributes: { params: { orderId: '{{currentAction.params.orderId}}' } },
  }),
});

/** What the shop's pages need to work, by page id. A page's own fields come before it. */
export const defaultPageMetadata: Record<string, InAppPageRecord> = {
  productDetail: {
    dataSource: shopifySource('product', 'data.data', {
      // Lists hand over the product that they show.
      runByDefault: false,
      attributes: {
        params: {
          productId: '{{currentAction.params.productId}}',
          productHandle: '{{currentAction.params.productHandle}}',
        },
      },
    }),
    pageTypes: variantWhen('empty', 'lodash.isEmpty(lodash.get(blockData, "node"))'),
    pageVariants: { error: unchanged, empty: inAppPage('ProductNotFound') },
  },

  cartPageCheckout: cart,
  cartPageV2: cart,
  cart,

  productList,
  productsByCollection: productList,
  productsByCollectionHandle: productList,

  orderDetail: order(false),
  thankYou: order(true),
};
