import type { ProductRecord } from './productRecord';

interface Choice {
  productData?: { node?: Pick<ProductRecord, 'variants'> } | null;
  /** What the shopper has picked, by the option's name. */
  userSelectedOptions?: Record<string, unknown>;
}

/** The values that can still be chosen, by the option's name; nothing without a product. */
export function getAvailableOptions({ productData, userSelectedOptions = {} }: Choice) {
  if (!productData || Object.keys(productData).length === 0) return undefined;
  const options: Record<string, string[]> = {};
  for (const { node } of productData.node?.variants?.edges ?? []) {
    const { availableForSale, selectedOptions = [] } = node;
    const fits = selectedOptions.every(
      ({ name, value }) => !userSelectedOptions[name] || userSelectedOptions[name] === value,
    );
    if (!availableForSale || !fits) continue;
    for (const { name, value } of selectedOptions) {
      options[name] = [...new Set([...(options[name] ?? []), value])];
    }
  }
  return options;
}
