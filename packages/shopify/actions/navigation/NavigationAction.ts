/*
 * Turns what a caller knows, such as a handle, an id or an address, into the action record that
 * opens a screen. Some builders go through `openPage` and so yield OPEN_INAPP_PAGE with a page id;
 * others name an action whose handler does the rest. Where an order or an address is required, an
 * empty one yields `noAction`, so the result can be dispatched without a check. The signed-in user
 * and the filters of themes are read while the action is built, so build it right before it is
 * dispatched.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { isEmpty } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import { getUser } from '@plovista/core/services/user';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { messageAction } from '../showMessage';
import { getCollectionPageId, openPage } from './openPage';
import { ShopifyPages } from './ShopifyPages';

const { customer } = ShopifyPages;

/** For a builder that lacks what its screen needs. No handler has this name, so dispatching it does nothing. */
const noAction: ActionRecord = { action: 'NO_ACTION' };

/**
 * A filled `initialState` decides the way: the product is then shown from it, and `productId` and
 * `handle` are not passed on.
 */
interface ProductTarget {
  productId?: string;
  handle?: string;
  /**
   * Spread last, so a key in here wins over the builder's own, `pageData` and `loadDataSource`
   * included.
   */
  extraParams?: UnknownRecord;
  /** The product itself, as an entry of a list. The page then shows it at once. */
  initialState?: unknown;
}

interface CollectionTarget {
  handle?: string;
  collectionId?: string;
  pageTitle?: string;
}

/**
 * Values in `params` go before `query` and `pageTitle` in the search record, unless they are null
 * or undefined.
 */
interface SearchTarget {
  query?: string;
  pageTitle?: string;
  params?: UnknownRecord;
}

function openSearchResult({ query, pageTitle, params }: SearchTarget): ActionRecord {
  const showSearch = params?.showSearch ?? true;
  // With `??` a false or an empty text from the caller is kept. For example, `searchResult: false`
  // stays false, while `searchResult: null` becomes true.
  const search = {
    showSearch,
    search: params?.search ?? query,
    title: params?.title ?? pageTitle,
    searchResult: params?.searchResult ?? true,
    searchQuery: params?.searchQuery ?? query,
  };
  // Runs while the action is built, so a result that is never dispatched has been tracked all the
  // same.
  analytics.track('product_search', { query });
  // The filter gets the text that is really looked for, so a theme can choose its page by it.
  // `params` and `pageData` are the same object.
  return openPage(getCollectionPageId(search.search), {
    title: pageTitle,
    replacePage: params?.replacePage ?? true,
    isSearch: params?.isSearch ?? true,
    showSearch,
    params: search,
    pageData: search,
  });
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Whether the list of products takes the place of the search page. */
    'shopify-collection-page-search': (isList: boolean) => boolean;
  }
}

/** Builds the actions that lead to the shop's screens. Nothing is dispatched here. */
export const NavigationAction = {
  openSwipeProduct: (params: UnknownRecord): ActionRecord => ({
    action: 'OPEN_SWIPE_NAVIGATOR_PRODUCT',
    pageId: 'product-swipe-navigator',
    params,
  }),

  // An empty object counts as no product, so `initialState: {}` makes the page load it by id or
  // handle.
  openProduct: ({ productId, handle, extraParams, initialState }: ProductTarget): ActionRecord =>
    isEmpty(initialState)
      ? openPage(ShopifyPages.product, {
          loadDataSource: true,
          productId,
          productHandle: handle,
          showLoadingTillData: true,
          runDataSourceByDefault: true,
          ...extraParams,
        })
      : { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: initialState, ...extraParams } },

  resetPassword: ({ id, token }: { id?: string; token?: string }): ActionRecord =>
    openPage('ResetPassword', { id, token }),

  // No search text is passed to the filter, which tells a theme that a collection will be listed.
  openCollection: ({ handle, collectionId, pageTitle }: CollectionTarget): ActionRecord =>
    openPage(getCollectionPageId(), {
      collectionHandle: handle,
      title: pageTitle,
      collectionId,
      collectionIdNew: collectionId,
    }),

  openSearchResult,

  // False is the value without a filter, so the search page opens unless one answers true.
  openSearch: (): ActionRecord =>
    applyFilters('shopify-collection-page-search', false)
      ? { action: 'OPEN_PRODUCT_LIST', params: { showSearch: true, title: 'Search ', isSearch: true } }
      : openPage(ShopifyPages.search),

  openLoginPage: (): ActionRecord => openPage(customer.loginOptions),
  openLogin: (): ActionRecord => openPage(customer.login),
  openRegister: (): ActionRecord => openPage(customer.register),
  openResetPassword: (): ActionRecord => openPage(customer.reset_password),
  openCart: (): ActionRecord => openPage(ShopifyPages.cart),

  /** Builds nothing: START_CHECKOUT chooses the way to pay. */
  openCheckout: (): void => {},

  openWishlist: (): ActionRecord => openPage(ShopifyPages.wishlist),
  openOrderList: (): ActionRecord => openPage(customer.order.list, { pageData: getUser() }),
  openMyAccount: (): ActionRecord => openPage(customer.account, { pageData: getUser() }),

  // An object with a key is not empty: `{ id: undefined }` still opens the page, while `{}` gives
  // `noAction`.
  openOrderDetail: ({ orderItem }: { orderItem?: unknown }): ActionRecord =>
    isEmpty(orderItem) ? noAction : openPage(customer.order.detail, { pageData: orderItem }),

  openOrderDetailById: ({ orderId }: { orderId?: string }): ActionRecord =>
    isEmpty(orderId) ? noAction : { action: 'OPEN_ORDER_BY_ID', params: { orderId } },

  // SET_ORDER_COMPLETE passes its order id on unchecked and relies on `noAction` when none was
  // found.
  openThankYouPage: ({ orderId }: { orderId?: string }): ActionRecord =>
    isEmpty(orderId) ? noAction : { action: 'OPEN_THANK_YOU_PAGE', params: { orderId } },

  openWebview: ({ url }: { url?: string }): ActionRecord =>
    isEmpty(url) ? noAction : { action: 'OPEN_WEBVIEW', params: { url } },

  openUrl: ({ url }: { url?: string }): ActionRecord =>
    isEmpty(url) ? noAction : { action: 'OPEN_URL', params: { url } },

  logout: (): ActionRecord => ({ action: 'LOGOUT' }),
  openInAppPage: ({ pageId }: { pageId: string }): ActionRecord => openPage(pageId),
  openAddressList: (): ActionRecord => ({ action: 'OPEN_ADDRESS_LIST_PAGE' }),
  toggleDrawer: (): ActionRecord => ({ action: 'TOGGLE_DRAWER' }),
  goBack: (): ActionRecord => ({ action: 'GO_BACK' }),

  showToastMessage: ({ message }: { message: string }): ActionRecord => messageAction(message),

  goToHome: (): ActionRecord => ({ action: 'GO_TO_HOME' }),
};
