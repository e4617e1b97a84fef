import type { LineToAdd } from '@plovista/shopify/data/cart/change/changeRecord';
import type { ProductRecord, VariantEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { type ChosenOptions, findVariant, preselect } from '@plovista/shopify/hooks/options/choice';
import { amountOf } from '@plovista/shopify/hooks/products/prices';
import sumBy from 'lodash/sumBy';
import { type ProductBundle, titleOf } from './productBundle';

/** What the shopper wants of one product of a bundle. */
export interface BundleItemSelection {
  /** Whether it goes into the bag. */
  selected: boolean;
  quantity: number;
  selectedOptions: ChosenOptions;
  /** Absent while an option is open, or when the product lacks that combination. */
  selectedVariant?: VariantEdge;
}

const withOptions = (product: ProductRecord, selectedOptions: ChosenOptions) => ({
  selectedOptions,
  selectedVariant: findVariant(product, selectedOptions),
});

export const beginSelection = (product: ProductRecord): BundleItemSelection => ({
  selected: false,
  quantity: 1,
  ...withOptions(product, preselect(product)),
});

/** The first option that the shopper has yet to choose a value of. */
export const findOpenOption = (
  { options = [] }: ProductRecord,
  { selectedOptions }: BundleItemSelection,
): string | undefined => options.find(({ name }) => !selectedOptions[name])?.name;

/** Whoever has chosen the last open option wants the product. */
export function chooseOption(
  product: ProductRecord,
  item: BundleItemSelection,
  [name, value]: [name: string, value: string],
): BundleItemSelection {
  const chosen = { ...item, ...withOptions(product, { ...item.selectedOptions, [name]: value }) };
  return findOpenOption(product, chosen) ? chosen : { ...chosen, selected: true };
}

/** What is ticked comes to. */
export const totalOf = (items: BundleItemSelection[]): number =>
  sumBy(items, ({ selected, quantity, selectedVariant }) =>
    selected ? quantity * amountOf(selectedVariant?.node.price) : 0,
  );

/** The lines for the bag, each of which names the bundle; or what the shopper still has to do. */
export function toBundleLines(bundle: ProductBundle, items: BundleItemSelection[]): LineToAdd[] | string {
  const wanted = items.filter(({ selected, quantity }) => selected && quantity > 0);
  if (wanted.length === 0) return 'Please select any product to continue';
  const customAttributes = [
    { key: '_bundle_id', value: bundle.id },
    { key: 'bundle_name', value: titleOf(bundle) },
  ];
  const lines = wanted.flatMap(({ quantity, selectedVariant }) =>
    selectedVariant ? { variantId: selectedVariant.node.id, quantity, customAttributes } : [],
  );
  return lines.length < wanted.length ? 'Please select all variant options to continue' : lines;
}
