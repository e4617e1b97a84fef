import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { mutation } from '../client/operation';
import type { StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { checkoutFragments } from '../fields/checkout';
import { type Arguments, type FieldTree, variable } from '../fields/fieldTree';
import { type Checkout, type CheckoutData, checkoutAnswer, checkoutOfResponse } from './checkout';

/** What plug-ins can change about a checkout that they have checked. */
interface Corrections {
  lineItemsToAdd?: object[];
  lineItemsToUpdate?: object[];
  lineItemsToRemove?: string[];
  cartCustomAttributes?: object[];
  applyDiscountCode?: string | false;
  removeDiscountCode?: boolean;
}

interface Changes extends Corrections {
  /** None for a new checkout. */
  checkoutId?: string;
  shippingAddress?: object | false;
  email?: string | false;
  /** Leaves out the plug-ins' check, which has asked for these changes. */
  isValidatingCart?: boolean;
}

/** Makes several changes in one request. The API makes them in the order in which they stand here. */
export async function manageCheckout(
  client: StorefrontClient,
  {
    checkoutId,
    lineItemsToAdd = [],
    lineItemsToUpdate = [],
    lineItemsToRemove = [],
    cartCustomAttributes = [],
    shippingAddress,
    email,
    applyDiscountCode,
    removeDiscountCode,
    isValidatingCart,
  }: Changes = {},
): Promise<StorefrontResponse<CheckoutData>> {
  const id = variable('ID!', checkoutId);
  const customAttributes = variable('[AttributeInput!]!', cartCustomAttributes);
  const hasItems = (list: unknown[]) => Boolean(checkoutId) && list.length > 0;
  const step = (isAsked: unknown, args?: Arguments): FieldTree | undefined =>
    isAsked ? { __args: { checkoutId: id, ...args }, ...checkoutAnswer } : undefined;

  const firstLines = lineItemsToAdd.length > 0 ? lineItemsToAdd : undefined;
  const input = { lineItems: variable('[CheckoutLineItemInput!]', firstLines), customAttributes };
  const fields: FieldTree = {
    checkoutCreate: checkoutId ? undefined : { __args: { input }, ...checkoutAnswer },
    checkoutLineItemsAdd: step(hasItems(lineItemsToAdd), {
      lineItems: variable('[CheckoutLineItemInput!]!', lineItemsToAdd),
    }),
    checkoutLineItemsUpdate: step(hasItems(lineItemsToUpdate), {
      lineItems: variable('[CheckoutLineItemUpdateInput!]!', lineItemsToUpdate),
    }),
    checkoutLineItemsRemove: step(hasItems(lineItemsToRemove), {
      lineItemIds: variable('[ID!]!', lineItemsToRemove),
    }),
    checkoutShippingAddressUpdateV2: step(shippingAddress, {
      shippingAddress: variable('MailingAddressInput!', shippingAddress),
    }),
    checkoutEmailUpdateV2: step(email, { email: variable('String!', email) }),
    checkoutAttributesUpdateV2: step(hasItems(cartCustomAttributes), { input: { customAttributes } }),
    checkoutDiscountCodeApplyV2: step(applyDiscountCode, {
      discountCode: variable('String!', applyDiscountCode),
    }),
    checkoutDiscountCodeRemove: step(removeDiscountCode),
  };
  const body = mutation({ name: 'updateCart', fields, fragments: checkoutFragments() });
  const response = await client.gqlQuery<CheckoutData>(body);
  return isValidatingCart ? response : validateCart(client, response);
}

const isNothing = ({ applyDiscountCode, removeDiscountCode, ...lists }: Corrections) =>
  !applyDiscountCode && !removeDiscountCode && Object.values(lists).every((list) => !list?.length);

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'cart-response-validate': AsyncFilter<
      Corrections | null | undefined,
      [about: { cart: Checkout; isGetCart: boolean }]
    >;
  }
}

/**
 * Lets plug-ins correct the checkout of an answer, once. Lines whose variant the shop has deleted go, unless a plug-in
 * keeps them. `isGetCart` tells that the checkout was only read; the answer then has the corrected one in `node`.
 */
export async function validateCart(
  client: StorefrontClient,
  response: StorefrontResponse<CheckoutData>,
  isGetCart = false,
): Promise<StorefrontResponse<CheckoutData>> {
  const cart = checkoutOfResponse(response.data.data);
  // Without a checkout, corrections would make a new one.
  if (!cart) return response;
  const lines = cart.lineItems?.edges ?? [];
  const gone = lines.filter(({ node }) => !node.variant).map(({ node }) => node.id);
  const initial: Corrections = { lineItemsToRemove: gone, lineItemsToAdd: [], lineItemsToUpdate: [] };
  const corrections = await applyFilters('cart-response-validate', initial, { cart, isGetCart });
  if (!corrections || isNothing(corrections)) return response;

  const corrected = await manageCheckout(client, {
    ...corrections,
    checkoutId: cart.id,
    isValidatingCart: true,
  });
  if (!isGetCart) return corrected;
  return { data: { data: { node: checkoutOfResponse(corrected.data.data) ?? cart } } };
}
