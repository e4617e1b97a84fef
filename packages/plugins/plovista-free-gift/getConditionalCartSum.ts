import { logError } from '@plovista/core/log/developerLog';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { LegacyCart, LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { roundToHundredths, toNumber } from '@plovista/shopify/data/format/money';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { isGift } from './giftLines';

type Line = LegacyLineItem['node'];
type Collections = ListAttribute<{ collection_id?: string }>;

export function isInCollections({ variant }: Line, collections?: Collections): boolean {
  const wanted = entriesOf(collections).map(({ collection_id }) => shopifyIdHelper(collection_id));
  return variant.product.collections.edges.some(({ node }) => wanted.includes(node.id));
}

function counts(line: Line, condition?: string, collections?: Collections): boolean {
  if (isGift(line)) return false;
  if (condition === 'include_collection') return isInCollections(line, collections);
  if (condition === 'exclude_collection') return !isInCollections(line, collections);
  return true;
}

/** What a discount of the line takes off its value, unless discounts of its type leave that alone. */
const deductionsOf = ({ discountAllocations }: Line, ignoredTypes: (string | undefined)[]): number[] =>
  discountAllocations
    .filter(
      ({ discountApplication }) =>
        !ignoredTypes.some((type) => type === 'ALL' || type === discountApplication.__typename),
    )
    .map(({ allocatedAmount }) => toNumber(allocatedAmount.amount));

interface CountedCart {
  input: { currentCart?: Pick<LegacyCart, 'lineItems'> };
  cartSumCondition?: string;
  collections?: Collections;
  discountCodeTypesToExclude?: ListAttribute<{ value?: string }>;
  useCompareAtPrice?: boolean;
}

/** What the lines that count for an offer or a limit are worth, and how many items they are. Gifts never count. */
export function getConditionalCartSum({
  input,
  cartSumCondition,
  collections,
  discountCodeTypesToExclude,
  useCompareAtPrice = false,
}: CountedCart): { sum: number; qty: number } | undefined {
  try {
    const ignoredTypes = entriesOf(discountCodeTypesToExclude).map(({ value }) => value);
    let sum = 0;
    let qty = 0;
    for (const { node } of input.currentCart?.lineItems.edges ?? []) {
      if (!counts(node, cartSumCondition, collections)) continue;
      const { price, compareAtPrice } = node.variant;
      const unit = toNumber((useCompareAtPrice && compareAtPrice ? compareAtPrice : price).amount);
      sum += deductionsOf(node, ignoredTypes).reduce((rest, amount) => rest - amount, node.quantity * unit);
      qty += node.quantity;
    }
    return { sum: roundToHundredths(sum), qty };
  } catch (error) {
    logError('What the cart is worth could not be told', error);
    return undefined;
  }
}
