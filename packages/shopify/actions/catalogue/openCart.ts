import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler, ActionRecord } from '@plovista/core/types';
import compact from 'lodash/compact';
import partition from 'lodash/partition';
import uniqBy from 'lodash/uniqBy';
import { getCheckout } from '../../data/cart/stored/storedCart';
import { findSoldVariants } from '../../data/catalogue/findSoldVariants';
import { needsPage } from '../../data/catalogue/needsPage';
import type { SoldVariant } from '../../data/catalogue/product';
import { somethingWentWrong } from '../../data/format/failureText';
import { getCartTotalItemsCount } from '../../data/shop/cartHelpers';
import type { ManageAnswer } from '../cart/cartActions';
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

const noneSold = 'This is no longer available';
const someUnsold = 'Some of these products are no longer available';

interface Filling {
  /** What is made to measure, and came without a size. It stays out. */
  unsized: SoldVariant['product'][];
  result?: ManageAnswer;
  /** What the shopper has to know: else he would find a bag that lacks something, and no word of it. */
  message?: string;
}

/** Puts lines into the bag. A link names these by their ids alone, so the shop tells what they are, and which it still has. */
async function fillBag(asked: RequestedLine[], { handleAction }: ActionDeps): Promise<Filling> {
  if (asked.length === 0) return { unsized: [] };
  let sold: SoldVariant[];
  try {
    sold = await findSoldVariants(asked.map(({ variantId }) => variantId));
  } catch (error) {
    logError('Nothing is put into the bag', error);
    return { unsized: [], message: somethingWentWrong };
  }
  const productOf = ({ variantId }: RequestedLine) => sold.find(({ id }) => id === variantId)?.product;
  const known = asked.filter(productOf);
  if (known.length === 0)
    return { unsized: [], result: { status: 'error', message: noneSold }, message: noneSold };

  const [bare, lineItemsToAdd] = partition(
    known,
    (line) => toList(line.customAttributes).length === 0 && needsPage(productOf(line)),
  );
  const result =
    lineItemsToAdd.length > 0
      ? await handleAction({ action: 'MANAGE_CART', params: { lineItemsToAdd } })
      : undefined;
  const messages = [result?.status === 'error' && result.message, known.length < asked.length && someUnsold];
  return {
    unsized: uniqBy(compact(bare.map(productOf)), 'id'),
    result,
    message: compact(messages).join('\n') || undefined,
  };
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
  const { unsized, result, message } = await fillBag(toList(params.lineItemsToAdd), deps);
  if (message) await showMessage(message, deps);
  // Whatever else the link has named is in the bag.
  await deps.handleAction(unsized.length > 0 ? openUnsized(unsized) : openPage(ShopifyPages.cart, params));
  // A message of what went wrong stays.
  if (unsized.length > 1 && !message) await showMessage('Please select a product variant', deps);
  return result;
};
