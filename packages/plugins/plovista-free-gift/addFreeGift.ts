import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { CartChangeRequest, CartRule } from '@plovista/shopify/actions/cart/cartChangeRequest';
import { addRule } from '@plovista/shopify/actions/cart/cartRules';
import type { LegacyCart } from '@plovista/shopify/data/cart/legacyCart';
import {
  type ExistingFreeGift,
  evaluateFreeGifts,
  type FreeGiftEvaluation,
  judgeCart,
} from './evaluateFreeGifts';
import { findGiftLine, isGift } from './giftLines';
import type { FreeGiftRule } from './giftRules';
import { readGiftStock } from './giftStock';

/** The gift lines that no rule grants any more, and those that stand there a second time. */
function getFreeGiftsToRemove(cart: LegacyCart, existingFreeGifts: ExistingFreeGift[]): string[] {
  const kept = existingFreeGifts.map(({ variantId, gift }) => findGiftLine(cart, gift, variantId)?.id);
  return cart.lineItems.edges.flatMap(({ node }) =>
    isGift(node) && !kept.includes(node.id) ? [node.id] : [],
  );
}

/** Has the cart hold what it has earned. As other changes may come first, that is told when the change's turn comes. */
export async function keepGifts(rules: FreeGiftRule[]): Promise<CartRule> {
  const stock = await readGiftStock(rules);
  return (change) => {
    const { currentCart, lineItemsToAdd = [], lineItemsToRemove = [] } = change;
    if (!currentCart) return change;
    const { freeGiftsToAdd, existingFreeGifts } = judgeCart(currentCart, rules, stock);
    const gone = getFreeGiftsToRemove(currentCart, existingFreeGifts);
    return {
      ...change,
      lineItemsToAdd: [...lineItemsToAdd, ...freeGiftsToAdd],
      lineItemsToRemove: [...lineItemsToRemove, ...gone],
    };
  };
}

/** A cart function: puts in the gifts that the cart has earned, and takes out those that it earns no longer. */
export const addFreeGift =
  (rules: FreeGiftRule[]): AsyncFilter<CartChangeRequest> =>
  async (pending) =>
    addRule(await pending, await keepGifts(rules));

/** Tells what a cart has earned, and what it still can. */
export const returnAllFreeGifts =
  (rules: FreeGiftRule[]) =>
  (_value: unknown, { cart }: { cart: LegacyCart }): Promise<FreeGiftEvaluation> =>
    evaluateFreeGifts(cart, rules);
