/*
 * Shows a strip of products that were delivered to the shopper earlier. The orders yield the
 * product ids, and ProductList draws them. While orders load, a skeleton holds the place, unless
 * the user's record says that there are none. Once it is known that there is nothing to show, the
 * strip disappears.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { LoadingSkeleton } from '@plovista/app/ui/LoadingSkeleton';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { ProductList } from '@plovista/shopify/blocks/products/ProductList';
import { useOrders } from '@plovista/shopify/hooks/orders/useOrders';
import { BagStrip, useStripOfCards } from '../BagStrip';
import { deliveredProducts } from './deliveredProducts';

const limit = 10;

/** What the shopper has had before, beside what is in the bag. */
export function ReorderProductScroller({ onAction, BlockItemRender }: BlockViewProps) {
  const { orderList = [], isLoading } = useOrders();
  // Some logins don't tell.
  const mayHaveOrdered = useAppStorage(({ user }) => user?.numberOfOrders !== '0');
  // This hook has to stay above the early return, since React needs the same hooks on each draw.
  const contentContainerStyle = useStripOfCards();
  // Repeats are already gone, so the limit counts different products: twelve ids leave the first
  // ten.
  const productIds = deliveredProducts(orderList).slice(0, limit);
  // What is below it would move away under the shopper's finger.
  const isAwaited = isLoading && mayHaveOrdered;
  if (productIds.length === 0 && !isAwaited) return null;
  return (
    <BagStrip extension="reorder-items" title="From your previous orders">
      {isAwaited ? (
        <LoadingSkeleton type="product-scroller" />
      ) : (
        <ProductList
          productIds={productIds}
          limit={limit}
          horizontal
          useFlatlist
          disablePagination
          loadingLayout="product-scroller"
          flashListProps={{ showsHorizontalScrollIndicator: false, contentContainerStyle }}
          onAction={onAction}
          BlockItemRender={BlockItemRender}
        />
      )}
    </BagStrip>
  );
}
