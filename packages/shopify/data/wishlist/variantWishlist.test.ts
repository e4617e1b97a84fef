/*
 * Checks the variant wishlist from both sides: the store with its badge number, and the hook with
 * its analytics reports. The store is shared by all tests and emptied before each. `wishlist` is a
 * state taken once, whose methods still work on the store as it is at the call.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { act, renderHook } from '@testing-library/react-native';
import type { ProductRecord } from '../catalogue/productRecord';
import { useVariantWishlist } from './useVariantWishlist';
import {
  getVariantWishlistVariantIdsForProduct,
  useVariantWishlistProductIds,
  useVariantWishlistStore,
} from './variantWishlistStore';

const wishlist = useVariantWishlistStore.getState();
const badge = () => appStorageApi().getState().saved_items_count;

beforeAll(() => Promise.all([appStorageRestored, useVariantWishlistStore.restored]));

beforeEach(() => act(() => wishlist.clearWishlist()));

it('keeps one product for each variant, and their number where badges read it', () => {
  wishlist.addToWishlistInBatch([
    ['s', 'shirt'],
    ['m', 'shirt'],
    ['l', 'polo'],
  ]);
  // A variant belongs to one product, so this moves 'm' from the shirt to the polo and the count
  // stays 3. It keeps its place before 'l'.
  wishlist.addToWishlist('m', 'polo');
  expect(wishlist.getWishlist()).toEqual({ s: 'shirt', m: 'polo', l: 'polo' });
  expect([wishlist.getWishlistCount(), badge()]).toEqual([3, 3]);
  expect(getVariantWishlistVariantIdsForProduct('polo')).toEqual(['m', 'l']);
  // `isSaved` asks for the pair of variant and product, `hasVariant` for the variant under
  // whatever product.
  expect([wishlist.isSaved('m', 'shirt'), wishlist.hasVariant('m')]).toEqual([false, true]);
  const { result, unmount } = renderHook(useVariantWishlistProductIds);
  // The saved values are shirt, polo, polo; each product is named once, in the order of its first
  // variant.
  expect(result.current.productIds).toEqual(['shirt', 'polo']);
  unmount();

  // A text that no count could produce shows whether the badge has been written.
  storeAnyway({ saved_items_count: 'untouched' });
  // Neither removing an unknown variant nor an empty batch counts anew, so the marker stays.
  wishlist.removeFromWishlist('xl');
  wishlist.removeVariantsInBatch();
  expect(badge()).toBe('untouched');
  // Nothing is saved for 'suit', but this way of removing counts anew regardless and writes 3 over
  // the marker.
  wishlist.removeProductVariants('suit');
  expect(badge()).toBe(3);
  wishlist.removeProductVariants('polo');
  // Only 's' is left after the polo has gone; the unknown 'xl' in the same batch does no harm.
  wishlist.removeVariantsInBatch(['xl', 's']);
  expect([wishlist.getWishlist(), badge()]).toEqual([{}, 0]);
});

it('saves and removes a variant at a touch, and reports both', () => {
  // The mocked `track` records the calls and sends nothing on.
  const track = jest.spyOn(analytics, 'track').mockImplementation();
  const variantId = 'gid://shopify/ProductVariant/11';
  const price = { amount: '1200.0', currencyCode: 'INR' } as const;
  const product: ProductRecord = {
    id: 'gid://shopify/Product/1',
    title: 'Linen shirt',
    vendor: 'Halvorn',
    productType: 'Shirts',
    totalInventory: 4,
    priceRange: { minVariantPrice: price, maxVariantPrice: price },
    variants: { edges: [{ node: { id: variantId, title: 'M', price } }] },
  };
  const { result } = renderHook(useVariantWishlist, { initialProps: { blockData: { node: product } } });

  act(() => result.current.toggleWishlist(variantId));
  expect(result.current.isVariantSaved(variantId)).toBe(true);
  act(() => result.current.toggleWishlist(variantId));
  expect(result.current.isVariantSaved(variantId)).toBe(false);
  // The product does not list this variant, so both reports have to do with their fallbacks.
  act(() => result.current.toggleWishlist('unlisted'));
  act(() => result.current.toggleWishlist('unlisted'));

  // The order of the calls counts. The same price is the number 1200 when added and the text
  // '1200.0' when removed, and the ids are cut down to their last part.
  expect(track.mock.calls).toMatchObject([
    [
      'product_added_to_wishlist',
      { item_id: '1', price: 1200, variant_id: '11', variant_price: 1200, item_variant: 'M' },
      { product: { productType: 'Shirts', totalInventory: 4 } },
    ],
    [
      'product_removed_from_wishlist',
      { Currency: 'INR', Quantity: '1', 'Product Name': 'Linen shirt', value: '1200.0', item_variant: 'M' },
    ],
    ['product_added_to_wishlist', { variant_id: 'unlisted', variant_price: 0, item_variant: undefined }, {}],
    ['product_removed_from_wishlist', { price: '', variant_currency: 'INR', item_variant: 'Default Title' }],
  ]);
});

it('has nothing saved on a page whose product is gone', () => {
  // With null in `node` the hook takes the block data itself for the product, and must not fail
  // for want of variants.
  const blockData = { id: '', node: null };
  const { result } = renderHook(useVariantWishlist, { initialProps: { blockData } });
  expect(result.current.isVariantSaved('s')).toBe(false);
});
