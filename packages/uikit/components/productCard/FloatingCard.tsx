import { SecondCard } from '@plovista/core-theme/productCard/second/SecondCard';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useGroceryMode } from '../lists/useGroceryMode';
import type { ProductItemProps } from './itemProps';

/** The second design: its buttons float on the edge of the picture. */
export function FloatingCard(props: ProductItemProps) {
  const itemsInView = Number(props.attributes.numberOfItemsToShowInScroller);
  const isGrocery = useGroceryMode(props.attributes);
  const { fullWidth, fullHeight } = usePvThemeState().dimensions;
  const isWide = fullHeight / fullWidth < 1.6;
  return (
    <SecondCard
      {...props}
      addCartButton={isGrocery ? 'add-cart-button' : 'none'}
      stripWidth={itemsInView && !isWide ? fullWidth / itemsInView : undefined}
    />
  );
}
