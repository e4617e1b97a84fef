import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { onEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import dayjs from 'dayjs';
import { isAppOpenCartCheckEnabled } from './cartSettings';
import { getCart } from './storedCart';

const daysBeforeCheck = 8;

async function checkCart(): Promise<void> {
  const cart = getCart();
  if (!isAppOpenCartCheckEnabled() || !cart?.id) return;
  if (dayjs().diff(cart.updatedAt, 'day') < daysBeforeCheck) return;
  try {
    // Reading it is enough: a bag that the shop has dropped is made again then.
    const request = { methodName: 'cartById', params: cart.id };
    await runDataSource({ dataSource: { source: 'shopify' } }, request);
  } catch (error) {
    logError('[Shopify] checkShopifyCartValidity. Error.', error);
  }
}

/** At each start of the app, a cart that has not changed for days is put into a new one if the shop has dropped it. */
export function checkShopifyCartValidity(): void {
  onEvent('app-load', checkCart);
}
