import type { OnAction } from '@plovista/app/types';
import { webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import type { ActionRecord } from '@plovista/core/types';
import { getBuyNowCart } from '@plovista/shopify/actions/checkout/buyNowCart';
import { openCheckoutPage } from '@plovista/shopify/actions/checkout/checkoutPage';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { syncCartById } from '@plovista/shopify/data/cart/stored/syncCart';
import { useEffect, useRef } from 'react';

/** Leads to the shop's own checkout, for the cart that the page was opened for: the bag, or a product bought at once. */
function openOwnCheckout(action: ActionRecord, cartId: string, onAction: OnAction): Promise<unknown> {
  const cart = getBuyNowCart();
  if (cart?.id !== cartId) return onAction(action);
  const deps = { handleAction: onAction };
  return openCheckoutPage(cart.checkoutUrl, cart.checkoutUrl, deps, { replacePage: true });
}

/** These lead to another screen, or back. */
const ways = ['GO_BACK', 'OPEN_IN_WEBVIEW', 'OPEN_SHOPIFY_NATIVE_CHECKOUT'];

interface Screen {
  cartId: string;
  onAction: OnAction;
  isInFront: () => boolean;
}

/** Runs what the checkout page asks the app for. */
export function useCheckoutRequests({ cartId, onAction, isInFront }: Screen) {
  /** Whether the page has reported an order. */
  const orderCompleted = useRef(false);
  /** Whether anybody in the page hears what the app tells it. */
  const isHeard = useRef(false);

  useEffect(
    () => () => {
      // The page may have sold the bag without its report having come through. To the rest of the app, such a bag is one
      // that the shop has lost, and is filled anew.
      if (getCart()?.id === cartId) void syncCartById(cartId);
    },
    [cartId],
  );

  const request: OnAction = async (action) => {
    const name = String(action.action);
    if (name === 'CHECKOUT_LISTENS') {
      isHeard.current = true;
      return undefined;
    }
    // Of two quick taps, the second comes when the screen has been left.
    if (ways.includes(name) && !isInFront()) return undefined;
    if (name === 'SET_ORDER_COMPLETE') {
      // A cart makes one order. Told once more, the app would empty the bag that has been begun since.
      if (orderCompleted.current) return undefined;
      orderCompleted.current = true;
      // The shop has chosen this service, so its word counts as the app's own. What it hands over stays marked.
      await onAction({ action: name, params: action.params });
      return undefined;
    }
    if (name === 'CHECK_WEBVIEW_CAN_HANDLE')
      webViewCanHandleCurrentUrl({ url: String(action.params?.url) }, onAction);
    if (name !== 'OPEN_SHOPIFY_NATIVE_CHECKOUT') return onAction(action);
    await openOwnCheckout(action, cartId, onAction);
    return undefined;
  };
  return { orderCompleted, isHeard, request };
}
