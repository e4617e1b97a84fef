import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type {
  AttributeInput,
  CartBuyerIdentityInput,
  CartInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import isEqual from 'lodash/isEqual';
import type { CartMutationAnswer, ShopifyCart } from '../../client/documents/types';
import { shouldAssociateAddressToCart } from '../cartSettings';
import { beginHistory, type PastCart } from '../past/cartHistory';
import { noteBagAddress } from '../stored/bagAddress';
import { getCart, getCountry, getLanguage, saveCart } from '../stored/storedCart';
import { type CartResult, type CartUserError, failure, joinSteps, validateAndSaveCart } from './cartAnswers';
import { handleCartErrors } from './cartErrors';
import { cartRequests } from './cartRequests';
import { type LineToAdd, toNewLine, withoutRefusedExtras } from './changeRecord';
import { type DeliveryAddress, toCartAddress } from './deliveryAddress';

/** The shopper, as a new cart learns of them. */
export function getBuyer(): CartBuyerIdentityInput {
  const { accessToken, email } = getUser() ?? {};
  return { customerAccessToken: accessToken, email: email || undefined, countryCode: getCountry() };
}

/** The cart is there already, so what fails now costs only itself. */
async function attempt(
  request: () => Promise<CartMutationAnswer | null>,
): Promise<CartMutationAnswer | null> {
  try {
    return await request();
  } catch (error) {
    logError('[Shopify] Error completing a new cart - ', error);
    return null;
  }
}

/** In some shops, a new cart goes to the customer's default address. */
function findDefaultAddress() {
  const { defaultAddress } = getUser() ?? {};
  return shouldAssociateAddressToCart() && defaultAddress?.address1 ? defaultAddress : undefined;
}

async function addAddress(cartId: string, address: DeliveryAddress): Promise<ShopifyCart | null | undefined> {
  const answer = await attempt(() =>
    cartRequests.addAddresses({ cartId, addresses: [toCartAddress(address)] }),
  );
  const { cart, userErrors } = answer?.cartDeliveryAddressesAdd ?? {};
  if (userErrors?.length) logError('[Shopify] The new cart has no address - ', userErrors);
  return cart;
}

/** What a new cart is made of. */
export interface NewCart {
  lines: LineToAdd[];
  attributes: AttributeInput[];
  discountCodes: string[];
  note?: string | null;
  /** The carts in whose place it stands. */
  past?: PastCart[];
  /** Make it also when there is nothing for it yet. */
  mayBeEmpty?: boolean;
}

/** Nobody knows how long the attributes of a cart may be. Its past is the longest, and what a cart can do without. */
const isPastRefused = ({ field }: CartUserError): boolean =>
  !field || (field.includes('attributes') && !field.includes('lines'));

/**
 * Makes a new cart; none when there is nothing for it. A function as the result is what only the caller waits for. Once
 * `isWanted` says no, the new cart is left behind.
 */
export async function createCart(
  content: NewCart,
  isWanted: () => boolean,
): Promise<CartResult | (() => Promise<CartResult>) | undefined> {
  const { lines, attributes, discountCodes, note, past, mayBeEmpty } = content;
  if (!mayBeEmpty && ![lines, attributes, discountCodes, note].some((part) => part?.length)) return undefined;
  const buyerIdentity = getBuyer();
  const input: CartInput = {
    buyerIdentity,
    lines: lines.map(toNewLine),
    note: note || undefined,
    discountCodes: discountCodes.length > 0 ? discountCodes : undefined,
    attributes: beginHistory(attributes, past),
  };
  const answer = await cartRequests.create({ input, country: getCountry(), language: getLanguage() });
  const created = joinSteps(answer);
  if (!answer || !created) return failure();

  const { cart, userErrors } = created;
  if (!cart) {
    const left = withoutRefusedExtras(lines, userErrors);
    if (left) return createCart({ ...content, lines: left }, isWanted);
    if (past?.length && userErrors.some(isPastRefused))
      return createCart({ ...content, past: undefined }, isWanted);
    return async () => (await handleCartErrors(userErrors)) ?? failure();
  }

  // Customers who have logged out meanwhile took their bag along. It must not meet whoever comes next.
  if (!isWanted()) return failure();

  saveCart(cart);
  const address = findDefaultAddress();
  const addressed = address && (await addAddress(cart.id, address));
  if (getCart()?.id !== cart.id) return failure();
  // A guest may have logged in since, and the login has found no cart to tell of it.
  if (!address && isEqual(getBuyer(), buyerIdentity)) return created;
  const identified = await attempt(() =>
    cartRequests.updateBuyer({ cartId: cart.id, buyerIdentity: getBuyer() }),
  );
  await validateAndSaveCart(identified, false, cart.id);
  // The customer may delete it on another phone. Perhaps only the answer to its request got lost.
  if (address && getCart()?.id === cart.id)
    noteBagAddress(address, identified?.cartBuyerIdentityUpdate?.cart ?? addressed);
  return joinSteps({ ...answer, ...identified }) ?? failure();
}
