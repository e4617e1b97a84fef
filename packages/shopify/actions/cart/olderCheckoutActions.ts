import { leavePage } from '@plovista/app/actions/leavePage';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { readRecord } from '@plovista/core/hooks/sent';
import type {
  ActionDeps,
  ActionHandler,
  ActionRecord,
  ActionTable,
  UnknownRecord,
} from '@plovista/core/types';
import { goodsOf } from '../../data/cart/hasGoods';
import { noteCheckout } from '../../data/cart/past/soldCarts';
import { checkoutOf } from '../../data/cart/stored/storedCart';
import { allSoldOut } from '../../data/format/failureText';
import { toNumber } from '../../data/format/money';
import { type CheckoutData, checkoutOfResponse } from '../../data/legacyCheckout/checkout';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { type AddressChoice, chooseDeliveryAddress } from '../address/chooseDeliveryAddress';
import { clearBuyNowCart } from '../checkout/buyNowCart';
import { openPage } from '../navigation/openPage';
import { storageOf } from '../shopper';
import { showFailure, showMessage } from '../showMessage';
import { saveCartToLocal } from './olderCheckout';

/** Opens the web page of the stored checkout, as the customer who is logged in. */
function openWebCheckout(deps: ActionDeps): ActionRecord {
  clearBuyNowCart();
  const token = storageOf(deps).user?.accessToken;
  const headers = token ? { headers: { 'X-Shopify-Customer-Access-Token': token } } : {};
  return {
    ...openPage('CheckoutPaymentWebview'),
    pageData: { source: { uri: checkoutOf(storageOf(deps))?.webUrl, ...headers } },
  };
}

const openCheckout: ActionHandler<'OPEN_CHECKOUT'> = async (_action, deps) => {
  const stored = checkoutOf(storageOf(deps));
  if (!stored?.lineItems?.edges.length) {
    await showMessage('Cart is empty', deps);
    return;
  }
  const cart = goodsOf(stored);
  const lines = cart.lineItems?.edges ?? [];
  if (lines.length === 0) {
    await showMessage(allSoldOut, deps);
    return;
  }
  if (cart.id) noteCheckout({ id: cart.id });
  emitEvent('beginCheckout', { cart });
  const details = {
    id: cart.id,
    currency: cart.totalPrice?.currencyCode,
    total_amount: toNumber(cart.totalPrice?.amount),
    products_count: lines.length,
  };
  analytics.track('checkout_started', details, { cart });
  await deps.handleAction(openWebCheckout(deps));
};

/** Makes an older checkout of a cart that a login has brought along. */
const migrateCart: ActionHandler<'MIGRAGE_CART'> = async (_action, deps) => {
  const { cart } = storageOf(deps);
  const lineItems = (cart?.lines?.edges ?? []).map(({ node: { merchandise, quantity } }) => ({
    variantId: merchandise.id,
    quantity,
  }));
  const checkout = checkoutOfResponse(await runShopifyMethod<CheckoutData>('checkoutCreate', { lineItems }));
  // Storing none would cost the shopper the bag that is there.
  if (!checkout) {
    await showFailure(deps);
    return;
  }
  saveCartToLocal(checkout, deps);
  await showMessage('Cart Mirgrated', deps);
  await deps.handleAction({ action: 'CHOOSE_ADDRESS' });
};

interface CheckoutAddress extends AddressChoice {
  shouldGoBack?: unknown;
}

const setShippingAddress: ActionHandler<'SET_SHIPPING_ADDRESS'> = async ({ params = {} }, deps) => {
  const { setDefault, shouldGoBack = true } = params;
  const choice = { address: readRecord(params.address), setDefault, skipSettingBlockData: true };
  if ((await chooseDeliveryAddress(choice, deps)) && shouldGoBack) await deps.handleAction(leavePage, deps);
};

const setShippingMethod: ActionHandler<'SET_SHIPPING_METHOD'> = async (_action, deps) => {
  const form = deps.pageState?._formData as UnknownRecord | undefined;
  const params = { shippingRateHandle: form?.shipping_method, checkoutId: checkoutOf(storageOf(deps))?.id };
  await runShopifyMethod('checkoutShippingLineUpdate', params);
  await deps.handleAction(openWebCheckout(deps));
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_CHECKOUT: object;
    MIGRAGE_CART: object;
    SET_SHIPPING_ADDRESS: { params?: CheckoutAddress };
    SET_SHIPPING_METHOD: object;
  }
}

/** The steps of the checkout that came before carts, for pages that still name them. */
export const olderCheckoutActions: ActionTable = {
  OPEN_CHECKOUT: openCheckout,
  MIGRAGE_CART: migrateCart,
  SET_SHIPPING_ADDRESS: setShippingAddress,
  SET_SHIPPING_METHOD: setShippingMethod,
};
