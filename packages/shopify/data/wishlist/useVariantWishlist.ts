/*
 * Gives a product page or list entry the means to save single variants, and reports each toggle to
 * analytics. It draws anew when this product's saved variants change, while the actions go
 * straight to the shared store. Only `toggleWishlist` sends events; `addToWishlist` and
 * `removeFromWishlist` save silently.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { shallow } from 'zustand/shallow';
import type { ProductRecord, VariantRecord } from '../catalogue/productRecord';
import { shopifyIdHelper } from '../format/shopifyId';
import { useVariantWishlistStore } from './variantWishlistStore';

/** A page without a product has null in `node`. */
type ProductOrEntry = { node: ProductRecord } | (ProductRecord & { node?: null });

/**
 * '1200.0' becomes 1200; a missing or unreadable amount becomes 0 instead of NaN.
 */
const amount = (text: string | undefined): number => Number(text) || 0;

/**
 * `price` is the product's lowest price and `variant_price` that of the variant, both as numbers.
 */
function trackAdded(product: ProductRecord, variantId: string, variant?: VariantRecord): void {
  const { productType, totalInventory } = product;
  const lowest = product.priceRange?.minVariantPrice;
  const params = {
    item_name: product.title,
    item_id: shopifyIdHelper(product.id, true),
    currency: lowest?.currencyCode,
    price: amount(lowest?.amount),
    variant_id: shopifyIdHelper(variantId, true),
    variant_price: amount(variant?.price?.amount),
    variant_currency: variant?.price?.currencyCode,
    item_variant: variant?.title,
    item_category: productType,
  };
  analytics.track('product_added_to_wishlist', params, { product: { productType, totalInventory } });
}

/**
 * Unlike the report of an addition, this one sends the variant's price as the text it came in, in
 * `price`, `value` and `variant_price` alike. An unknown variant is reported in INR as 'Default
 * Title'.
 */
function trackRemoved(product: ProductRecord, variantId: string, variant?: VariantRecord): void {
  const price = variant?.price?.amount || '';
  const currency = variant?.price?.currencyCode || 'INR';
  analytics.track('product_removed_from_wishlist', {
    Currency: currency,
    Quantity: '1',
    'Product Name': product.title || '',
    price,
    variant_id: shopifyIdHelper(variantId, true),
    variant_price: price,
    variant_currency: currency,
    value: price,
    item_brand: product.vendor || '',
    item_variant: variant?.title || 'Default Title',
    item_id: shopifyIdHelper(product.id, true),
    item_name: product.title,
  });
}

/** Lets the shopper save single variants of a product, which comes as itself or as the entry of a list. */
export function useVariantWishlist({ blockData }: { blockData: ProductOrEntry }) {
  const product = blockData.node ?? blockData;
  // Each call builds a new array, so the comparison has to go by contents, or changes to other
  // products would count as changes here.
  const saved = useVariantWishlistStore((state) => state.getVariantsForProduct(product.id), shallow);
  const { addToWishlist, removeFromWishlist, isSaved } = useVariantWishlistStore.getState();

  return {
    addToWishlist: (variantId: string) => addToWishlist(variantId, product.id),
    removeFromWishlist,
    isVariantSaved: (variantId: string) => saved.includes(variantId),

    toggleWishlist(variantId: string) {
      // Undefined when the product's loaded variants do not include the id; it is saved and
      // reported all the same.
      const variant = product.variants?.edges.find(({ node }) => node.id === variantId)?.node;
      // Asks the store and not `saved`, which is as old as the last render, so two quick touches
      // still undo each other. A variant saved under another product counts as not saved, and
      // adding it moves it to this one.
      if (isSaved(variantId, product.id)) {
        removeFromWishlist(variantId);
        trackRemoved(product, variantId, variant);
      } else {
        addToWishlist(variantId, product.id);
        trackAdded(product, variantId, variant);
      }
    },
  };
}
