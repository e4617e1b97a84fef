import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { onEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import dayjs from 'dayjs';
import type { CurrentCart } from '../client/documents/types';
import { manageShopifyCartMutation } from './cartQueue';
import { isAppOpenCartCheckEnabled } from './cartSettings';
import { clearCart, getCart, saveRestoreCart } from './storedCart';

const daysBeforeCheck = 8;

async function hasShopDropped(cartId: string): Promise<boolean> {
  const [answer] = await runDataSource(
    { dataSource: { source: 'shopify' } },
    { methodName: 'cartById', params: cartId },
  );
  return (answer as { data?: CurrentCart | null }).data?.cart === null;
}

async function checkCart(): Promise<void> {
  const cart = getCart();
  if (!isAppOpenCartCheckEnabled() || !cart?.id) return;
  if (dayjs().diff(cart.updatedAt, 'day') < daysBeforeCheck) return;
  try {
    // By the time of the answer, the shopper may have another cart.
    if (!(await hasShopDropped(cart.id)) || getCart()?.id !== cart.id) return;
    log('[Shopify] checkShopifyCartValidity fail. clearing cart.');
    saveRestoreCart(getCart() ?? cart);
    clearCart();
    await manageShopifyCartMutation({});
  } catch (error) {
    logError('[Shopify] checkShopifyCartValidity. Error.', error);
  }
}

/** At each start of the app, a cart that has not changed for days is put into a new one if the shop has dropped it. */
export function checkShopifyCartValidity(): void {
  onEvent('app-load', checkCart);
}
