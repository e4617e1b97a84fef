import { handleAction } from '@plovista/app/actions/handleAction';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { isOn } from '@plovista/core/switches';
import { entriesOf } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import type { CartChangeRequest, CartRule } from '@plovista/shopify/actions/cart/cartChangeRequest';
import { addRule } from '@plovista/shopify/actions/cart/cartRules';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import type { LegacyLineItem } from '@plovista/shopify/data/cart/legacyCart';
import type { CartLimitMessage } from '@plovista/shopify/data/cart/limitMessage';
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

const isAbove = (line: Line, { collections, item_quantity_value_limit }: CollectionLimit): boolean =>
  line.quantity > toWhole(item_quantity_value_limit) && isInCollections(line, collections);

/** Sets lines back that are above a limit, unless the change sees to them already. */
const setBack =
  (limits: CollectionLimit[]): CartRule =>
  (change) => {
    const { currentCart, lineItemsToUpdate = [], lineItemsToRemove = [] } = change;
    const isTaken = ({ id }: Line) =>
      lineItemsToRemove.includes(id) || lineItemsToUpdate.some((update) => update.id === id);
    const updates = (currentCart?.lineItems.edges ?? []).flatMap(({ node }) => {
      const exceeded = limits.filter((limit) => isAbove(node, limit));
      if (exceeded.length === 0 || isTaken(node)) return [];
      const quantity = Math.min(
        ...exceeded.map(({ item_quantity_value_limit }) => toWhole(item_quantity_value_limit)),
      );
      return [{ id: node.id, variantId: node.variant.id, quantity }];
    });
    return { ...change, lineItemsToUpdate: [...lineItemsToUpdate, ...updates] };
  };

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

/** A cart function: tells the shopper of the lines that have too many pieces now, and has them set back. */
export function validateLimitsAfterCartUpdate(settings: CartLimitSettings): AsyncFilter<CartChangeRequest> {
  const limits = lineLimitsOf(settings);
  return async (pending) => {
    const request = await pending;
    const { currentCart } = request;
    const texts = (currentCart?.lineItems.edges ?? []).flatMap(({ node }) =>
      limits
        .filter((limit) => isAbove(node, limit))
        .map((limit) => writeLineMessage(limit, node, currentCart, 'Limit Exceeded')),
    );
    if (texts.length === 0) return request;
    const messages = uniq(texts).map((message) => ({ message }));
    for (const { message } of messages) void handleAction(messageAction(message));
    const told = { ...request, messages: [...(request.messages ?? []), ...messages] };
    return addRule(told, setBack(limits));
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
