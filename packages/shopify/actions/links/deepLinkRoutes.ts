/*
 * Maps `/shopify/...` paths to functions that build an action from the parameters in the path.
 * Registration hands each pair to the route registry; when a route is called, its action is built,
 * marked as from outside and given to `handleAction`.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { routes } from '@plovista/core/registries/routes';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { NavigationAction } from '../navigation/NavigationAction';

/**
 * The builders are called below without a receiver, so they must not rely on `this`.
 */
const commerceDeepLinkRoutes: Record<string, (params: Record<string, string>) => ActionRecord> = {
  '/shopify/products/:handle': NavigationAction.openProduct,
  '/shopify/collection/:handle': NavigationAction.openCollection,
  '/shopify/account/reset/:id/:token': NavigationAction.resetPassword,
  '/shopify/search': NavigationAction.openSearch,
  '/shopify/login': NavigationAction.openLoginPage,
  '/shopify/register': NavigationAction.openRegister,
  '/shopify/cart': NavigationAction.openCart,
  '/shopify/wishlist': NavigationAction.openWishlist,
  '/shopify/orders': NavigationAction.openOrderList,
  '/shopify/account': NavigationAction.openMyAccount,
};

/** The shop's own links, by path. */
export function registerCommerceDeepLinkRoutes(): void {
  for (const [pattern, buildAction] of Object.entries(commerceDeepLinkRoutes)) {
    // The mark goes on before the action is handled, because the params come from whoever made the
    // link.
    routes.registerRoute(pattern, ({ params }) => handleAction(markFromOutside(buildAction(params))));
  }
}
