import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import omit from 'lodash/omit';
import { getCart } from '../cart/stored/storedCart';
import { roundToHundredths } from '../format/money';
import { shopifyIdHelper } from '../format/shopifyId';
import { toStoredCheckout } from '../legacyCheckout/checkout';
import { runShopifyMethod } from '../requests/runShopifyMethod';

interface Money {
  amount?: string;
}

interface CheckoutLine {
  id: string;
  quantity: number;
  variant?: { id?: string; price?: Money; product?: object } | null;
}

/** What is read here of a cart in its older checkout shape. */
type Checkout = {
  id?: string;
  lineItems?: { edges: { node: CheckoutLine }[] };
  totalPrice?: Money;
};

interface PendingLine {
  id?: string;
  variantId?: string;
  quantity: number;
  variant?: { node?: { price?: Money } };
}

/** The change that a cart function works on. */
export interface CartChange {
  currentCart?: Checkout | null;
  lineItemsToAdd?: PendingLine[];
  lineItemsToUpdate?: PendingLine[];
}

function amountOf(money: Money | undefined): number {
  if (!money) throw new Error('A price is missing');
  return Number(money.amount || 0);
}

/** What the cart will be worth after the change; nothing when that cannot be told. */
export function getCartSum({
  currentCart,
  lineItemsToAdd = [],
  lineItemsToUpdate = [],
}: CartChange): number | undefined {
  const updateOf = ({ id, quantity }: PendingLine): number => {
    const line = currentCart?.lineItems?.edges.find(({ node }) => node.id === id)?.node;
    return line ? (quantity - line.quantity) * amountOf(line.variant?.price) : Number.NaN;
  };
  try {
    const changes = [
      ...lineItemsToAdd.map(({ quantity, variant }) => quantity * amountOf(variant?.node?.price)),
      ...lineItemsToUpdate.map(updateOf),
    ];
    const before = currentCart ? amountOf(currentCart.totalPrice) : 0;
    return roundToHundredths(changes.reduce((sum, change) => sum + change, before));
  } catch (error) {
    logError('getCartSum - error', error);
    return undefined;
  }
}

/** The cart's line of a variant, or the one about to be added; false when the change takes the variant out. */
export function hasVariantInCart(
  { currentCart, lineItemsToAdd = [], lineItemsToUpdate = [] }: CartChange,
  variantId: string,
) {
  const wanted = shopifyIdHelper(variantId);
  const isWanted = (id: string | undefined) => shopifyIdHelper(id) === wanted;
  try {
    const found =
      currentCart?.lineItems?.edges.find(({ node }) => isWanted(node.variant?.id)) ??
      lineItemsToAdd.find((line) => isWanted(line.variantId));
    const isTakenOut = lineItemsToUpdate.some((line) => isWanted(line.variantId) && line.quantity === 0);
    return found && isTakenOut ? false : found;
  } catch (error) {
    logError('hasVariantInCart-error', error);
    return false;
  }
}

/** The number of items in the stored cart. Templates pass a cart, which plays no part. */
export const getCartTotalItemsCount = (_cart?: unknown): number => getCart()?.totalQuantity ?? 0;

/** A copy without what makes a stored cart large, and the number of its items. */
async function filterCartSaveData<Cart extends Checkout>(cart: Cart) {
  if (!cart.lineItems?.edges) throw new Error('The cart has no list of lines');
  const edges = cart.lineItems.edges.map((edge) => {
    const { variant } = edge.node;
    if (!variant?.product) return edge;
    const product = omit(variant.product, ['collections', 'tags']);
    return { ...edge, node: { ...edge.node, variant: { ...variant, product } } };
  });
  const cartItemsCount = edges.reduce((sum, { node }) => sum + node.quantity, 0);
  return { cartData: { ...cart, lineItems: { ...cart.lineItems, edges } }, cartItemsCount };
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** How many pieces an older checkout has. */
    checkout_items_count?: number;
  }
}

/** Keeps an older checkout. One without an id is none. */
async function saveCart(cart?: Checkout | null): Promise<void> {
  if (!cart?.id) return;
  const { cartData, cartItemsCount } = await filterCartSaveData(cart);
  appStorageApi().setState({ checkout: toStoredCheckout(cartData), checkout_items_count: cartItemsCount });
}

/** What cart functions get to work with. */
export const cartHelpers = {
  getCartSum,
  hasVariantInCart,
  getCartTotalItemsCount,
  filterCartSaveData,
  saveCart,
};

interface CheckoutData extends UnknownRecord {
  checkoutCustomerAssociateV2?: { checkout?: Checkout | null };
  node?: Checkout | null;
}

async function loadCheckout(checkoutId: string): Promise<Checkout | null | undefined> {
  const customerAccessToken = getUser()?.accessToken;
  if (!customerAccessToken) {
    return (await runShopifyMethod<CheckoutData>('checkoutById', checkoutId))?.node;
  }
  const params = { checkoutId, customerAccessToken };
  const data = await runShopifyMethod<CheckoutData>('checkoutCustomerAssociateV2', params);
  return data?.checkoutCustomerAssociateV2?.checkout;
}

/** Takes over an older checkout, as the shopper's own when somebody is logged in. A failure is the result. */
export async function setCheckoutId(checkoutId: string): Promise<unknown> {
  try {
    const checkout = await loadCheckout(checkoutId);
    await saveCart(checkout);
    return checkout;
  } catch (error) {
    return error;
  }
}
