import type { LineToAdd } from '@plovista/shopify/data/cart/change/changeRecord';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import type { ProductEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import {
  type ChosenOptions,
  findVariant,
  optionsOf,
  variantsOf,
} from '@plovista/shopify/hooks/options/choice';
import { amountOf } from '@plovista/shopify/hooks/products/prices';
import { isOffSale } from '@plovista/shopify/hooks/products/purchaseRules';
import maxBy from 'lodash/maxBy';
import pickBy from 'lodash/pickBy';
import size from 'lodash/size';
import sumBy from 'lodash/sumBy';

/** What the shopper wants of a product. */
export interface ItemChoice {
  selection: ChosenOptions;
  isTicked: boolean;
}

export interface BundleItem extends ItemChoice {
  product: ProductEdge;
  /** The variant that the selection leads to. */
  variant?: VariantRecord;
  /** Why it can't be added. */
  shortage?: string;
}

/** What the bag holds, by variant. */
export type BagLines = readonly { variantId: string; quantity: number }[];

const isInStock = ({ availableForSale, quantityAvailable }: VariantRecord): boolean =>
  availableForSale === true && Number(quantityAvailable) > 0;

/** A product's options with their values; nothing when it has none. */
export function transformProductOptions({ node }: ProductEdge) {
  if (!node.options?.length) return undefined;
  const inStock = variantsOf(node).filter((variant) => isInStock(variant.node));
  return node.options.map(({ name, values }) => ({
    id: name,
    label: name,
    values: values.map((value) => ({
      id: value,
      label: value,
      isAvailable: inStock.some((variant) => optionsOf(variant.node)[name] === value),
    })),
  }));
}

function findShortage({ node }: ProductEdge, variant: VariantRecord | undefined, bag: BagLines) {
  const isSoldOut = variant
    ? variant.quantityAvailable === 0
    : !variantsOf(node).some((one) => isInStock(one.node));
  if (isSoldOut || isOffSale(node)) return 'Out of stock';
  const isLastInBag =
    variant?.quantityAvailable === 1 && bag.some((line) => line.variantId === variant.id && hasPieces(line));
  return isLastInBag ? 'Limited stock - Already in your cart' : undefined;
}

/** A product as the shopper wants it. What can't be had is not ticked. */
export function describeItem(product: ProductEdge, choice: ItemChoice, bag: BagLines): BundleItem {
  const variant = findVariant(product.node, choice.selection)?.node;
  const shortage = findShortage(product, variant, bag);
  return { ...choice, product, variant, shortage, isTicked: choice.isTicked && !shortage };
}

/** Everything is wanted, in the first variant that there is, or the one most like what the page shows. */
export function firstChoice({ node }: ProductEdge, shown: ChosenOptions = {}): ItemChoice {
  const choices = variantsOf(node)
    .filter((variant) => isInStock(variant.node))
    .map((variant) => optionsOf(variant.node));
  const selection = maxBy(choices, (choice) => size(pickBy(choice, (value, name) => value === shown[name])));
  return { selection: selection ?? {}, isTicked: true };
}

export const priceOfTicked = (items: BundleItem[]): number =>
  sumBy(items, ({ isTicked, variant }) => (isTicked ? amountOf(variant?.price) : 0));

export const toLines = (items: BundleItem[]): LineToAdd[] =>
  items.flatMap(({ isTicked, variant }) =>
    isTicked && variant
      ? { variantId: variant.id, quantity: 1, customAttributes: [{ key: '_plovista', value: 'true' }] }
      : [],
  );
