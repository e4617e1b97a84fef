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

/**
 * The attributes of what a bag holds only once: a garment by the time at which it was chosen, a gift by the offer that it
 * comes with, and a reward. Other lines have none of them.
 */
const marks = ['_timestamp', 'gift_id', 'plovista_buy_x_get_y'];

function isIn({ lines }: ShopifyCart, own: ShopifyCartLine): boolean {
  const isSame = (line: ShopifyCartLine, mark: string) => {
    const value = attributeOf(own.attributes, mark);
    return value !== undefined && attributeOf(line.attributes, mark) === value;
  };
  return lines.nodes.some(
    (line) => line.merchandise.id === own.merchandise.id && marks.some((mark) => isSame(line, mark)),
  );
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

/**
 * Adds to a cart what it lacks of the other one. Of what both hold, the larger number stays: an earlier attempt, whose
 * answer was lost, may have added some of it, and two phones may each have made a lost cart again.
 */
export const joinLines = (cart: ShopifyCart, other: ShopifyCart | null | undefined): Promise<ShopifyCart> =>
  addLines(
    cart,
    (other?.lines.nodes ?? [])
      .filter((line) => !isIn(cart, line))
      .map((line) => {
        const own = copyLine(line);
        const inCart = cart.lines.nodes.find((held) => isSameLine(held, own))?.quantity ?? 0;
        return { ...own, quantity: line.quantity - inCart };
      })
      .filter(({ quantity }) => quantity > 0),
  );
