import { handleAction } from '@plovista/app/actions/handleAction';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { actions } from '@plovista/core/registries/actions';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { quietly } from '@plovista/platform/quietly';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { openCart } from '@plovista/shopify/actions/catalogue/openCart';
import { checkoutActions } from '@plovista/shopify/actions/checkout/checkoutActions';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { orderActions } from '@plovista/shopify/actions/order/orderActions';
import { sessionActions } from '@plovista/shopify/actions/session/sessionActions';
import { checkShopifyCartValidity } from '@plovista/shopify/data/cart/past/cartAtStart';
import { followStoredCart } from '@plovista/shopify/data/cart/stored/followStoredCart';
import { keepCartCurrent } from '@plovista/shopify/data/cart/stored/keepCurrent';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import { registerShopifyDataSource } from '@plovista/shopify/data/ShopifyDataSource';
import { configureShop } from '@plovista/shopify/testing/configureShop';
import { activateBag } from '../activateBag';

/** The checkouts that the app has opened. */
const opened: string[] = [];

/** What the shopper was told. */
const messages: unknown[] = [];

/** What has a say in the bag, put together as the app does. Each start of a phone loads this file anew. */
export async function start(): Promise<void> {
  navigationRef.current = {} as typeof navigationRef.current;
  registerShopifyDataSource();
  followStoredCart();
  keepCartCurrent();
  actions.registerActions({
    ...cartActions,
    ...checkoutActions,
    ...loginActions,
    ...orderActions,
    ...sessionActions,
    OPEN_CART: openCart,
    SHOW_MESSAGE: ({ params }) => void messages.push(params?.title),
    OPEN_INAPP_PAGE: ({ pageData }) => {
      const source = (pageData as { source?: { uri?: string } } | undefined)?.source;
      if (source?.uri) opened.push(source.uri);
    },
  });
  await appStorageRestored;
  configureShop({ enable_guest_checkout: true, advanced: { enable_checkout_buyer_identity_update: true } });
  activateBag();
  checkShopifyCartValidity();
  emitEvent('app-load', {});
}

export const run = (action: ActionRecord) =>
  handleAction(action, { appStorageState: appStorageApi().getState() }) as Promise<UnknownRecord | undefined>;

const report = (screen_name: string) => analytics.track('screen_view', { screen_name });

/** What the pages of these names do as they open. */
export const goHome = () => report('Home Screen');
export function openBag(): void {
  void run({ action: 'OPEN_CART' });
  report('Cart Screen');
  const { id } = getCart() ?? {};
  if (id) void quietly(() => runShopifyMethod('cartById', id));
}

export const takeCheckout = () => opened.splice(0).at(-1);
export const takeMessage = () => messages.splice(0).at(-1);
export const cartId = () => getCart()?.id;
export const lines = () => getCart()?.lines.nodes ?? [];

export const token = () => getUser()?.accessToken;
export const customer = () => getUser()?.email ?? undefined;
export const customerId = () => getUser()?.id;

/** Whose bag it is, also after a login that has run out. */
export function owner(): string | undefined {
  const { formerCustomerId, isBagNew } = appStorageApi().getState();
  return getUser()?.id ?? (isBagNew ? undefined : formerCustomerId) ?? undefined;
}
