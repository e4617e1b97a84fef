/*
 * Draws a button that opens the service's reorder page for an order in a web view, by way of the
 * caller's onAction.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import { useOrderEaseUrl } from './orderEaseUrl';

export type OrderFooterProps = Pick<BlockViewProps, 'attributes'> & Partial<Pick<BlockViewProps, 'onAction'>>;

/** Leads to where the same can be ordered again. */
export function Reorder({ attributes, onAction }: OrderFooterProps) {
  const { id } = (attributes.blockItem as Partial<OrderEdge> | undefined)?.node ?? {};
  // Hooks have to run in the same order on each render, so this stays above the early return.
  const url = useOrderEaseUrl('reorder', id);
  if (!id) return null;

  const title = 'Re order';
  const open = () => void onAction?.({ action: 'OPEN_IN_WEB_VIEW', params: { title, url } });
  return <ActionBar attributes={{ title }} onPress={open} />;
}
