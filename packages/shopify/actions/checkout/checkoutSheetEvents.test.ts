import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { createCheckoutSheet } from '@plovista/platform/checkoutSheet';
import { clearCart, saveCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { configureShop } from '../../testing/configureShop';
import { clearBuyNowCart, saveBuyNowCart } from './buyNowCart';
import { registerCheckoutSheet } from './checkoutSheetEvents';
import { shopifyCheckout } from './ShopifyCheckout';

jest.mock('@plovista/app/actions/handleAction', () => ({ handleAction: jest.fn(async () => undefined) }));
jest.mock('@plovista/platform/checkoutSheet', () => {
  const listeners: Record<string, (event?: object) => void> = {};
  const sheet = {
    listeners,
    addEventListener: (name: string, listener: () => void) => {
      listeners[name] = listener;
    },
    present: jest.fn(),
    preload: jest.fn(),
    invalidate: jest.fn(),
  };
  return { createCheckoutSheet: () => sheet };
});

interface Recorder {
  listeners: Record<string, (event?: object) => void>;
  present: jest.Mock;
  preload: jest.Mock;
  invalidate: jest.Mock;
}
const sheet = createCheckoutSheet() as unknown as Recorder;
const track = jest.spyOn(analytics, 'track').mockImplementation();

const cart = {
  id: 'gid://shopify/Cart/1',
  checkoutUrl: 'https://shop.example/cart/c/1',
  totalQuantity: 1,
} as ShopifyCart;

const preloads = (enable_shopify_checkout_sheet_kit_preload: boolean) =>
  configureShop({ advanced: { enable_shopify_checkout_sheet_kit_preload } });

registerCheckoutSheet();
beforeEach(() => {
  clearBuyNowCart();
  saveCart(cart);
  jest.clearAllMocks();
});

test('the sheet shows the bag’s checkout unless it is given another, and nothing without either', () => {
  shopifyCheckout.presentCheckout();
  shopifyCheckout.presentCheckout('https://other.example');
  clearCart();
  shopifyCheckout.presentCheckout();
  expect(sheet.present.mock.calls).toEqual([[cart.checkoutUrl], ['https://other.example']]);
  expect(shopifyCheckout.preload()).toBe(false);
});

test('a closed sheet has the cart page load again, and leads home when the bag has been bought', () => {
  const keys = [1, 2].map(() => {
    sheet.listeners.close?.();
    return appStorageApi().getState().refetchCart;
  });
  expect(new Set(keys).size).toBe(2);
  expect(String(keys[0])).toMatch(/^[1-9]\d{7}$/);
  clearCart();
  saveBuyNowCart(cart);
  sheet.listeners.close?.();
  expect(handleAction).not.toHaveBeenCalled();
  clearBuyNowCart();
  sheet.listeners.close?.();
  expect(jest.mocked(handleAction).mock.calls).toEqual([[{ action: 'GO_TO_HOME' }]]);
  expect(sheet.invalidate).toHaveBeenCalledTimes(4);
});

test('an order in the sheet is completed with its details', () => {
  const orderDetails = { id: '1' };
  sheet.listeners.completed?.({ orderDetails });
  expect(handleAction).toHaveBeenCalledWith({ action: 'SET_ORDER_COMPLETE', params: { orderDetails } });
});

test('what the checkout’s own analytics see is reported, without its secrets', () => {
  const pixel = (event: object) => sheet.listeners.pixel?.(event);
  pixel({ name: 'payment_info_submitted', id: '7', data: { checkout: { token: 't', currency: 'INR' } } });
  pixel({});
  pixel({ data: null });
  expect(track.mock.calls).toEqual([
    [
      'cs_payment_info_submitted',
      { name: 'payment_info_submitted', id: '7' },
      { data: { checkout: { token: '***', currency: 'INR' } } },
    ],
    ['checkout_pixel_event', {}, { data: {} }],
  ]);
});

test.each([true, false])('the checkout is loaded ahead while the shop wants that: %p', (isOn) => {
  preloads(isOn);
  emitEvent('open.cart');
  expect(sheet.preload.mock.calls).toEqual(isOn ? [[cart.checkoutUrl]] : []);
  // The page of the bag asks for it when it opens.
  saveCart({ ...cart });
  expect(sheet.invalidate).not.toHaveBeenCalled();
  saveCart({ ...cart, note: 'Ring twice' });
  clearCart();
  expect(sheet.invalidate).toHaveBeenCalledTimes(isOn ? 2 : 0);
});
