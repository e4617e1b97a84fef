/*
 * Lists the saved products, or offers the way home when there are none. The ids asked for are kept
 * apart from the ids saved, so that a removal only filters what is already loaded.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { useState } from 'react';
import { ProductList } from '../blocks/products/ProductList';
import { useWishlistProductIds } from '../data/wishlist/wishlistStore';

/** What the shopper has saved. What they let go of leaves at once, without another request. */
export function WishList({ onAction, BlockItemRender }: BlockViewProps) {
  const { productIds: saved } = useWishlistProductIds();
  const [asked, setAsked] = useState(saved);
  // With [1, 2, 3] asked for, saving [1, 3] changes nothing here, while a new 4 replaces the list.
  // The condition is false afterwards, so rendering doesn't loop.
  if (saved.some((id) => !asked.includes(id))) setAsked(saved);
  if (saved.length === 0) {
    return (
      <StatusLayout
        empty
        emptyText="Nothing saved yet"
        emptyRetry={() => void onAction?.({ action: 'GO_TO_HOME' })}
      />
    );
  }
  return (
    <ProductList
      productIds={asked}
      beforeProductRender={(products) => products.filter(({ node }) => saved.includes(node.id))}
      blockAttributes={{ wishList: true }}
      disablePagination
      onAction={onAction}
      BlockItemRender={BlockItemRender}
    />
  );
}
