import type { BlockViewProps } from '@plovista/app/types';
import { useState } from 'react';
import { useWishlistProductIds } from '../data/wishlist/wishlistStore';
import { useProducts } from '../hooks/lists/useProducts';
import { ProductTiles } from './ProductTiles';

/** What the shopper has saved. What they let go of leaves at once, without another request. */
export function WishList({ onAction }: BlockViewProps) {
  const { productIds: saved } = useWishlistProductIds();
  const [asked, setAsked] = useState(saved);
  if (saved.some((id) => !asked.includes(id))) setAsked(saved);
  const list = useProducts({ query: { productIds: asked } });
  const productList = list.productList?.filter(({ node }) => saved.includes(node.id));
  return <ProductTiles list={{ ...list, productList }} emptyText="Nothing saved yet" onAction={onAction} />;
}
