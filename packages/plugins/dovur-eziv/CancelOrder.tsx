import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { expectDone } from '@plovista/platform/answers';
import { http } from '@plovista/platform/http';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import type { Order } from '@shopify/hydrogen-react/storefront-api-types';
import { useState } from 'react';
import { useOrderEaseUrl } from './orderEaseUrl';
import type { OrderFooterProps } from './Reorder';

const isCancelledAtShop = async (orderId: string): Promise<boolean> =>
  Boolean((await runShopifyMethod<{ node?: Order | null }>('orderById', { orderId }))?.node?.cancelReason);

/** Cancels an order that has not been sent. It stays where the service could not be reached, for another try. */
export function CancelOrder({ attributes, onAction }: OrderFooterProps) {
  const { id, cancelReason, fulfillmentStatus } =
    (attributes.blockItem as Partial<OrderEdge> | undefined)?.node ?? {};
  const url = useOrderEaseUrl('order/cancel', id);
  const [isCancelled, setCancelled] = useState(false);
  const [isCancelling, runAlone] = useSingleRun();
  if (!id || isCancelled || cancelReason || fulfillmentStatus === 'FULFILLED') return null;

  const cancel = async () => {
    emitEvent('cancelOrder', { orderId: id });
    try {
      expectDone(await http.get(url, { timeout: 20_000 }));
      setCancelled(true);
    } catch (error) {
      logError('error', error);
      // Perhaps only the answer got lost.
      if (await isCancelledAtShop(id).catch(() => false)) setCancelled(true);
      else await onAction?.(messageAction(somethingWentWrong));
    }
  };
  return (
    <ActionBar
      attributes={{ title: 'Cancel Order', loading: isCancelling }}
      onPress={() => void runAlone(cancel)}
    />
  );
}
