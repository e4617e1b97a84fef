import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { onEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ShopifyCart } from '../../client/documents/types';
import { isAppOpenCartCheckEnabled } from '../cartSettings';
import { getCart, saveCart } from '../stored/storedCart';
import { isCheckoutNoted, isOld } from './soldCarts';

/** Earlier versions kept a cart that the shop had lost under a name of its own, until the next change. */
function takeUpLostCart(): void {
  const { shopifyCartRestore, setState } = appStorageApi().getState();
  const lost = shopifyCartRestore as ShopifyCart | null | undefined;
  if (!lost) return;
  if (lost.id && !getCart()) saveCart(lost);
  setState((draft) => {
    draft.shopifyCartRestore = undefined;
  });
}

async function checkCart(): Promise<void> {
  takeUpLostCart();
  const cart = getCart();
  if (!isAppOpenCartCheckEnabled() || !cart?.id || !(isOld(cart) || isCheckoutNoted(cart))) return;
  try {
    // Reading it is enough: a bag that the shop has dropped is made again then, and one that was sold leaves.
    const request = { methodName: 'cartById', params: cart.id };
    await runDataSource({ dataSource: { source: 'shopify' } }, request);
  } catch (error) {
    logError('[Shopify] checkShopifyCartValidity. Error.', error);
  }
}

/** At each start of the app, a cart is looked after that the shop may have dropped or sold since. */
export function checkShopifyCartValidity(): void {
  onEvent('app-load', checkCart);
}
