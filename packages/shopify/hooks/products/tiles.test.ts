import { handleAction } from '@plovista/app/actions/handleAction';
import type { UnknownRecord } from '@plovista/core/types';
import { act, renderHook } from '@testing-library/react-native';
import { trackProductViewedWithoutData } from '../../data/analytics/trackWithoutData';
import type { ProductRecord } from '../../data/catalogue/productRecord';
import { shopConfig } from '../../data/shop/shopConfig';
import { configureShop } from '../../testing/configureShop';
import { useAppPrice } from './useAppPrice';
import { useShopifyProduct } from './useShopifyProduct';
import { useShopifyProductV2 } from './useShopifyProductV2';

jest.mock('@plovista/app/actions/handleAction');
jest.mock('../../data/analytics/trackWithoutData');

beforeEach(() => {
  configureShop({});
  shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
  jest.clearAllMocks();
});

const money = (amount: string) => ({ amount, currencyCode: 'INR' });
const polo = (
  before: [lowest: string, highest: string],
  more: Partial<ProductRecord> = {},
): ProductRecord => ({
  id: 'p',
  handle: 'polo',
  priceRange: { minVariantPrice: money('750.00') },
  compareAtPriceRange: { minVariantPrice: money(before[0]), maxVariantPrice: money(before[1]) },
  ...more,
});

test.each<[string, ProductRecord | undefined, UnknownRecord]>([
  [
    'reduced',
    polo(['1000.00', '1200.00']),
    {
      compareAtPriceRange: 1000,
      priceRange: 750,
      onSale: true,
      salePercentage: '25 %',
      regularPrice: '1200.00',
      regularPriceWithCurrency: '₹ 1200',
    },
  ],
  ['not reduced', polo(['0.0', '0.0']), { compareAtPriceRange: false, onSale: false, salePercentage: null }],
  ['missing', undefined, { priceRange: false, onSale: false, regularPriceWithCurrency: '' }],
])('a tile sums up a product that is %s', (_, product, summary) => {
  const { result } = renderHook(() => useShopifyProduct({ product: product && { node: product } }));
  expect(result.current).toMatchObject({ product, ...summary });
});

describe('a tile that opens its product by itself', () => {
  const firstAvailable = { first_available_product_price: 'first_available_product_price' };
  const inStock = (price: string, before: string) => ({
    variants: {
      edges: [
        { node: { id: 'm', availableForSale: true, price: money(price), compareAtPrice: money(before) } },
      ],
    },
  });

  test.each<[string, UnknownRecord, ProductRecord, UnknownRecord]>([
    [
      'the lowest prices',
      {},
      polo(['1000.00', '1200.00'], inStock('900.00', '1800.00')),
      { finalSalePrice: 750, finalRegularPrice: 1000, isOnSale: true, salePercentage: '25 %' },
    ],
    [
      'those of the first variant in stock',
      firstAvailable,
      polo(['1000.00', '1200.00'], inStock('900.00', '1800.00')),
      { finalSalePrice: '₹ 900', finalRegularPrice: '₹ 1800', isOnSale: true, salePercentage: '50 %' },
    ],
    [
      'one price where both are the same',
      firstAvailable,
      polo(['0.0', '0.0'], inStock('900.00', '900.00')),
      { finalSalePrice: '₹ 900', finalRegularPrice: 0, isOnSale: false, salePercentage: null },
    ],
  ])('shows %s', (_, settings, product, prices) => {
    configureShop(settings);
    const { result } = renderHook(() => useShopifyProductV2({ product }));
    expect(result.current).toMatchObject({ salePriceWithCurrency: '₹ 750', ...prices });
  });

  test.each([
    [undefined, { action: 'OPEN_PRODUCT_DETAIL' }, 0],
    [true, { action: 'OPEN_INAPP_PAGE', pageId: 'productDetail' }, 1],
  ])('has the view reported once (known in part: %s)', async (isPartial, action, reports) => {
    const product = polo(['0.0', '0.0'], { open_product_by_id: isPartial });
    const { result } = renderHook(() => useShopifyProductV2({ product }));
    await act(() => result.current.openProduct());
    expect(handleAction).toHaveBeenCalledWith(expect.objectContaining(action));
    expect(trackProductViewedWithoutData).toHaveBeenCalledTimes(reports);
  });
});

test.each<[string, string[] | undefined, string | number, price: string]>([
  ['a discount', ['Work', '_plovista-discount:20'], '20', '800'],
  ['half a rupee, which goes up', ['_plovista-discount:0.05:x'], '0.05', '1000'],
  ['no number', ['_plovista-discount:soon'], 0, '1000'],
  ['no tags', undefined, 0, '1000'],
])("the app's own price with %s", (_, tags, percentage, price) => {
  const { result } = renderHook(() => useAppPrice({ tags, salePrice: 1000, regularPrice: '2000' }));
  expect(result.current).toEqual({
    enabled: false,
    customText: '',
    appExclusivePricePercentage: percentage,
    appExclusivePrice: price,
    appExclusivePriceWithCurrency: `₹ ${price}`,
  });
});
