import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { createValue } from '@plovista/core/state/createValue';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { expectDone } from '@plovista/platform/answers';
import { http } from '@plovista/platform/http';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import { ActionBar } from '@plovista/ui/rows/ActionBar';
import type { Order } from '@shopify/hydrogen-react/storefront-api-types';
import { useOrderEaseUrl } from './orderEaseUrl';
import type { OrderFooterProps } from './Reorder';

const isCancelledAtShop = async (orderId: string): Promise<boolean> =>
  Boolean((await runShopifyMethod<{ node?: Order | null }>('orderById', { orderId }))?.node?.cancelReason);

/** Orders that were cancelled since the start. The list that leads to them may still know them as they were. */
const cancelled = createValue<string[]>([]);

/** Cancels an order that has not been sent. It stays where the service could not be reached, for another try. */
export function CancelOrder({ attributes, onAction }: OrderFooterProps) {
  const { id, cancelReason, fulfillmentStatus } =
    (attributes.blockItem as Partial<OrderEdge> | undefined)?.node ?? {};
  const url = useOrderEaseUrl('order/cancel', id);
  const cancelledIds = cancelled.useValue();
  const [isCancelling, runAlone] = useSingleRun();
  if (!id || cancelledIds.includes(id) || cancelReason || fulfillmentStatus === 'FULFILLED') return null;

  const noteCancelled = () => cancelled.set((ids) => [...ids, id]);
  const cancel = async () => {
    withdrawMessage();
    emitEvent('cancelOrder', { orderId: id });
    try {
      expectDone(await http.get(url, { timeout: 20_000 }));
      noteCancelled();
    } catch (error) {
      logError('error', error);
      // Perhaps only the answer got lost.
      if (await isCancelledAtShop(id).catch(() => false)) noteCancelled();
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
