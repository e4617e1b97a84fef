import { leavesLines, type RuleEntry } from '@plovista/shopify/actions/cart/bagRules';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { getCart, shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import {
  type ExistingFreeGift,
  evaluateFreeGifts,
  type FreeGiftEvaluation,
  judgeCart,
} from './evaluateFreeGifts';
import { findGiftLine, isGift } from './giftLines';
import type { FreeGiftRule } from './giftRules';
import { type GiftStock, readGiftStock, renewGiftStock } from './giftStock';

/** The gift lines that no rule grants any more, and those that stand there a second time. */
function getFreeGiftsToRemove(cart: LegacyCart, existingFreeGifts: ExistingFreeGift[]): string[] {
  const kept = existingFreeGifts.map(({ variantId, gift }) => findGiftLine(cart, gift, variantId)?.id);
  return cart.lineItems.edges.flatMap(({ node }) =>
    isGift(node) && !kept.includes(node.id) ? [node.id] : [],
  );
}

/** What a cart lacks of the gifts that it has earned, and those that it earns no longer. */
export function findGiftChanges(cart: LegacyCart, rules: FreeGiftRule[], stock: GiftStock) {
  const { freeGiftsToAdd, existingFreeGifts } = judgeCart(cart, rules, stock);
  // One that had sold out may be had again.
  const soldOut = existingFreeGifts.flatMap(({ variantId, gift }) => {
    const line = findGiftLine(cart, gift, variantId);
    return line?.quantity === 0 ? [{ id: line.id, quantity: 1 }] : [];
  });
  return {
    lineItemsToAdd: freeGiftsToAdd,
    lineItemsToUpdate: soldOut,
    lineItemsToRemove: getFreeGiftsToRemove(cart, existingFreeGifts),
  };
}

/** Has the bag hold the gifts that it has earned, by the offers of the moment. */
export function keepGifts(readRules: () => FreeGiftRule[]): RuleEntry {
  let known: { rules: FreeGiftRule[]; stock: GiftStock } | undefined;
  return {
    about: 'gifts',
    async load() {
      known = undefined;
      const rules = readRules();
      const soldOut = getCart()?.lines.nodes.filter((line) => isGift(line) && !hasPieces(line)) ?? [];
      await renewGiftStock(
        rules,
        soldOut.map(({ merchandise }) => merchandise.product.id),
      );
      known = { rules, stock: await readGiftStock(rules) };
    },
    rule: (change, bag) =>
      known && leavesLines(change)
        ? { ...change, ...findGiftChanges(shopifyCartToLegacyCart(bag), known.rules, known.stock) }
        : change,
  };
}

/** Tells what a cart has earned, and what it still can. */
export const returnAllFreeGifts =
  (readRules: () => FreeGiftRule[]) =>
  (_value: unknown, { cart }: { cart: LegacyCart }): Promise<FreeGiftEvaluation> =>
    evaluateFreeGifts(cart, readRules());
