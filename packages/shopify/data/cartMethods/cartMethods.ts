import { emitEvent } from '@plovista/core/hooks/events';
import type { CartInput, Mutation } from '@shopify/hydrogen-react/storefront-api-types';
import { askedCollections } from '../cart/change/cartRequests';
import { replaceLostCart, settleCodes } from '../cart/change/changeInTurn';
import { forgetLostAnswer } from '../cart/change/unansweredChange';
import { noteCheckoutLeft } from '../cart/past/openCheckout';
import { soundCart } from '../cart/stored/soundCart';
import { getCart, saveCart } from '../cart/stored/storedCart';
import { watchStoredCart } from '../cart/stored/watchStoredCart';
import { useCurrentCartQuery } from '../client/documents/accessors';
import type { CurrentCart } from '../client/documents/types';
import { mutate } from '../client/mutate';
import { runTanstackQuery } from '../client/requests';
import type { StorefrontClient } from '../client/StorefrontClient';
import { cartFieldTree } from '../fields/cart';
import { leaves } from '../fields/common';
import { type FieldTree, variable } from '../fields/fieldTree';

const answer: FieldTree = { cart: cartFieldTree, userErrors: leaves('code', 'field', 'message') };

/** The shopper's bag, in the place of one that the shop has lost. */
async function readReplacement(lostId: string): Promise<CurrentCart> {
  const { errors } = (await replaceLostCart(lostId)) ?? {};
  if (errors) throw new Error(errors[0]?.message);
  return { cart: getCart() ?? null };
}

declare module '@plovista/core/hooks/points' {
  interface Events {
    'shopify-cart-response': (event: { cart: CurrentCart | null }) => void;
  }
}

/**
 * The whole cart, the shopper's own as it is by then. `data.cart` is null once the shop no longer knows it. The shopper's
 * own is made again then, as the app goes on counting what is in it.
 */
async function cartById(_client: StorefrontClient, id: string): Promise<{ data: CurrentCart | null }> {
  const { document, getKey } = useCurrentCartQuery;
  const isBag = getCart()?.id === id;
  if (isBag) noteCheckoutLeft();
  if (isBag) await settleCodes();
  const isNews = watchStoredCart(id);
  /** Another phone may have changed the bag before, and a gift may have come into it while the answer was on its way. */
  const newest = (cart: CurrentCart['cart']) => {
    if (!isBag || !cart) return cart;
    if (isNews(cart)) saveCart(cart);
    return getCart() ?? null;
  };
  const asked = { id, ...askedCollections() };
  const read = await runTanstackQuery<CurrentCart>(document, asked, getKey({ id }));
  if (isBag && read) forgetLostAnswer();
  const data =
    isBag && read?.cart === null
      ? await readReplacement(id)
      : read && { ...read, cart: newest(soundCart(read.cart)) };
  emitEvent('shopify-cart-response', { cart: data });
  return { data };
}

const cartCreate = (client: StorefrontClient, { lines, attributes }: CartInput = {}) =>
  mutate(client, 'cartCreate', { input: variable('CartInput', { lines, attributes }) }, answer);

interface BuyerParams {
  cartId?: string;
  customerAccessToken?: string;
}

function cartBuyerIdentityUpdate(
  client: StorefrontClient,
  { cartId, customerAccessToken }: BuyerParams = {},
) {
  const buyerIdentity = variable('CartBuyerIdentityInput!', { customerAccessToken });
  const args = { cartId: variable('ID!', cartId), buyerIdentity };
  return mutate(client, 'cartBuyerIdentityUpdate', args, answer);
}

/** A method that takes {cartId} and one more parameter, which goes to the API under its own name. */
const change =
  <Name extends keyof Mutation, Input extends string>(name: Name, input: Input, type: string) =>
  (client: StorefrontClient, params: { cartId?: string } & Partial<Record<Input, unknown>> = {}) => {
    const args = { cartId: variable('ID!', params.cartId), [input]: variable(type, params[input]) };
    return mutate(client, name, args, answer);
  };

const setDiscountCodes = change('cartDiscountCodesUpdate', 'discountCodes', '[String!]!');

/** Without codes, the cart is to have none. */
const cartDiscountCodesUpdate: typeof setDiscountCodes = (client, { cartId, discountCodes } = {}) =>
  setDiscountCodes(client, { cartId, discountCodes: discountCodes ?? [] });

/**
 * Carts as pages read and change them by name. The app's own changes go through the queue of the stored cart; these
 * run beside it, and store nothing but the bag as it was read.
 */
export const cartMethods = {
  cartById,
  cartCreate,
  cartBuyerIdentityUpdate,
  cartLinesAdd: change('cartLinesAdd', 'lines', '[CartLineInput!]!'),
  cartLinesUpdate: change('cartLinesUpdate', 'lines', '[CartLineUpdateInput!]!'),
  cartLinesRemove: change('cartLinesRemove', 'lineIds', '[ID!]!'),
  cartSetAttributes: change('cartAttributesUpdate', 'attributes', '[AttributeInput!]!'),
  cartDiscountCodesUpdate,
  cartNoteUpdate: change('cartNoteUpdate', 'note', 'String!'),
};
