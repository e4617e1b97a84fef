import type { BlockViewProps } from '@plovista/app/types';
import { ProductList } from '@plovista/shopify/blocks/products/ProductList';
import { useOrders } from '@plovista/shopify/hooks/orders/useOrders';
import { BagStrip, useStripOfCards } from '../BagStrip';
import { deliveredProducts } from './deliveredProducts';

const limit = 10;

/** What the shopper has had before, beside what is in the bag. */
export function ReorderProductScroller({ onAction, BlockItemRender }: BlockViewProps) {
  const { orderList = [] } = useOrders();
  const contentContainerStyle = useStripOfCards();
  const productIds = deliveredProducts(orderList).slice(0, limit);
  if (productIds.length === 0) return null;
  return (
    <BagStrip extension="reorder-items" title="From your previous orders">
      <ProductList
        productIds={productIds}
        limit={limit}
        horizontal
        useFlatlist
        disablePagination
        flashListProps={{ showsHorizontalScrollIndicator: false, contentContainerStyle }}
        onAction={onAction}
        BlockItemRender={BlockItemRender}
      />
    </BagStrip>
  );
}
