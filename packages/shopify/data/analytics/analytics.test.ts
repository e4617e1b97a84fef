import { analytics } from '@plovista/core/analytics/analytics';
import { appStorageRestored } from '@plovista/core/state/appStorage';
import { configureShop } from '../../testing/configureShop';
import { fakeStorefront } from '../../testing/fakeStorefront';
import { registerShopifyDataSource } from '../ShopifyDataSource';
import { getCartParams } from './cartParams';
import { multipleProductParams, singleProductContext, singleProductParams } from './productParams';
import { trackAddToCartWithoutData, trackProductViewedWithoutData } from './trackWithoutData';

const inr = (amount: string) => ({ amount, currencyCode: 'INR' });

const variant = {
  id: 'gid://shopify/ProductVariant/11',
  title: 'M',
  price: inr('1200.00'),
  compareAtPrice: inr('1500.00'),
  image: { thumbnail: 'm.jpg' },
};

const product = {
  id: 'gid://shopify/Product/1',
  title: 'Linen shirt',
  vendor: 'Halvorn',
  productType: 'Shirts',
  priceRange: { minVariantPrice: inr('999.0') },
  variants: { edges: [{ node: variant }] },
};

const productParams = {
  item_name: 'Linen shirt',
  currency: 'INR',
  item_id: '1',
  price: 999,
  item_brand: 'Halvorn',
  item_category: 'Shirts',
};

const variantParams = {
  item_variant: 'M',
  variant_price: '1200.00',
  value: 1200,
  variant_currency: 'INR',
  variant_id: '11',
  variant_discounted_price: 300,
  variant_discounted_percentage: 20,
};

describe('parameters', () => {
  it('describe a product and its variant, given as records or as entries of a list', () => {
    const extra = { value: 5, quantity: 2 };
    expect(singleProductParams(product, null, extra)).toEqual({ ...productParams, ...extra });
    const both = { ...productParams, quantity: 2, ...variantParams };
    expect(singleProductParams(product, variant, extra)).toEqual(both);
    expect(singleProductParams({ node: product }, { node: variant }, extra)).toEqual(both);
    const fullPrice = singleProductParams(product, { ...variant, compareAtPrice: variant.price });
    expect(fullPrice).not.toHaveProperty('variant_discounted_price');
  });

  it('describe a list under the caller’s name, and a cart of either shape', () => {
    expect(multipleProductParams([{ node: product }], { item_list_name: 'Linen' })).toEqual({
      item_list_id: 'product_list',
      item_list_name: 'Linen',
      items: [{ ...productParams, ...variantParams }],
    });
    const cart = { checkoutId: 'c1?key=9', value: 50.5, currency: 'INR' };
    const id = 'gid://shopify/Cart/c1?key=9';
    expect(getCartParams({ id, estimatedCost: { totalAmount: inr('50.50') } })).toEqual(cart);
    expect(getCartParams({ id, totalPrice: inr('50.50') })).toEqual(cart);
  });

  it('come with a context', () => {
    const image = { thumbnail: 'm.jpg', url: 'm.jpg' };
    expect(singleProductContext({ node: product }, variant, 'home', { referrer: 'push' })).toEqual({
      product,
      variant: { ...variant, image },
      pageId: 'home',
      referrer: 'push',
    });
    expect(singleProductContext(product)).toEqual({ product, variant: {}, pageId: false });
  });
});

describe('a product known by its id', () => {
  const track = jest.spyOn(analytics, 'track').mockImplementation();

  beforeAll(async () => {
    await appStorageRestored;
    registerShopifyDataSource();
  });

  beforeEach(() => track.mockClear());

  it('is loaded to report that it was viewed', async () => {
    const requests = fakeStorefront(({ variables }) => ({
      data: { product: variables.handle === 'linen' ? product : null },
    }));
    await trackProductViewedWithoutData(undefined, 'linen', {}, { referrer: 'push' });
    await trackProductViewedWithoutData('gid://shopify/Product/2', 'linen');
    expect(requests.map(({ variables }) => variables)).toEqual([
      { handle: 'linen' },
      { id: 'gid://shopify/Product/2' },
    ]);
    expect(track.mock.calls).toEqual([
      [
        'product_viewed',
        { ...productParams, ...variantParams },
        { product, variant: {}, pageId: null, referrer: 'push' },
      ],
    ]);
  });

  it('is loaded to report that it was added to the cart', async () => {
    fakeStorefront(() => ({ data: { product } }));
    await trackAddToCartWithoutData(product.id, variant.id);
    expect(track).toHaveBeenCalledWith(
      'product_added_to_cart',
      { ...productParams, quantity: 1, ...variantParams },
      { product, variant: {}, pageId: false },
    );
  });

  it('stays unreported when the request fails or the shop has turned this off', async () => {
    const log = jest.spyOn(console, 'error').mockImplementation();
    const requests = fakeStorefront(() => Promise.reject(new Error('offline')));
    await trackAddToCartWithoutData(product.id, variant.id);
    expect(log).toHaveBeenCalledTimes(1);

    configureShop({ disable_tracking_product_without_data: true });
    await trackAddToCartWithoutData(product.id, variant.id);
    await trackProductViewedWithoutData(product.id);
    expect(requests).toHaveLength(1);
    expect(track).not.toHaveBeenCalled();
  });
});
