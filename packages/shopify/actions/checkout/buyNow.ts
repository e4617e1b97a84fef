import { analytics } from '@plovista/core/analytics/analytics';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { ActionHandler } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { cartRequests } from '../../data/cart/cartRequests';
import { getBuyer } from '../../data/cart/createCart';
import { getCountry, getLanguage } from '../../data/cart/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { saveBuyNowCart } from './buyNowCart';
import { openCheckout } from './openCheckout';

interface Purchase {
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

/** A cart for one line alone; nothing when the shop makes none. */
async function createCart(line: Line, purchase: Purchase): Promise<ShopifyCart | undefined> {
  const { variantId: merchandiseId, ...rest } = line;
  const { walletPreference: wallet } = purchase;
  const buyerIdentity = { ...getBuyer(), preferences: wallet ? { wallet: [wallet] } : undefined };
  const answer = await cartRequests.create({
    input: {
      buyerIdentity,
      lines: [{ merchandiseId, ...rest }],
      attributes: toList(purchase.cartCustomAttributes),
    },
    country: getCountry(),
    language: getLanguage(),
  });
  const { cart, userErrors } = answer?.cartCreate ?? {};
  if (!cart) {
    logError('The shop made no cart', userErrors);
    return undefined;
  }
  try {
    const identified = await cartRequests.updateBuyer({ cartId: cart.id, buyerIdentity });
    return identified?.cartBuyerIdentityUpdate?.cart ?? cart;
  } catch (error) {
    logError('The cart does not know its buyer', error);
    return cart;
  }
}

/** Buys one product at once, and leaves the bag as it is. */
export const buyNow: ActionHandler = async ({ params = {} }, deps) => {
  const purchase: Purchase = params;
  const { variantId = '', quantity = 1, customAttributes, replacePage } = purchase;
  const line: Line = { variantId, quantity: Number(quantity) };
  if (customAttributes) line.attributes = toList(customAttributes);
  try {
    const cart = await createCart(line, purchase);
    if (!cart) return undefined;
    analytics.track('buy_now', { lineItem: line }, { cart });
    if (!cart.checkoutUrl) return undefined;
    saveBuyNowCart(cart);
    return await openCheckout(cart, { replacePage }, deps);
  } catch (error) {
    logError('Buying at once failed', error);
    return undefined;
  }
};
