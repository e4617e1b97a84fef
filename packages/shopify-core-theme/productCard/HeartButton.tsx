/*
 * Joins the look of a heart to the wish list: the hook tells whether the product is saved and
 * gives the function that changes it, and `HeartToggle` draws the two.
 */
import type { OnAction } from '@plovista/app/types';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductWishList } from '@plovista/shopify/hooks/products/useProductWishList';
import { HeartToggle, type HeartToggleProps } from './HeartToggle';

/**
 * The props left out are filled in here, so a caller sets the look and not the state.
 */
interface HeartButtonProps extends Omit<HeartToggleProps, 'isSaved' | 'onPress' | 'title'> {
  product: unknown;
  onAction?: OnAction;
}

/** Saves a product, or lets go of it. */
export function HeartButton({ product, onAction, ...look }: HeartButtonProps) {
  const { isSaved, toggleWishList } = useProductWishList({ product, onAction });
  return (
    <HeartToggle
      {...look}
      title={readProductRecord(product)?.title}
      isSaved={isSaved}
      onPress={() => void toggleWishList()}
    />
  );
}
