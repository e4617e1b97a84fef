import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { onLateReturn } from '@plovista/core/services/lateReturn';
import { getUser } from '@plovista/core/services/user';
import { type AppStorage, appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { isCheckoutOpen } from '@plovista/shopify/data/cart/past/openCheckout';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { noteBagAtLogin } from './bagAtLogin';
import {
  restoreSavedCart,
  saveBeforeLogout,
  saveCartIdToCustomer,
  settleBeforeCheckout,
  settleNoMore,
} from './bagSync';
import { forgetLeftBagsOf } from './leftBags';

const pages = ['Home Screen', 'Cart Screen'];

function follow(event: string, params?: UnknownRecord | null): void {
  if (event === 'cart_updated') void saveCartIdToCustomer();
  else if (pages.includes(String(params?.screen_name))) void restoreSavedCart();
  else if (event === 'user_logout') void handleAction({ action: 'CLEAR_CART', params: {} });
}

/** Reports of these wait until the app is idle. By then, a checkout of half the bag could be open. */
function followStorage(state: AppStorage, before: AppStorage): void {
  const { user, shopifyCart, paidCarts } = state;
  if (!user?.id) {
    settleNoMore();
    return;
  }
  const isLogin = user.id !== before.user?.id;
  if (isLogin || (before.shopifyCart && !shopifyCart)) noteBagAtLogin(state);
  if (isLogin || paidCarts !== before.paidCarts) void restoreSavedCart();
  else if (shopifyCart?.id && shopifyCart.id !== before.shopifyCart?.id) void saveCartIdToCustomer();
}

/** From now on, the bag goes where its customer goes. */
export function followBag(): void {
  analytics.onTrack(follow);
  appStorageApi().subscribe(followStorage);
  onEvent('user.logout', ({ isAccountDeleted, customerId }) => {
    if (isAccountDeleted && customerId) forgetLeftBagsOf(customerId);
  });
  addFilter('customer-leaves', 'theme-halvorn', saveBeforeLogout);
  addFilter('bag-is-sold', 'theme-halvorn', settleBeforeCheckout);
  // The first page is reported only once the app is idle, and a checkout may be open by then.
  if (getUser()?.id) void restoreSavedCart();
  // Meanwhile another phone may have changed or bought the bag.
  onLateReturn(() => {
    if (getUser()?.id && !isCheckoutOpen(getCart()?.id)) void restoreSavedCart();
  });
}
