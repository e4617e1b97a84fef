import { useFilter } from '@plovista/core/hooks/drawing';
import type { ComponentType } from 'react';
import { AttributeCard } from './AttributeCard';
import { BorderedCard } from './BorderedCard';
import { FloatingCard } from './FloatingCard';
import type { ProductItemProps } from './itemProps';

/** The designs that a shop can choose from, besides the usual one. */
const designs: Record<string, ComponentType<ProductItemProps>> = {
  'type-2': FloatingCard,
  'type-3': AttributeCard,
};

/** A product in a grid or in a strip. */
export function ProductGridBlock(props: ProductItemProps) {
  const Design = designs[useFilter('product-list-type', 'type-1')] ?? BorderedCard;
  return <Design {...props} />;
}
