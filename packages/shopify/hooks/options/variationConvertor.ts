import { applyFilters } from '@plovista/core/hooks/bus';
import { getAvailableOptions } from '../../data/catalogue/availableOptions';
import type { ProductEdge, ProductRecord } from '../../data/catalogue/productRecord';

/** One option of a product as its picker draws it. Plug-ins add pictures and colours to the values. */
export interface VariationOption {
  name: string;
  /** What the choice is kept under. */
  key: string;
  options: { id: string; label: string; value: string; variationName: string; [key: string]: unknown }[];
  /** The first value that can be bought. */
  defaultValue?: string;
}

interface ProductOptions {
  options: NonNullable<ProductRecord['options']>;
  /** The values that can be bought, by the option's name. */
  availableOptions: Record<string, string[]>;
  product: ProductEdge;
}

type Converter = (product: ProductOptions) => VariationOption[];

const convert: Converter = ({ options, availableOptions }) =>
  options.map(({ name, values }) => ({
    name,
    key: name,
    options: values.map((value) => ({ id: value, label: value, value, variationName: value })),
    defaultValue: availableOptions[name]?.[0],
  }));

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-product-variation': (convert: Converter) => Converter;
  }
}

/** The options that a product lets the shopper choose from; none when there is but one value to choose. */
export function variationConvertor(product: ProductEdge): VariationOption[] {
  const { options = [] } = product.node;
  if (options.length === 0) return [];
  const converter = applyFilters('shopify-product-variation', convert);
  const availableOptions = getAvailableOptions({ productData: product }) ?? {};
  const rows = converter({ options, availableOptions, product });
  return rows.length === 1 && rows[0]?.options.length === 1 ? [] : rows;
}
