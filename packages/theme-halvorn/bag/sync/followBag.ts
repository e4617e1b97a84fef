import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { onEvent } from '@plovista/core/hooks/events';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { restoreCartAtLogin, restoreSavedCart, saveCartIdToCustomer } from './bagSync';

/** A login is reported before the customer is stored. */
function onceLoggedIn(work: () => void): void {
  if (getUser()?.id) {
    work();
    return;
  }
  const stop = appStorageApi().subscribe(({ user }) => {
    if (!user?.id) return;
    stop();
    work();
  });
}

function follow(event: string, params?: UnknownRecord | null): void {
  if (event === 'cart_created' || event === 'cart_updated') void saveCartIdToCustomer();
  else if (event === 'user_login') onceLoggedIn(restoreCartAtLogin);
  else if (params?.screen_name === 'Home Screen') void restoreSavedCart();
  else if (event === 'user_logout') void handleAction({ action: 'CLEAR_CART', params: {} });
}

/** From now on, the bag goes where its customer goes. */
export function followBag(): void {
  analytics.onTrack(follow);
  onEvent('shopify-cart-replaced', () => void saveCartIdToCustomer());
}
