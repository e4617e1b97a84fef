import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler, ActionRecord } from '@plovista/core/types';
import compact from 'lodash/compact';
import partition from 'lodash/partition';
import uniqBy from 'lodash/uniqBy';
import { getCheckout } from '../../data/cart/stored/storedCart';
import { mayNeedPages, needsPage } from '../../data/catalogue/needsPage';
import type { SoldVariant } from '../../data/catalogue/product';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { getCartTotalItemsCount } from '../../data/shop/cartHelpers';
import type { RequestedLine } from '../cart/cartChangeRequest';
import { NavigationAction } from '../navigation/NavigationAction';
import { openPage } from '../navigation/openPage';
import { ShopifyPages } from '../navigation/ShopifyPages';
import { sendGuestToLogin } from '../shopper';
import { showFailure, showMessage } from '../showMessage';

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
 * The products that are made to measure among those of some lines. A link names these by their ids alone, so the shop tells
 * what they are.
 */
async function findMeasured(lines: RequestedLine[]): Promise<SoldVariant[]> {
  if (lines.length === 0 || !mayNeedPages()) return [];
  const variantIds = lines.map(({ variantId }) => variantId);
  const answer = await runShopifyMethod<{ nodes: (SoldVariant | null)[] }>('variantsByIds', { variantIds });
  if (!answer) throw new Error('The shop does not say what the bag is to be filled with');
  return compact(answer.nodes).filter(({ product }) => needsPage(product));
}

/**
 * Puts lines into the bag, and tells the shopper if that fails: else he would find a bag without them, and no word of it.
 * What is made to measure stays out when it comes without a size, and gives its products.
 */
async function fillBag(asked: RequestedLine[], deps: ActionDeps) {
  const [sized, bare] = partition(asked, ({ customAttributes }) => toList(customAttributes).length > 0);
  let measured: SoldVariant[];
  try {
    measured = await findMeasured(bare);
  } catch (error) {
    logError('Nothing is put into the bag', error);
    await showFailure(deps);
    return { unsized: [] };
  }
  const others = bare.filter(({ variantId }) => !measured.some(({ id }) => id === variantId));
  const lineItemsToAdd = [...sized, ...others];
  const unsized = uniqBy(
    measured.map(({ product }) => product),
    'id',
  );
  if (lineItemsToAdd.length === 0) return { unsized };
  const result = await deps.handleAction({ action: 'MANAGE_CART', params: { lineItemsToAdd } });
  if (result?.status === 'error') await showMessage(result.message, deps);
  return { unsized, result };
}

/** Where the shopper gives what is made to measure its size: on its page, or from a list when there is more than one. */
function openUnsized(products: SoldVariant['product'][]): ActionRecord {
  const [first, ...others] = products;
  return others.length === 0
    ? NavigationAction.openProduct({ productId: first?.id, handle: first?.handle })
    : openPage('productByTags', { ids: products.map(({ id }) => id), title: 'Select Size' });
}

/** Opens the bag. Lines that come along, as with a link to a filled bag, are put into it first. */
export const openCart: ActionHandler<'OPEN_CART'> = async ({ params = {} }, deps) => {
  if (await sendGuestToLogin('enable_cart_force_login', 'Please login to Continue', deps)) return undefined;
  try {
    reportCartView();
  } catch (error) {
    logError('error in opening cart', error);
  }
  const { unsized, result } = await fillBag(toList(params.lineItemsToAdd), deps);
  // Whatever else the link has named is in the bag.
  await deps.handleAction(unsized.length > 0 ? openUnsized(unsized) : openPage(ShopifyPages.cart, params));
  // A message of what went wrong stays.
  if (unsized.length > 1 && result?.status !== 'error') {
    await showMessage('Please select a product variant', deps);
  }
  return result;
};
