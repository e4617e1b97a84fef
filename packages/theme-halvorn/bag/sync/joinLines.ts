import { isCartRefused, joinSteps } from '@plovista/shopify/data/cart/cartAnswers';
import {
  copyLine,
  isSameLine,
  type LineToAdd,
  toManageVariables,
} from '@plovista/shopify/data/cart/cartChange';
import { cartRequests } from '@plovista/shopify/data/cart/cartRequests';
import type { ShopifyCart, ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { attributeOf } from '../rules/lineAttributes';

/** What a bag holds only once has one of these: a gift the offer that it comes with, and a reward. */
const offerMarks = ['gift_id', 'plovista_buy_x_get_y'];

/** How many more pieces of a line a cart is to get, to have as many as another one. */
function missingPieces({ lines }: ShopifyCart, own: ShopifyCartLine): number {
  const holds = (mark: string) => {
    const value = attributeOf(own.attributes, mark);
    const isSame = (line: ShopifyCartLine) =>
      line.merchandise.id === own.merchandise.id && attributeOf(line.attributes, mark) === value;
    return value !== undefined && lines.nodes.some(isSame);
  };
  if (offerMarks.some(holds)) return 0;
  const held = lines.nodes.find((line) => isSameLine(line, copyLine(own)));
  return Math.max(own.quantity - (held?.quantity ?? 0), 0);
}

async function addLines(cart: ShopifyCart, lineItemsToAdd: LineToAdd[]): Promise<ShopifyCart> {
  const variables = toManageVariables(cart, { lineItemsToAdd });
  if (!variables) return cart;
  const update = joinSteps(await cartRequests.manage(variables));
  if (update?.cart) return update.cart;
  if (!update || update.userErrors.some(isCartRefused)) throw new Error('The saved cart took no lines');
  // The shop refuses all for one that it no longer sells. That one is left out.
  if (lineItemsToAdd.length === 1) return cart;
  let joined = cart;
  for (const line of lineItemsToAdd) joined = await addLines(joined, [line]);
  return joined;
}

/** Where a cart has no note, it gets that of the other one. Of two codes, that of the cart that was changed last counts. */
async function addNoteAndCode(cart: ShopifyCart, other: ShopifyCart, isNewer: boolean): Promise<ShopifyCart> {
  const code = other.discountCodes.find(({ applicable }) => applicable)?.code;
  const variables = toManageVariables(cart, {
    cartNoteToUpdate: (!cart.note && other.note) || undefined,
    applyDiscountCode: isNewer || cart.discountCodes.length === 0 ? code : undefined,
  });
  const update = variables && joinSteps(await cartRequests.manage(variables));
  return update?.cart ?? cart;
}

/**
 * Adds to a cart what it lacks of the other one. Of what both hold, the larger number stays: an earlier attempt, whose
 * answer was lost, may have added some of it, and two phones may each have made a lost cart again.
 */
export async function joinLines(
  cart: ShopifyCart,
  other: ShopifyCart | null | undefined,
): Promise<ShopifyCart> {
  if (!other) return cart;
  const missing = other.lines.nodes.flatMap((line) => {
    const quantity = missingPieces(cart, line);
    return quantity > 0 ? [{ ...copyLine(line), quantity }] : [];
  });
  const isNewer = Date.parse(other.updatedAt) > Date.parse(cart.updatedAt);
  return addNoteAndCode(await addLines(cart, missing), other, isNewer);
}
