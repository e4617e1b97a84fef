/*
 * Applies the piece limits that hold for single lines of chosen collections. One half is a bag
 * rule that lowers lines above their limit and adds the messages to the change; the other only
 * describes a line for its card. Both start from the same usable limits and write their texts with
 * the same helper.
 */
import { isOn } from '@plovista/core/switches';
import { entriesOf } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import { type BagRule, leavesLines } from '@plovista/shopify/actions/cart/bagRules';
import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import type { CartLimitMessage } from '@plovista/shopify/data/cart/shown/limitMessage';
import { shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import uniq from 'lodash/uniq';
import { isInCollections } from '../plovista-free-gift/getConditionalCartSum';
import { type CartLimitSettings, type CollectionLimit, toWhole } from './limitSettings';

type Line = LegacyLineItem['node'];

/** The limits for single lines of some collections. */
const lineLimitsOf = ({ collection_based_limits }: CartLimitSettings): CollectionLimit[] =>
  entriesOf(collection_based_limits).filter(
    ({ enable_item_quantity_limit, item_quantity_value_limit }) =>
      isOn(enable_item_quantity_limit) && toWhole(item_quantity_value_limit) >= 0,
  );

/**
 * Strictly above, whereas the card below already speaks at the limit: 2 pieces of 2 give a message
 * but no correction. The number is compared first, which spares the collection lookup for lines
 * within it.
 */
const isAbove = (line: Line, { collections, item_quantity_value_limit }: CollectionLimit): boolean =>
  line.quantity > toWhole(item_quantity_value_limit) && isInCollections(line, collections);

/**
 * The last argument is the text for a limit without a template. A card passes none and so gets an
 * empty message.
 */
const writeLineMessage = (
  limit: CollectionLimit,
  lineItem: Line,
  checkout: unknown,
  otherwise = '',
): string => {
  const totalValueLimit = toWhole(limit.item_quantity_value_limit);
  const totalDifference = lineItem.quantity - totalValueLimit;
  const data = { checkout, lineItem, totalDifference, totalValueLimit };
  return writeText(limit.item_quantity_limit_error_message, data, otherwise);
};

/** Sets lines back that have too many pieces of their collection, and says so. */
export function setBackLines(settings: CartLimitSettings): BagRule {
  // Worked out once for the rule and reused for each change.
  const limits = lineLimitsOf(settings);
  return (change, bag) => {
    // Other changes pass untouched, because the update list below replaces the one in the change
    // and would lose edits already in it.
    if (!leavesLines(change)) return change;
    const checkout = shopifyCartToLegacyCart(bag);
    const excesses = checkout.lineItems.edges
      .map(({ node }) => ({ node, exceeded: limits.filter((limit) => isAbove(node, limit)) }))
      .filter(({ exceeded }) => exceeded.length > 0);
    if (excesses.length === 0) return change;
    // Written from the line as it is before the correction, so a difference tells how much was too
    // many.
    const texts = excesses.flatMap(({ node, exceeded }) =>
      exceeded.map((limit) => writeLineMessage(limit, node, checkout, 'Limit Exceeded')),
    );
    // With limits of 3 and 2 exceeded by a line of 5, the smaller one, 2, is set. Only exceeded
    // limits take part, so a line is never raised. Equal texts from several lines are shown once.
    return {
      ...change,
      lineItemsToUpdate: excesses.map(({ node, exceeded }) => ({
        id: node.id,
        variantId: node.variant.id,
        quantity: Math.min(...exceeded.map((limit) => toWhole(limit.item_quantity_value_limit))),
      })),
      messages: [...(change.messages ?? []), ...uniq(texts).map((message) => ({ message }))],
    };
  };
}

/** What the limits that a line has reached say on its card. */
export const checkCollectionLimitForLineItem = (
  { node: lineItem }: LegacyLineItem,
  checkout: unknown,
  settings: CartLimitSettings,
): CartLimitMessage[] =>
  lineLimitsOf(settings)
    .filter(({ item_quantity_value_limit: limit }) => lineItem.quantity >= toWhole(limit))
    .filter(({ collections }) => isInCollections(lineItem, collections))
    .map((limit) => ({
      messageId: 'item_quantity_limit_reached',
      lineItemId: lineItem.id,
      errorMessage: writeLineMessage(limit, lineItem, checkout),
    }));
