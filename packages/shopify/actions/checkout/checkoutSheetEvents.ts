import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { onEvent } from '@plovista/core/hooks/events';
import { redact } from '@plovista/core/log/redact';
import { appStorageApi } from '@plovista/core/state/appStorage';
import isEqual from 'lodash/isEqual';
import { isShopifyCheckoutSheetKitPreloadEnabled } from '../../data/cart/cartSettings';
import { noteBagPaid } from '../../data/cart/past/soldCarts';
import { reloadCartPage } from '../../data/cart/shown/reloadCartPage';
import { cartOf, clearCart, getCart } from '../../data/cart/stored/storedCart';
import { somethingWentWrong } from '../../data/format/failureText';
import { messageAction } from '../showMessage';
import { clearBuyNowCart, getBuyNowCart } from './buyNowCart';
import { shopifyCheckout } from './ShopifyCheckout';

/** What happened on a page of the checkout, as the shop's own analytics see it. */
interface PixelEvent {
  name?: string;
  id?: string;
  timestamp?: string;
  type?: string;
  data?: unknown;
  context?: unknown;
}

function onClose(): void {
  reloadCartPage();
  void shopifyCheckout.invalidate();
  // An order has taken the bag along. Who has left the checkout of a single product unpaid goes on looking at it.
  if (!getCart()?.totalQuantity && !getBuyNowCart()) void handleAction({ action: 'GO_TO_HOME' });
}

function onCompleted(event: object): void {
  if (shopifyCheckout.isOrdered) return;
  shopifyCheckout.isOrdered = true;
  if (shopifyCheckout.isForeign) return;
  void handleAction({ action: 'SET_ORDER_COMPLETE', params: { ...event } });
}

/** Forgets what the sheet has shown: a product that was bought at once, or the bag. */
function clearShown(): void {
  if (shopifyCheckout.isForeign) return;
  if (getBuyNowCart()) clearBuyNowCart();
  else if (noteBagPaid()) clearCart();
}

/** The sheet mends some errors by itself, and is gone after any other. The next checkout starts without what it holds. */
function onError({ code, recoverable }: { code?: string; recoverable?: boolean }): void {
  if (recoverable) return;
  const isSold = code === 'cart_completed';
  if (isSold && !shopifyCheckout.isOrdered) clearShown();
  onClose();
  if (shopifyCheckout.isOrdered) return;
  void handleAction(messageAction(isSold ? 'This has been paid already' : somethingWentWrong));
}

function onPixel({ name, id, timestamp, type, data = {}, context }: PixelEvent): void {
  if (!data && !context) return;
  const event = name ? `cs_${name}` : 'checkout_pixel_event';
  analytics.track(event, { name, id, timestamp, type }, redact({ data, context }));
}

/** Follows what the shopper does in the checkout sheet, and has the sheet ready where the shop wants that. */
export function registerCheckoutSheet(): void {
  shopifyCheckout.addEventListener('close', onClose);
  shopifyCheckout.addEventListener('completed', onCompleted);
  shopifyCheckout.addEventListener('error', onError);
  shopifyCheckout.addEventListener('pixel', onPixel);

  onEvent('open.cart', () => {
    if (isShopifyCheckoutSheetKitPreloadEnabled()) shopifyCheckout.preload();
  });
  // Every change of the bag and every answer that brings another one ends here.
  appStorageApi().subscribe((state, previous) => {
    const isSame = cartOf(state) === cartOf(previous) || isEqual(cartOf(state), cartOf(previous));
    if (!isSame && isShopifyCheckoutSheetKitPreloadEnabled()) void shopifyCheckout.invalidate();
  });
}
