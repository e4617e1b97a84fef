import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import { getCheckout } from '../../data/cart/storedCart';
import { needsPage } from '../../data/catalogue/needsPage';
import type { ProductRecord } from '../../data/catalogue/productRecord';
import type { ShopifyCart, ShopifyCartLine } from '../../data/client/documents/types';
import { getCartTotalItemsCount } from '../../data/shop/cartHelpers';
import type { RequestedLine } from '../cart/cartChangeRequest';
import { NavigationAction } from '../navigation/NavigationAction';
import { openPage } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { sendGuestToLogin } from '../shopper';
import { showMessage } from '../showMessage';

declare module '@plovista/core/hooks/points' {
  interface Events {
    'open.cart': () => void;
  }
}

function reportCartView(): void {
  const count = getCartTotalItemsCount();
  log('opened_cart_with_count', count);
  emitEvent('open.cart');
  const cart = getCheckout();
  if (!cart?.id) return;
  const { id, totalPrice } = cart;
  const total = {
    currency: totalPrice?.currencyCode,
    total_price: totalPrice?.amount,
    total_quantity: count,
  };
  analytics.track('view_cart', { id, ...total }, { ...cart, total_quantity: count });
}

/**
 * Takes out again what came without a size, though it is made to measure, and gives its product. Only the bag tells what it
 * is that a link has named.
 */
async function takeOutUnsized(
  asked: RequestedLine[],
  cart: ShopifyCart | undefined,
  { handleAction }: ActionDeps,
): Promise<ProductRecord | undefined> {
  const isUnsized = ({ merchandise, attributes }: ShopifyCartLine) =>
    attributes.length === 0 &&
    asked.some(({ variantId }) => variantId === merchandise.id) &&
    needsPage(merchandise.product);
  const lines = cart?.lines.nodes.filter(isUnsized) ?? [];
  if (lines.length === 0) return undefined;
  const lineItemsToRemove = lines.map(({ id }) => id);
  await handleAction({ action: 'MANAGE_CART', params: { lineItemsToRemove } });
  return lines[0]?.merchandise.product;
}

/** Opens the bag. Lines that come along, as with a link to a filled bag, are put into it first, and answered for. */
export const openCart: ActionHandler<'OPEN_CART'> = async ({ params = {} }, deps) => {
  if (await sendGuestToLogin('enable_cart_force_login', 'Please login to Continue', deps)) return undefined;
  try {
    reportCartView();
  } catch (error) {
    logError('error in opening cart', error);
  }
  const lineItemsToAdd = toList(params.lineItemsToAdd);
  const result =
    lineItemsToAdd.length > 0
      ? await deps.handleAction({ action: 'MANAGE_CART', params: { lineItemsToAdd } })
      : undefined;
  // Else the shopper would find a bag without them, and no word of it.
  if (result?.status === 'error') await showMessage(result.message, deps);
  const unsized = await takeOutUnsized(lineItemsToAdd, result?.cartResponse, deps);
  // Its page asks for the size. Whatever else the link has named is in the bag.
  const next = unsized
    ? NavigationAction.openProduct({ productId: unsized.id, handle: unsized.handle })
    : openPage(ShopifyPages.cart, params);
  await deps.handleAction(next);
  return result;
};
