import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { createPageStateStore, PageStateProvider } from '@plovista/core/state/pageState';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { UnknownRecord } from '@plovista/core/types';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { configureShop } from '../../../testing/configureShop';
import {
  calculateCartSavings,
  calculateLineItemSavings,
  getCartCurrentQuantity,
  getCartFigures,
} from './cartModel';
import { useCart } from './useCart';

const money = (amount: string) => ({ amount, currencyCode: 'INR' as const });

const discount = (amount: string) => ({ discountedAmount: money(amount) });

function line(price: string, before: string | null, quantity: number, ...discounts: string[]) {
  const compareAtAmount = before === null ? null : money(before);
  const estimatedCost = { amount: money(price), compareAtAmount };
  return { quantity, estimatedCost, discountAllocations: discounts.map(discount) };
}

type Cart = Parameters<typeof getCartFigures>[0];

const cart = (total: string, lines: unknown[], totalQuantity = 1, ...discounts: string[]) =>
  ({
    totalQuantity,
    estimatedCost: { totalAmount: money(total) },
    lines: { nodes: lines.map((node) => ({ merchandise: { product: { id: 'p1' } }, ...(node as object) })) },
    discountAllocations: discounts.map(discount),
  }) as unknown as Cart;

afterEach(() => configureShop({}));

const decimals = { display_decimals_in_cart_page: true };
const shipping = { free_shipping_settings: { minimum_order_amount: '999', shipping_fee: '99' } };

test.each<[string, UnknownRecord, Cart, UnknownRecord]>([
  [
    'a reduced line with a discount',
    {},
    cart('2300.00', [line('1200.00', '1500.00', 2, '100.00')]),
    {
      cartTotalSavings: 700,
      cartTotalSavingWithoutDiscount: 600,
      cartDiscountSavings: '100',
      cartTotalPrice: 3000,
    },
  ],
  [
    'a discount of the whole cart',
    {},
    cart('950.00', [line('1000.00', null, 1)], 1, '50.00'),
    {
      cartTotalSavings: 50,
      cartTotalSavingWithoutDiscount: 0,
      cartDiscountSavings: '50',
      cartTotalPrice: 1000,
    },
  ],
  [
    'halves, which add up',
    {},
    cart('30.50', [line('10.00', '10.50', 3)]),
    { cartTotalPrice: 32, cartTotalSavings: 1, cartSubTotalAmount: 31 },
  ],
  [
    'a reduction whose half goes up, which is no discount',
    {},
    cart('30.00', [line('10.00', '10.50', 3)]),
    { cartTotalSavings: 2, cartTotalSavingWithoutDiscount: 2, cartDiscountSavings: 0 },
  ],
  [
    'decimals',
    decimals,
    cart('30.50', [line('10.00', '10.50', 3)]),
    { cartTotalSavings: 1.5, cartSubTotalAmount: 30.5, cartTotalPayable: 'INR 30.50' },
  ],
  [
    'an order below the minimum',
    shipping,
    cart('800.00', []),
    { cartTotalPayableWithCurrency: 'INR 899', isFreeShipping: false, shippingFee: 99 },
  ],
  [
    'an order above it',
    shipping,
    cart('1000.00', []),
    { cartTotalPayableWithCurrency: 'INR 1000', isFreeShipping: true, shippingFee: 99 },
  ],
  [
    'settings that are no texts',
    { free_shipping_settings: { minimum_order_amount: 999, shipping_fee: 99 } },
    cart('800.00', []),
    { isFreeShipping: true, shippingFee: 0 },
  ],
  [
    'a cart that has not arrived',
    shipping,
    {},
    {
      cartSubTotalAmount: 0,
      cartTotalSavings: 0,
      cartDiscountSavings: 0,
      cartTotalPrice: 0,
      isFreeShipping: true,
    },
  ],
])('tells the figures of %s', (_name, settings, given, expected) => {
  configureShop(settings);
  expect(getCartFigures(given)).toMatchObject(expected);
});

test('savings count reductions only where plug-ins let them, and stop at what cannot be read', () => {
  const reduced = line('10.00', '12.00', 2, '1.25');
  expect(calculateLineItemSavings(reduced)).toBe(5.25);
  expect(calculateLineItemSavings(reduced, false)).toBe(1.25);
  addFilter('shopify-cart-include-compare-price-for-savings', 'test', () => false);
  configureShop(decimals);
  expect(calculateCartSavings([reduced])).toBe('1.25');
  defaultHooks.removeFilter('shopify-cart-include-compare-price-for-savings', 'test');

  const log = jest.spyOn(console, 'error').mockImplementation();
  expect(calculateCartSavings([reduced, null as never, reduced])).toBe('5.25');
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

test('finds a variant in an older checkout, past lines whose own was deleted', () => {
  const edges = [{ node: { quantity: 1, variant: null } }, { node: { quantity: 2, variant: { id: 'v1' } } }];
  storeAnyway({ checkout: { lineItems: { edges } } });
  expect(['v1', 'v2'].map(getCartCurrentQuantity)).toEqual([2, null]);
});

describe('useCart', () => {
  const render = (onAction?: () => unknown) => {
    const createStore = createPageStateStore({ pageId: 'cartPageCheckout' });
    const wrapper = ({ children }: PropsWithChildren) =>
      createElement(PageStateProvider, { createStore }, children);
    return renderHook(() => useCart({ onAction }), { wrapper });
  };

  test('shows the page’s cart, and the same record until that changes', () => {
    const { result, rerender } = render();
    expect(result.current).toMatchObject({ lines: [], lineItems: [], isFreeShipping: true });
    const { cart: before, lineItems } = result.current;
    rerender({});
    act(() => result.current.setCanCheckout(true));
    expect(result.current.canCheckout).toBe(true);
    expect(result.current.cart).toBe(before);
    expect(result.current.lineItems).toBe(lineItems);
  });

  test('is loading while the checkout opens, also when that fails', async () => {
    let fail = () => {};
    const onAction = jest.fn(
      () =>
        new Promise((_, reject) => {
          fail = () => reject(new Error('no checkout'));
        }),
    );
    const { result } = render(onAction);
    act(() => void result.current.openCheckout({ from: 'cart' }));
    expect(result.current.checkoutLoading).toBe(true);
    expect(onAction).toHaveBeenCalledWith({ action: 'START_CHECKOUT', params: { from: 'cart' } });
    await act(async () => fail());
    expect(result.current.checkoutLoading).toBe(false);
  });
});
