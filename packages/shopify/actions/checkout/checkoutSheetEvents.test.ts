import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { phoneSheet, tellOfSheet } from '@plovista/platform/testing/checkoutSheet';
import { noteCheckout } from '../../data/cart/past/soldCarts';
import { clearCart, getCart, saveCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { configureShop } from '../../testing/configureShop';
import { clearBuyNowCart, getBuyNowCart, saveBuyNowCart } from './buyNowCart';
import { registerCheckoutSheet } from './checkoutSheetEvents';
import { shopifyCheckout } from './ShopifyCheckout';

jest.mock('@plovista/app/actions/handleAction', () => ({ handleAction: jest.fn(async () => undefined) }));
jest.mock('@plovista/platform/checkoutSheet', () =>
  jest.requireActual('@plovista/platform/testing/checkoutSheet'),
);

const track = jest.spyOn(analytics, 'track').mockImplementation();

const cart = {
  id: 'gid://shopify/Cart/1',
  checkoutUrl: 'https://shop.example/cart/c/1',
  totalQuantity: 1,
  lines: { nodes: [] },
  attributes: [],
} as unknown as ShopifyCart;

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
  expect(phoneSheet.present.mock.calls).toEqual([[cart.checkoutUrl], ['https://other.example']]);
  expect(shopifyCheckout.preload()).toBe(false);
});

test('a closed sheet has the cart page load again, and leads home when the bag has been bought', () => {
  const keys = [1, 2].map(() => {
    tellOfSheet('close');
    return appStorageApi().getState().refetchCart;
  });
  expect(new Set(keys).size).toBe(2);
  expect(String(keys[0])).toMatch(/^[1-9]\d{7}$/);
  clearCart();
  saveBuyNowCart(cart);
  tellOfSheet('close');
  expect(handleAction).not.toHaveBeenCalled();
  clearBuyNowCart();
  tellOfSheet('close');
  expect(jest.mocked(handleAction).mock.calls).toEqual([[{ action: 'GO_TO_HOME' }]]);
  expect(phoneSheet.invalidateCache).toHaveBeenCalledTimes(4);
});

describe('a sheet that an error has closed', () => {
  const fail = (code: string, recoverable = false) =>
    tellOfSheet(
      'error',
      JSON.stringify({ __typename: 'CheckoutExpiredError', message: 'x', code, recoverable }),
    );
  const single = { ...cart, id: 'gid://shopify/Cart/2' };
  const stored = () => [getCart()?.id, getBuyNowCart()?.id];
  const dispatched = () =>
    jest.mocked(handleAction).mock.calls.map(([{ action, params }]) => params?.title ?? action);
  const paid = 'This has been paid already';

  test.each<[string, 'the bag' | 'one product', (string | undefined)[], string[]]>([
    ['cart_completed', 'the bag', [undefined, undefined], ['GO_TO_HOME', paid]],
    ['cart_completed', 'one product', [cart.id, undefined], [paid]],
    ['cart_expired', 'the bag', [cart.id, undefined], ['Something went wrong']],
    ['http_error', 'one product', [cart.id, single.id], ['Something went wrong']],
  ])('by %s, with %s in it, says so', (code, shown, left, told) => {
    if (shown === 'one product') saveBuyNowCart(single);
    else noteCheckout(cart);
    fail(code);
    expect(stored()).toEqual(left);
    expect(dispatched()).toEqual(told);
    expect(phoneSheet.invalidateCache).toHaveBeenCalled();
  });

  test('is none while the sheet mends the error itself', () => {
    fail('cart_completed', true);
    expect(stored()).toEqual([cart.id, undefined]);
    expect(handleAction).not.toHaveBeenCalled();
  });
});

test('an order is completed with its details, once for each opening of the sheet', () => {
  const orderDetails = { id: '1' };
  const completion = [{ action: 'SET_ORDER_COMPLETE', params: { orderDetails } }];
  for (const times of [1, 2]) {
    shopifyCheckout.presentCheckout();
    tellOfSheet('completed', { orderDetails });
    // The page that thanks loads again, and then fails.
    tellOfSheet('completed', { orderDetails });
    tellOfSheet('error', { code: 'cart_completed', recoverable: false });
    expect(jest.mocked(handleAction).mock.calls).toEqual(Array(times).fill(completion));
  }
  expect(getCart()).toBeDefined();
});

test('what the checkout’s own analytics see is reported, without its secrets', () => {
  const pixel = (event: object) => tellOfSheet('pixel', event);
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
  expect(phoneSheet.preload.mock.calls).toEqual(isOn ? [[cart.checkoutUrl]] : []);
  // The page of the bag asks for it when it opens.
  saveCart({ ...cart });
  expect(phoneSheet.invalidateCache).not.toHaveBeenCalled();
  saveCart({ ...cart, note: 'Ring twice' });
  clearCart();
  expect(phoneSheet.invalidateCache).toHaveBeenCalledTimes(isOn ? 2 : 0);
});
