import { addFilterByName, defaultHooks } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import type { ShopifyCartLine } from '../../data/client/documents/types';
import { shopConfig } from '../../data/shop/shopConfig';
import { configureShop } from '../../testing/configureShop';
import { describeCartLine } from './cartLine';

const money = (amount: string | undefined) => (amount ? { amount, currencyCode: 'INR' } : null);

interface Given {
  price: string;
  before?: string;
  quantity?: number;
  discounts?: object[];
  attributes?: object[];
  total?: string;
}

const line = ({ price, before, quantity = 1, discounts = [], attributes = [], total = price }: Given) =>
  ({
    id: 'line',
    quantity,
    attributes,
    estimatedCost: { amount: money(price), compareAtAmount: money(before), totalAmount: money(total) },
    discountAllocations: discounts,
    merchandise: {
      id: 'm',
      title: 'Default Title',
      price: money(price),
      compareAtPrice: money(before),
      product: { id: 'p', title: 'Polo' },
    },
  }) as unknown as ShopifyCartLine;

const off = (amount: string, more: object = {}) => ({ discountedAmount: money(amount), ...more });
const giftMark = { key: '_plovista_free_gift', value: 'Free Gift' };

beforeEach(() => {
  configureShop({});
  shopConfig.set({ shop: { moneyFormat: '₹{{amount}}' } });
});

const decimals = { display_decimals_in_cart_page: true };

test.each<[string, UnknownRecord, Given, UnknownRecord]>([
  [
    'three reduced pieces',
    {},
    { price: '750.00', before: '1000.00', quantity: 3, total: '2250.00' },
    {
      variationText: '',
      onSale: true,
      unitSalePrice: '₹750',
      unitRegularPrice: '₹1000',
      salePrice: '₹2250',
      regularPrice: '₹3000',
      regularPriceWithCurrency: '₹3000',
      lineItemTotalPrice: '2250',
      lineItemSubTotalPriceWithCurrency: '₹2250',
      lineItemRegularPrice: 3000,
      variantLineItemRegularPriceWithCurrency: '₹1000',
      variantLineItemSalePriceWithCurrency: '₹2250',
      itemSavingsAmount: '750',
      itemSavingsWithCurrency: '₹750',
      hasSavings: true,
      hasDiscount: false,
      discountTitle: null,
      isLineItemFree: false,
    },
  ],
  [
    'pieces that never cost more, with discounts',
    decimals,
    {
      price: '99.90',
      quantity: 2,
      discounts: [
        off('10.05', { title: 'Spring' }),
        off('5.00', { code: 'SAVE5' }),
        off('0', { title: 'Tea' }),
      ],
    },
    {
      onSale: false,
      unitRegularPrice: '',
      regularPrice: '',
      lineItemTotalPrice: '184.75',
      lineItemRegularPrice: 199.8,
      variantLineItemRegularPriceWithCurrency: '₹199.80',
      itemSavingsAmount: '15.05',
      hasDiscount: true,
      discountTitle: 'Spring\nTea',
      lineItemDiscountCodes: ['SAVE5'],
    },
  ],
  [
    'halves, with decimals for the total only',
    { free_gift_price_to_fixed_value: '2' },
    { price: '1.005', before: '1.505' },
    { lineItemTotalPrice: '1.01', itemSavingsAmount: '0' },
  ],
  [
    'a discount of all that it costs',
    {},
    { price: '1.10', quantity: 3, discounts: [off('3.30')] },
    { lineItemTotalPrice: '0', isLineItemFree: true, isFreeGift: true },
  ],
  [
    'a free line that is marked as a gift',
    {},
    { price: '0.0', attributes: [giftMark] },
    { isFreeGift: true },
  ],
  [
    'a free line that is engraved',
    {},
    { price: '0.0', attributes: [{ key: 'Monogram', value: 'AP' }] },
    { isLineItemFree: true, isFreeGift: false },
  ],
  [
    'a marked line that costs as much as a gift may',
    { max_price_for_free_gift: '10' },
    { price: '10.00', attributes: [giftMark] },
    { isLineItemFree: false, isFreeGift: false },
  ],
  [
    'a marked line that costs less',
    { max_price_for_free_gift: '10' },
    { price: '9.99', attributes: [giftMark] },
    { isLineItemFree: true, isFreeGift: true },
  ],
])('tells the figures of %s', (_, settings, given, expected) => {
  configureShop(settings);
  expect(describeCartLine(line(given))).toMatchObject(expected);
});

test('plug-ins hide discount titles, leave out reductions and set limits', () => {
  const answers = {
    'condition-for-script-title-showing-in-cart': false,
    'shopify-cart-include-compare-price-for-savings': false,
    'max-quantity-cart': 2,
    'shopify-cart-can-remove-item': false,
  };
  for (const [hook, answer] of Object.entries(answers)) addFilterByName(hook, 'test', () => answer);
  const discounts = [off('5.00', { title: 'Spring', code: 'SAVE5' })];
  expect(describeCartLine(line({ price: '80', before: '100', quantity: 2, discounts }))).toMatchObject({
    discountTitle: null,
    lineItemDiscountCodes: ['SAVE5'],
    itemSavingsAmount: '5',
    isMaxQuantityReached: true,
    canRemoveItem: false,
    canUpdateQuantity: true,
  });
  for (const hook of Object.keys(answers)) defaultHooks.removeFilter(hook, 'test');
});
