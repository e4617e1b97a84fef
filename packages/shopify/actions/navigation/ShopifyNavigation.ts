/*
 * Joins the builders of `NavigationAction` to the app's own `handleAction`, so one call both
 * builds an action and dispatches it. The caller gets the handler's promise back, with its result
 * or its failure; nothing is caught here. A builder must return an action to be wrapped, which
 * `openCheckout` does not.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import type { ActionRecord } from '@plovista/core/types';
import { NavigationAction } from './NavigationAction';

/**
 * The arguments are those of the builder. It runs at each call, not when it is wrapped, so a
 * filter added later still counts. If the builder throws, the call throws at once instead of
 * returning a rejected promise.
 */
const dispatching =
  <Args extends unknown[]>(build: (...args: Args) => ActionRecord) =>
  (...args: Args): Promise<unknown> =>
    handleAction(build(...args));

/** Takes the shopper to the shop's screens, for code that has no dispatcher of its own. */
export const ShopifyNavigation = {
  openProduct: dispatching(NavigationAction.openProduct),
  openCollection: dispatching(NavigationAction.openCollection),
  openProductSearchResult: dispatching(NavigationAction.openSearchResult),
  openOrders: dispatching(NavigationAction.openOrderList),
  openWishlist: dispatching(NavigationAction.openWishlist),
  openCart: dispatching(NavigationAction.openCart),
  openWebview: dispatching(NavigationAction.openWebview),
  openUrl: dispatching(NavigationAction.openUrl),
  openOrderDetail: dispatching(({ id }: { id?: string }) =>
    NavigationAction.openOrderDetail({ orderItem: { id } }),
  ),
  openSearch: dispatching(NavigationAction.openSearch),
  openAccount: dispatching(NavigationAction.openMyAccount),
  openLogin: dispatching(NavigationAction.openLoginPage),
  openRegister: dispatching(NavigationAction.openRegister),
  openForgotPassword: dispatching(NavigationAction.openResetPassword),
  openInAppPage: dispatching(NavigationAction.openInAppPage),
  logout: dispatching(NavigationAction.logout),
  toggleDrawer: dispatching(NavigationAction.toggleDrawer),
  goBack: dispatching(NavigationAction.goBack),
  showToastMessage: dispatching(NavigationAction.showToastMessage),
  goToHome: dispatching(NavigationAction.goToHome),
};
