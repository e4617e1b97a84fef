/*
 * Joins a product to the wishlist hook. isSaved drives both the look and the label, and the label
 * names what a press will do, not the present state.
 */
import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '../data/catalogue/productRecord';
import { useProductWishList } from '../hooks/products/useProductWishList';
import { IconDisc } from './IconDisc';

interface HeartProps {
  product: ProductEdge;
  onAction?: OnAction;
}

/** Saves a product, or lets go of it. */
export function Heart({ product, onAction }: HeartProps) {
  const { isSaved, toggleWishList } = useProductWishList({ product, onAction });
  return (
    <IconDisc
      iconName="heart"
      label={`${isSaved ? 'Forget' : 'Save'} ${product.node.title}`}
      isChosen={isSaved}
      onPress={() => void toggleWishList()}
    />
  );
}
