/*
 * Shows the order's total by rendering a plovista/table-cell block built on the spot, with the
 * formatted amount from useOrderItem as its value. Without an order it draws nothing.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';

/** What the page's order costs. */
export function ShopifyOrderPriceTable({ attributes, onAction, BlockItemRender }: BlockViewProps) {
  const { order, orderTotalAmountWithCurrency: value } = useOrderItem({ attributes, onAction });
  if (!order) return null;
  return (
    <BlockItemRender
      block={{
        name: 'plovista/table-cell',
        clientId: 'order-detail-price-table',
        attributes: { title: 'Total Amount', value, style: { marginHorizontal: 12, marginTop: 6 } },
      }}
      onAction={onAction}
    />
  );
}
