import { onEvent } from '@plovista/core/hooks/events';
import { isOn } from '@plovista/core/switches';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import { addBagRule, type BagRule, leavesLines } from '@plovista/shopify/actions/cart/bagRules';
import type { RequestedLine } from '@plovista/shopify/actions/cart/cartChangeRequest';
import { keepBag } from '@plovista/shopify/actions/cart/keepBag';
import { afterChanges } from '@plovista/shopify/data/cart/change/cartQueue';
import { editLines } from '@plovista/shopify/data/cart/change/changeRecord';
import { isShopifyId, shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import difference from 'lodash/difference';
import partition from 'lodash/partition';
import uniqBy from 'lodash/uniqBy';
import { isBought, readLineAttributes, rewardMark } from '../plovista-free-gift/giftLines';

/** Ids of the shop, also in their older form. */
type Variants = ListAttribute<{ variant_gid?: string }>;

interface BuyXGetYRule {
  status?: unknown;
  products_required?: Variants;
  /** "all" of them, which is also meant when nothing is said, or "any". */
  products_required_condition?: string;
  products_to_add?: Variants;
  /** More attributes for the rewards' lines. */
  attributes?: ListAttribute<AttributeInput>;
}

interface RewardSettings {
  free_gifts?: ListAttribute<BuyXGetYRule>;
  /** "pre-cart-response" has the rewards travel with the shopper's own change. */
  trigger?: string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-buy-x-get-y': RewardSettings;
  }
}

const idsOf = (variants?: Variants): string[] =>
  entriesOf(variants).flatMap(({ variant_gid }) => (variant_gid ? [shopifyIdHelper(variant_gid)] : []));

function holds({ products_required, products_required_condition }: BuyXGetYRule, inBag: string[]): boolean {
  const required = idsOf(products_required);
  const isIn = (id: string) => inBag.includes(id);
  if (products_required_condition === 'any') return required.some(isIn);
  const wantsAll = !products_required_condition || products_required_condition === 'all';
  return wantsAll && required.length > 0 && required.every(isIn);
}

/** The lines that rules in force give and the bag lacks, each once. */
function missingRewards(rules: BuyXGetYRule[], inBag: string[]): RequestedLine[] {
  const rewards = rules.flatMap(({ products_to_add, attributes }) =>
    idsOf(products_to_add).map((variantId) => ({
      variantId,
      quantity: 1,
      isExtra: true,
      customAttributes: [rewardMark, ...readLineAttributes(attributes)],
    })),
  );
  return uniqBy(rewards, 'variantId').filter(
    ({ variantId }) => isShopifyId(variantId) && !inBag.includes(variantId),
  );
}

/**
 * Has rewards come and go with what earns them, in the bag as the change leaves it. What shoppers have put in themselves
 * stays theirs.
 */
const keepRewards =
  (rules: BuyXGetYRule[], isAlongside: boolean): BagRule =>
  (change, { lines }) => {
    if (!isAlongside && !leavesLines(change)) return change;
    const { lineItemsToAdd = [], lineItemsToUpdate = [] } = change;
    const left = editLines(lines.nodes, change);
    const inBag = [
      ...left.map(({ merchandise }) => merchandise.id),
      ...lineItemsToAdd.map(({ variantId }) => shopifyIdHelper(variantId)),
    ];
    const hasOwnLine = [...left, ...lineItemsToAdd].some(isBought);
    const [inForce, others] = partition(rules, (rule) => hasOwnLine && holds(rule, inBag));
    const rewardsOf = (some: BuyXGetYRule[]) => some.flatMap(({ products_to_add }) => idsOf(products_to_add));
    const lost = difference(rewardsOf(others), rewardsOf(inForce));
    const gone = left.filter(
      ({ merchandise, attributes }) =>
        lost.includes(merchandise.id) && attributes.some(({ key }) => key === rewardMark.key),
    );
    return {
      ...change,
      lineItemsToAdd: [...lineItemsToAdd, ...missingRewards(inForce, inBag)],
      lineItemsToUpdate: [
        ...lineItemsToUpdate,
        ...gone.map(({ id, merchandise }) => ({ id, variantId: merchandise.id, quantity: 0 })),
      ],
    };
  };

/** Puts rewards into the bag while it holds what earns them. */
export const buyXGetYPlugin: PluginRecord<'plovista-buy-x-get-y'> = {
  id: 'plovista-buy-x-get-y',
  name: 'Plovista-buy-x-get-y',
  activate(entry) {
    const { free_gifts, trigger } = entry?.settings ?? {};
    const rules = entriesOf(free_gifts).filter(({ status }) => isOn(status));
    if (rules.length === 0) return;
    addBagRule('buy-x-get-y', {
      about: 'rewards',
      rule: keepRewards(rules, trigger === 'pre-cart-response'),
    });
    // The settings, another phone or the web store may have changed since the last change.
    onEvent('shopify-cart-response', ({ cart }) => {
      if (cart?.cart) void afterChanges(() => keepBag());
    });
  },
};
