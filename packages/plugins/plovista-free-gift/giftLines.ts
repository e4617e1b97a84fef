import { entriesOf } from '@plovista/core/template/toList';
import { attributesOf, hasAttribute, type MarkedLine } from '@plovista/shopify/data/cart/lineAttributes';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { type FreeGiftRule, ruleKey } from './giftRules';

const giftKey = 'plovista_free_gift';
const addedKey = '__plovista_free_gift_auto_added';
const mark = 'Free Gift';

/** The shopper may have put it in, on a page that offers gifts. */
export const isFreeGiftLine = (line: MarkedLine): boolean =>
  hasAttribute(line, { key: giftKey, value: mark });

/** A rule has put it in, and takes it out. */
export const isAutoAddedGiftLine = (line: MarkedLine): boolean =>
  hasAttribute(line, { key: addedKey, value: mark });

/** Whether a line is none of what the shopper pays for, whatever the mark says. */
export const isGift = (line: MarkedLine): boolean => attributesOf(line).some(({ key }) => key === giftKey);

/** On what comes along with products that the shopper has put in. */
export const rewardMark = { key: 'plovista_buy_x_get_y', value: 'Buy X Get Y' };

/** Whether anybody has put a line in. Gifts and rewards alone would keep each other in a bag for which nobody pays. */
export const isBought = (line: MarkedLine): boolean => !isGift(line) && !hasAttribute(line, rewardMark);

/** The line that a rule's gift has in a cart. The shopper may have bought the same thing besides. */
export const findGiftLine = (cart: LegacyCart, rule: FreeGiftRule, variantId: string) =>
  cart.lineItems.edges.find(
    ({ node }) =>
      node.variant.id === variantId && hasAttribute(node, { key: 'gift_id', value: ruleKey(rule) }),
  )?.node;

/** What the settings have written on the lines that a rule adds. The shop takes nothing but texts. */
export const readLineAttributes = (attributes: FreeGiftRule['attributes']): AttributeInput[] =>
  entriesOf(attributes)
    .filter(({ key }) => key)
    .map(({ key, value }) => ({ key: String(key), value: String(value ?? '') }));

export const toGiftLine = (rule: FreeGiftRule, variantId: string) => ({
  variantId,
  quantity: 1,
  isExtra: true,
  customAttributes: [
    { key: addedKey, value: mark },
    { key: giftKey, value: mark },
    { key: 'gift_id', value: ruleKey(rule) },
    ...readLineAttributes(rule.attributes),
  ],
});
