/*
 * Handles what comes after a purchase: order pages, the thank-you page, tracking, and the end of
 * the older checkout. The handlers defined here build a further action and hand it to
 * handleAction, so pages for one order receive the id and are told to load the order on their own.
 * The handlers that need the customer or the checkout read them from storage at the moment they
 * run.
 */
import { emitEvent } from '@plovista/core/hooks/events';
import { isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { markLike } from '@plovista/core/template/outside';
import type { ActionHandler, ActionTable, UnknownRecord } from '@plovista/core/types';
import { openPage } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { storageOf } from '../shopper';
import { type CompletionParams, setOrderComplete, setOrderCompleteV2 } from './completeOrder';

/** Opens a page that loads the order which the action names. */
const orderOpener =
  (pageId: string, more: UnknownRecord = {}): ActionHandler<'OPEN_ORDER_BY_ID'> =>
  ({ params = {} }, { handleAction }) =>
    handleAction(
      openPage(pageId, {
        ...more,
        orderId: params.orderId,
        runDataSourceByDefault: true,
        showLoadingTillData: true,
      }),
    );

/**
 * A guest has no orders to list and gets the login page instead; for a customer the stored user
 * goes along as the page's data.
 */
const listOrders: ActionHandler<'LIST_ORDER'> = (_action, deps) =>
  isLoggedIn(deps.appStorageState)
    ? deps.handleAction(openPage(ShopifyPages.customer.order.list, { pageData: storageOf(deps).user }))
    : deps.handleAction({ action: 'OPEN_LOGIN_PAGE' }, deps);

/** The end of the checkout that came before carts. */
const endOlderCheckout: ActionHandler<'ORDER_COMPLETE_REDIRECT'> = async (_action, deps) => {
  const { checkout, user } = storageOf(deps);
  // The checkout goes out with the event because the next step wipes it from storage. Without one,
  // the event is still sent, its id undefined.
  emitEvent('purchase.complete', { id: checkout?.id, checkout });
  appStorageApi().getState().setkeyValue('checkout', null);
  await deps.handleAction(openPage('orderCompleteDetail', { replacePage: true, pageData: user }));
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    SET_ORDER_COMPLETE: { params?: CompletionParams };
    SET_ORDER_COMPLETE_V2: { params?: Pick<CompletionParams, 'orderDetails'> };
    ORDER_COMPLETE_REDIRECT: object;
    OPEN_THANK_YOU_PAGE: { params?: { orderId?: string } };
    OPEN_ORDER_BY_ID: { params?: { orderId?: string } };
    LIST_ORDER: object;
    TRACK_ORDER: { params?: { url?: string } };
  }
  interface Events {
    'purchase.complete': (event: { id: unknown; checkout: unknown }) => void;
  }
}

/** What follows an order. */
export const orderActions: ActionTable = {
  SET_ORDER_COMPLETE: setOrderComplete,
  SET_ORDER_COMPLETE_V2: setOrderCompleteV2,
  ORDER_COMPLETE_REDIRECT: endOlderCheckout,
  OPEN_THANK_YOU_PAGE: orderOpener('thankYou', { replacePage: true }),
  OPEN_ORDER_BY_ID: orderOpener(ShopifyPages.customer.order.detail),
  LIST_ORDER: listOrders,
  // Of the action's params just the url goes on to the web view.
  TRACK_ORDER: (action, { handleAction }) =>
    handleAction(markLike(action, { action: 'OPEN_IN_WEBVIEW', params: { url: action.params?.url } })),
};
