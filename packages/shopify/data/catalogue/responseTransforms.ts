import { addFilter } from '@plovista/core/hooks/bus';
import { getAvailableOptions } from './availableOptions';
import { type ProductEdge, type ProductRecord, readProduct } from './productRecord';

type Options = NonNullable<ProductRecord['options']>;

/** The options that a product lets the shopper choose from; none when there is but one value to choose. */
function optionChoosers(options: Options, defaultOf: (option: Options[number]) => string | undefined) {
  const choosers = options.map((option) => ({
    name: option.name,
    key: option.name,
    options: option.values.map((value) => ({ id: value, variationName: value })),
    defaultValue: defaultOf(option),
  }));
  return choosers.length === 1 && choosers[0]?.options.length === 1 ? [] : choosers;
}

const fromOptions = (options: unknown) =>
  optionChoosers(Array.isArray(options) ? (options as Options) : [], ({ values }) => values[0]);

/** Begins with what can be bought. */
function fromProduct(data: unknown) {
  const product = readProduct(data);
  const available = getAvailableOptions({ productData: product }) ?? {};
  return optionChoosers(product?.node.options ?? [], ({ name }) => available[name]?.[0]);
}

const savedItems = (products: unknown) =>
  Object.fromEntries(((products ?? []) as ProductEdge[]).map(({ node }) => [node.id, true]));

/** What page descriptions name as the `transformKey` of a data source. */
export function registerResponseTransforms(): void {
  addFilter('response-tranform-shopify-detail-variations', 'shopify-product-variations', fromOptions);
  addFilter('response-tranform-shopify-detail-variations-v2', 'shopify-product-variations', fromProduct);
  addFilter('response-tranform-product-list-save-items', 'shopify-product-list-save-items', savedItems);
}
