import { SecondCard } from '@plovista/core-theme/productCard/second/SecondCard';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useGroceryMode } from '../lists/useGroceryMode';
import type { ProductItemProps } from './itemProps';
import { useCardStyles } from './useCardStyles';

/** The second design: its buttons float on the edge of the picture. */
export function FloatingCard({ attributes, ...props }: ProductItemProps) {
  const itemsInView = Number(attributes.numberOfItemsToShowInScroller);
  const isGrocery = useGroceryMode(attributes);
  const __plovistaCustomStyles = useCardStyles('floating', attributes.__plovistaCustomStyles);
  const { fullWidth, fullHeight } = usePvThemeState().dimensions;
  const isWide = fullHeight / fullWidth < 1.6;
  return (
    <SecondCard
      {...props}
      attributes={{ ...attributes, __plovistaCustomStyles }}
      addCartButton={isGrocery ? 'add-cart-button' : 'none'}
      stripWidth={itemsInView && !isWide ? fullWidth / itemsInView : undefined}
    />
  );
}
