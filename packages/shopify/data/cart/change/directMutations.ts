import type { CartMutationAnswer, ShopifyCart } from '../../client/documents/types';
import { watchShopper } from '../../customer/watchShopper';
import { getCart, updateCartPageState } from '../stored/storedCart';
import { watchStoredCart } from '../stored/watchStoredCart';
import {
  type CartUpdate,
  type CartUserError,
  isCartRefused,
  joinSteps,
  validateAndSaveCart,
} from './cartAnswers';
import { cartRequests } from './cartRequests';
import { replaceLostCart } from './changeInTurn';
import { type DeliveryAddress, toCartAddress } from './deliveryAddress';

/**
 * Changes that are sent at once, beside the queue. They touch no lines, but by the time of their answer the stored cart
 * can have changed, gone or been replaced.
 */

type Answer = CartMutationAnswer | null;

type IsNews = ReturnType<typeof watchStoredCart>;

async function takeIn(
  answer: Answer,
  cartId: string,
  isNews: IsNews,
): Promise<CartUpdate | null | undefined> {
  const update = joinSteps(answer);
  if (update?.cart && !isNews(update.cart)) return update;
  return (await validateAndSaveCart(answer, false, cartId))?.cart;
}

interface Buyer {
  customerAccessToken?: string;
  email?: string;
  phone?: string;
}

const toBuyerIdentity = ({ customerAccessToken, email, phone }: Buyer) => ({
  customerAccessToken,
  email: email || undefined,
  phone: phone || undefined,
});

/** Makes the cart the customer's own. An answer without a cart comes back as it is. */
export async function cartBuyerIdentityUpdate(buyer: Buyer): Promise<CartUpdate | Answer | undefined> {
  const cartId = getCart()?.id;
  if (!cartId || !buyer.customerAccessToken) return undefined;
  const isNews = watchStoredCart(cartId);
  const answer = await cartRequests.updateBuyer({ cartId, buyerIdentity: toBuyerIdentity(buyer) });
  return answer?.cartBuyerIdentityUpdate?.cart ? takeIn(answer, cartId, isNews) : answer;
}

/** Asks for a checkout address that knows the customer. Nothing is stored. */
export async function cartBuyerIdentityUpdateLite(
  buyer: Buyer,
): Promise<{ cart?: Pick<ShopifyCart, 'id' | 'checkoutUrl'> | null } | undefined> {
  const cartId = getCart()?.id;
  if (!cartId || !buyer.customerAccessToken) return undefined;
  const answer = await cartRequests.updateBuyer({
    cartId,
    buyerIdentity: toBuyerIdentity(buyer),
    lite: true,
  });
  return { cart: answer?.cartBuyerIdentityUpdate?.cart };
}

/** Replaces all discount codes of the cart. */
export async function cartDiscountCodesUpdate({
  discountCode,
  discountCodeList = [],
}: {
  discountCode?: string;
  discountCodeList?: string[];
}): Promise<CartUpdate | undefined> {
  const discountCodes = discountCodeList.length > 0 ? discountCodeList : discountCode ? [discountCode] : [];
  if (discountCodes.length === 0) return undefined;
  const cartId = getCart()?.id;
  if (!cartId) throw new Error('There is no cart for the discount codes');
  const isNews = watchStoredCart(cartId);
  const answer = await cartRequests.updateDiscountCodes({ cartId, discountCodes });
  if (!answer?.cartDiscountCodesUpdate?.cart) return undefined;
  await takeIn(answer, cartId, isNews);
  return joinSteps(answer);
}

export interface DirectResult {
  cart?: ShopifyCart | null;
  userErrors?: CartUserError[];
  /** What went wrong: a text, or for gift cards the error itself. */
  error?: unknown;
}

/** Adds the address that the cart is to be delivered to. Whoever asks stores the answer where it is needed. */
export async function addCartDeliveryAddress(address: DeliveryAddress): Promise<DirectResult> {
  const cartId = getCart()?.id;
  if (!cartId) return { error: 'Cart ID not found' };
  try {
    const answer = await cartRequests.addAddresses({ cartId, addresses: [toCartAddress(address)] });
    const { cart, userErrors = [] } = answer?.cartDeliveryAddressesAdd ?? {};
    return { cart, userErrors };
  } catch (error) {
    return { error: (error instanceof Error && error.message) || 'Failed to add delivery address' };
  }
}

export const cartDeliveryAddressesAdd = addCartDeliveryAddress;

/** Takes addresses off the cart, by the ids that they have in it. Nothing is stored. */
export async function removeCartDeliveryAddresses(
  cartId: string,
  addressIds: string[],
): Promise<DirectResult> {
  const answer = await cartRequests.removeAddresses({ cartId, addressIds });
  const { cart, userErrors = [] } = answer?.cartDeliveryAddressesRemove ?? {};
  return { cart, userErrors };
}

interface GiftCardOptions {
  /** Leave the stored cart as it is. */
  ignoreCartValidateAndSave?: boolean;
  /** Show the answer on the cart page. */
  updateCartPageStateRequired?: boolean;
}

async function changeGiftCards(
  send: (cartId: string) => Promise<Answer>,
  options: GiftCardOptions,
  isRetry = false,
): Promise<DirectResult> {
  const { ignoreCartValidateAndSave, updateCartPageStateRequired } = options;
  const cartId = getCart()?.id;
  if (!cartId) return { error: 'Error: Cart ID not found' };
  const isOwn = watchShopper();
  try {
    const isNews = watchStoredCart(cartId);
    const answer = await send(cartId);
    const { cart, userErrors } = joinSteps(answer) ?? { cart: null, userErrors: [] };
    const isLost = getCart()?.id === cartId && userErrors.some(isCartRefused);
    if (isLost && !isRetry && !ignoreCartValidateAndSave) {
      // What is in the bag goes into a new one, and the gift cards are for that.
      await replaceLostCart(cartId);
      if (isOwn()) return await changeGiftCards(send, options, true);
    }
    if (updateCartPageStateRequired && cart && isNews(cart)) updateCartPageState(cart);
    if (!ignoreCartValidateAndSave) await takeIn(answer, cartId, isNews);
    return { cart, userErrors };
  } catch (error) {
    return { cart: null, error };
  }
}

/** Replaces the gift cards of the cart by those with the given codes. */
export const cartGiftCardCodesUpdate = (giftCardCodes: string[], options: GiftCardOptions = {}) =>
  changeGiftCards((cartId) => cartRequests.updateGiftCards({ cartId, giftCardCodes }), options);

/** Takes gift cards off the cart, by the ids that they have in it. */
export const cartGiftCardCodesRemove = (appliedGiftCardIds: string[], options: GiftCardOptions = {}) =>
  changeGiftCards((cartId) => cartRequests.removeGiftCards({ cartId, appliedGiftCardIds }), options);
