/*
 * Shows up to ten saved products as a strip of cards in the bag, and nothing at all when none are
 * saved.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { ProductCardStrip } from '@plovista/shopify/blocks/products/ProductCardStrip';
import { useWishlistProductIds } from '@plovista/shopify/data/wishlist/wishlistStore';
import { BagStrip, useStripOfCards } from '../BagStrip';

/** What the shopper has saved, beside what is in the bag. */
export function WishlistProductScroller(block: BlockViewProps) {
  // Both hooks stand before the early return, because React needs the same hooks in each render.
  const { productIds } = useWishlistProductIds();
  const cards = {
    isInsideCartPage: true,
    __plovistaFlatListProps: { contentContainerStyle: useStripOfCards() },
  };
  if (productIds.length === 0) return null;
  return (
    <BagStrip extension="wishlist-product-scroller" title="From your Wishlist">
      <ProductCardStrip {...block} ids={productIds.slice(0, 10)} attributes={cards} />
    </BagStrip>
  );
}
