import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { analytics } from '@plovista/core/analytics/analytics';
import { readText } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps, ActionHandler, GivenParams } from '@plovista/core/types';
import { within } from '@plovista/platform/within';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { joinSteps } from '../../data/cart/change/cartAnswers';
import { cartRequests } from '../../data/cart/change/cartRequests';
import { getBuyer } from '../../data/cart/change/createCart';
import { hasGoods } from '../../data/cart/hasGoods';
import { getCountry, getLanguage } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { watchShopper } from '../../data/customer/watchShopper';
import { somethingWentWrong, stillWaiting } from '../../data/format/failureText';
import { refusalText } from '../cart/outcome';
import { showFailure, showMessage } from '../showMessage';
import { saveBuyNowCart } from './buyNowCart';
import { findWayToPay } from './openCheckout';
import { isCheckoutWaiting, whileWaiting } from './whileWaiting';

export interface Purchase {
  variantId?: string;
  quantity?: number | string;
  customAttributes?: AttributeInput[];
  cartCustomAttributes?: AttributeInput[];
  /** A wallet that the checkout offers first. */
  walletPreference?: string;
  replacePage?: boolean;
}

interface Line {
  variantId: string;
  quantity: number;
  attributes?: AttributeInput[];
}

/** Milliseconds. Nobody misses a cart that comes later: it stands beside the bag. */
const patience = { creation: 14_000, buyer: 4000 };

/** A cart for one line alone; nothing when that would be empty. The shopper reads what is missing. */
async function createCart(
  line: Line,
  purchase: GivenParams<'BUY_NOW_V2'>,
  deps: ActionDeps,
): Promise<ShopifyCart | undefined> {
  const { variantId: merchandiseId, ...rest } = line;
  const wallet = readText(purchase.walletPreference);
  const buyerIdentity = { ...getBuyer(), preferences: wallet ? { wallet: [wallet] } : undefined };
  const creation = cartRequests.create({
    input: {
      buyerIdentity,
      lines: [{ merchandiseId, ...rest }],
      attributes: toList(purchase.cartCustomAttributes),
    },
    country: getCountry(),
    language: getLanguage(),
  });
  const answer = await within(patience.creation, creation);
  if (!answer) throw new Error('The shop has made no cart in time');
  const created = joinSteps(answer);
  const cart = created?.cart;
  const refusal = refusalText({ errors: created?.userErrors });
  if (!cart || !hasGoods(cart)) {
    logError('There is nothing to buy', created?.userErrors);
    await showMessage(refusal ?? somethingWentWrong, deps);
    return undefined;
  }
  if (refusal) await showMessage(refusal, deps);
  try {
    const update = cartRequests.updateBuyer({ cartId: cart.id, buyerIdentity });
    const identified = await within(patience.buyer, update);
    return identified?.cartBuyerIdentityUpdate?.cart ?? cart;
  } catch (error) {
    logError('The cart does not know its buyer', error);
    return cart;
  }
}

/** Buys one product at once, and leaves the bag as it is. */
export const buyNow: ActionHandler<'BUY_NOW_V2'> = async ({ params = {} }, deps) => {
  if (isCheckoutWaiting()) return undefined;
  withdrawMessage();
  const { quantity = 1, customAttributes } = params;
  const line: Line = { variantId: readText(params.variantId) ?? '', quantity: Number(quantity) };
  if (customAttributes) line.attributes = toList(customAttributes);
  const isSameShopper = watchShopper();
  const prepare = async () => {
    const cart = await createCart(line, params, deps);
    if (!cart || !isSameShopper()) return undefined;
    analytics.track('buy_now', { lineItem: line }, { cart });
    if (!cart.checkoutUrl) return undefined;
    saveBuyNowCart(cart);
    return findWayToPay(cart, { replacePage: params.replacePage }, deps);
  };
  try {
    const pay = await whileWaiting(prepare, () => showMessage(stillWaiting, deps));
    return await pay?.();
  } catch (error) {
    logError('Buying at once failed', error);
    await showFailure(deps);
    return undefined;
  }
};
