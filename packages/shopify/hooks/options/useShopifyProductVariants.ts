import { useState } from 'react';
import type { ProductRecord } from '../../data/catalogue/productRecord';
import { type ChosenOptions, findVariant, preselect } from './choice';

interface ProductVariantsProps {
  product?: ProductRecord;
  /** Begins with the first value of every option, not only of those that have no other. */
  useDefaultVariant?: boolean;
}

/** An option picker for a product's own record, which leaves open what the shopper has yet to decide. */
export function useShopifyProductVariants({ product, useDefaultVariant = false }: ProductVariantsProps) {
  const [chosen, setChosen] = useState<ChosenOptions>({});
  const selectedOptions = { ...preselect(product, useDefaultVariant), ...chosen };

  return {
    options: product?.options,
    selectedOptions,
    selectedVariant: findVariant(product, selectedOptions),
    setOption: (name: string, value: string) => setChosen((current) => ({ ...current, [name]: value })),
    getUnselectedOptions: () => (product?.options ?? []).filter(({ name }) => !selectedOptions[name]),
  };
}
