/*
 * Hands the drawing of an order's lines to BlockItemRender with the lineList block, passing
 * blockData on because that block's data source reads its entries from there. Without an order
 * nothing is drawn.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { lineList } from './orderLists';

/** What was bought with the page's order. */
export function ShopifyOrderLineItems({
  attributes,
  blockData,
  currentAction,
  onAction,
  BlockItemRender,
}: BlockViewProps) {
  const { order } = useOrderItem({ attributes, onAction });
  if (!order) return null;
  return (
    <BlockItemRender
      block={lineList}
      blockData={blockData}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
