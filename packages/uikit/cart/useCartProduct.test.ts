import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { onEvent } from '@plovista/core/hooks/events';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act } from '@testing-library/react-native';
import { useCartProduct } from './useCartProduct';

const money = (amount: number) => ({ amount: String(amount), currencyCode: 'INR' });

interface Given {
  quantity?: number;
  price?: number;
  discount?: number;
  attributes?: { key: string; value: string }[];
}

const line = ({ quantity = 2, price = 80, discount, attributes = [] }: Given = {}) => ({
  node: {
    id: 'line-1',
    title: 'Polo',
    quantity,
    variant: {
      id: 'variant-1',
      title: 'Default Title',
      price: money(price),
      compareAtPrice: money(100),
      quantityAvailable: 3,
      product: { id: 'product-1' },
    },
    estimatedCost: { totalAmount: money(quantity * price) },
    discountAllocations: discount
      ? [{ allocatedAmount: money(discount), discountApplication: { code: 'SPRING' } }]
      : [],
    customAttributes: attributes,
  },
});

const onAction = jest.fn(async (_: ActionRecord): Promise<unknown> => undefined);
const draw = (given?: Given) =>
  renderHookOnPage(() => useCartProduct({ blockData: line(given), onAction: dispatchTo(onAction) }), {
    wrapper: KitTheme,
  }).result;

beforeEach(() => {
  onAction.mockReset();
  configureShop({});
  shopConfig.set({ shop: { moneyFormat: '₹{{amount}}' } });
});

const giftMark = { key: '_plovista_free_gift', value: 'Free Gift' };

test.each<[string, Given, UnknownRecord]>([
  [
    'a reduced line',
    {},
    {
      onSale: true,
      variationText: '',
      lineItemTotalPrice: '160',
      lineItemRegularPrice: 200,
      regularPriceWithCurrency: '₹200',
      variantLineItemRegularPriceWithCurrency: '₹200',
      variantLineItemSalePriceWithCurrency: '₹160',
      salePrice: '₹160',
      unitSalePrice: '₹80',
      itemSavingsAmount: '40',
      hasDiscount: false,
      maxQuantity: 1000,
    },
  ],
  [
    'a line with a discount',
    { discount: 10 },
    {
      lineItemTotalPrice: '150',
      hasDiscount: true,
      itemSavingsAmount: '50',
      lineItemDiscountCodes: ['SPRING'],
    },
  ],
  ['a gift', { price: 0, attributes: [giftMark] }, { isFreeGift: true, isPlovistaFreeGift: true }],
  ['a gift that costs', { attributes: [giftMark] }, { isFreeGift: false, isPlovistaFreeGift: true }],
  ['a free line', { price: 0 }, { isFreeGift: true, isPlovistaFreeGift: false }],
])('tells the figures of %s', (_, given, figures) => {
  expect(draw(given).current).toMatchObject(figures);
});

test('the stock limits the quantity where the shop checks it', async () => {
  configureShop({ enable_variant_level_quantity_check: true });
  const result = draw();
  await act(() => result.current.increaseQuantity(2));
  expect(onAction.mock.calls).toEqual([
    [{ action: 'SHOW_MESSAGE', params: { title: 'The maximum quantity for this product has been reached' } }],
  ]);
});

test('the shopper reads why the shop refuses a quantity', async () => {
  onAction.mockResolvedValueOnce({ status: 'fail', message: 'Only 3 left' });
  const result = draw({ quantity: 1 });
  await act(() => result.current.decreaseQuantity(2));
  const { variant } = line().node;
  const { product } = variant;
  expect(onAction.mock.calls).toEqual([
    [
      {
        action: 'UPDATE_CART_V2',
        params: { lineItemId: 'line-1', product, variant, quantity: 0, updateCartPageStateRequired: true },
      },
    ],
    [{ action: 'SHOW_MESSAGE', params: { title: 'Only 3 left' } }],
  ]);
});

test('a line leads to its product, and leaves the bag once', async () => {
  const removed = jest.fn();
  onEvent('removeFromCart', removed);
  const result = draw();
  await act(() => result.current.openProduct({ extraParams: { from: 'bag' } }));
  const referrer = { name: 'cart-product', type: 'cart-product-list', title: 'Cart' };
  expect(onAction).toHaveBeenCalledWith({
    action: 'OPEN_PRODUCT',
    productId: 'product-1',
    variantId: 'variant-1',
    params: { surface: 'cart-product', referrer, extraParams: { from: 'bag' } },
  });
  await act(() => Promise.all([result.current.onRemoveItem(), result.current.onRemoveItem()]));
  expect(removed).toHaveBeenCalledTimes(1);
  expect(removed).toHaveBeenCalledWith(
    expect.objectContaining({ currency: 'INR', price: '160', id: 'line-1', title: 'Polo' }),
  );
});
