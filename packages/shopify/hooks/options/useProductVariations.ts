import { useFresh } from '@plovista/core/hooks/drawing';
import { useState } from 'react';
import { type ProductRecord, readProduct } from '../../data/catalogue/productRecord';
import { comparePrices, priceText } from '../products/prices';
import { findCardVariant } from '../products/variants';
import {
  type ChosenOptions,
  canBuyAnyOf,
  findVariant,
  findVariantNear,
  optionsOf,
  variantsOf,
} from './choice';
import { variationConvertor } from './variationConvertor';

interface Choice {
  productId?: string;
  variantId?: string;
  selectedOptions: ChosenOptions;
}

/** A product that is sold out shows its first variant, with nothing chosen. */
function firstChoice(product: ProductRecord | undefined): Choice {
  const variant = findCardVariant(product);
  return {
    productId: product?.id,
    variantId: (variant ?? variantsOf(product)[0])?.node.id,
    selectedOptions: optionsOf(variant?.node),
  };
}

/** Products without real variants have one option all the same. */
const isReal = ({ name, values }: { name: string; values: string[] }): boolean =>
  !(name === 'Title' && values[0] === 'Default Title');

/** An option picker that keeps its choice to itself, for places where several products share a page. */
export function useProductVariations({ blockData }: { blockData?: unknown }) {
  const edge = readProduct(blockData);
  const product = edge?.node;
  const [kept, setChoice] = useState(() => firstChoice(product));
  const isKept = kept.productId === product?.id;
  const choice = isKept ? kept : firstChoice(product);
  // Lists give a card that has left the screen to another product.
  if (!isKept) setChoice(choice);

  const findById = (id: string | undefined) => variantsOf(product).find(({ node }) => node.id === id);

  const options = product?.options ?? [];
  const isMultiOptions = options.length > 1 || (options[0]?.values.length ?? 0) > 1;
  const selectedVariant = findById(choice.variantId);
  const { price, compareAtPrice, image, availableForSale = false } = selectedVariant?.node ?? {};
  const salePriceWithCurrency = useFresh(() => priceText(price));
  const regularPrice = useFresh(() => priceText(compareAtPrice));

  return {
    options: options.filter(isReal).map(({ name, values }) => ({
      id: name,
      label: name,
      values: values.map((value) => ({ id: value, label: value, isAvailable: true })),
    })),
    productOptionsV2: edge ? variationConvertor(edge) : [],
    selectedOptions: choice.selectedOptions,
    selectedVariant,
    variant: selectedVariant,
    /** The variant that has all that is chosen. The other may only come nearest, and nobody has asked for that one. */
    chosenVariant: findVariant(product, choice.selectedOptions),
    isMultiOptions,
    isSingleVariation: !isMultiOptions,
    ...comparePrices(price, compareAtPrice),
    salePriceWithCurrency,
    regularPriceWithCurrency: regularPrice === salePriceWithCurrency ? '' : regularPrice,
    imageUrl: image?.url,
    isVariantAvailable: availableForSale,

    /** What was asked for stays chosen, also when no variant has all of it. */
    setOptions: (changed: ChosenOptions) =>
      setChoice((current) => {
        const selectedOptions = { ...current.selectedOptions, ...changed };
        const variant = findVariantNear(product, selectedOptions, changed);
        return { ...current, selectedOptions, variantId: variant?.node.id };
      }),
    setVariant({ variantId }: { variantId?: string }): void {
      const variant = findById(variantId);
      if (!variant) return;
      setChoice((current) => ({
        ...current,
        variantId,
        selectedOptions: { ...current.selectedOptions, ...optionsOf(variant.node) },
      }));
    },
    isOptionAvailable: (values: ChosenOptions) => canBuyAnyOf(product, values),
  };
}
