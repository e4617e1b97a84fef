import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { ComponentType } from 'react';
import type { ProductCardAttributes, ProductCardProps } from './cardProps';
import { ProductCard } from './ProductCard';
import { SecondCard } from './second/SecondCard';
import { ThirdCard } from './third/ThirdCard';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-list-type': (design: string) => string;
    /** "add-cart-button", "grocery-mode" or "none". */
    'product-grid-cta-button': (kind: string) => string;
  }
}

/** The cards that a shop can choose from, besides the usual one. */
const designs: Record<string, ComponentType<ProductCardProps>> = {
  'type-2': SecondCard,
  'type-3': ThirdCard,
};

/** A product in a list. */
export function ProductGridItem(block: BlockViewProps<ProductCardAttributes>) {
  const design = useFilter('product-list-type', 'type-1');
  const addCartButton = useFilter('product-grid-cta-button', 'none');
  const Card = designs[design] ?? ProductCard;
  return <Card {...block} addCartButton={addCartButton} />;
}
