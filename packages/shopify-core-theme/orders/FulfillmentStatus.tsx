/*
 * Puts the parcel list of an order into a titled card, leaving the list itself to
 * `BlockItemRender`, which gets the data and actions of this block unchanged.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { BlockCard } from '@plovista/ui/rows/BlockCard';
import { parcelList } from './orderLists';

/** The parcels that an order travels in, once there are any. */
export function FulfillmentStatus({
  attributes,
  blockData,
  currentAction,
  onAction,
  BlockItemRender,
}: BlockViewProps) {
  const { order, orderFulfillment } = useOrderItem({ attributes, onAction });
  // Only a list known to be empty hides the card. While `orderFulfillment` is undefined the
  // comparison is false, and the card is drawn.
  if (!order || orderFulfillment?.length === 0) return null;
  return (
    <BlockCard attributes={{ title: 'Fulfillment Status' }}>
      <BlockItemRender
        block={parcelList}
        blockData={blockData}
        currentAction={currentAction}
        onAction={onAction}
      />
    </BlockCard>
  );
}
