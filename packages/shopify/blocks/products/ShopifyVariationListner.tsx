import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { useSteady } from '@plovista/core/state/useSteady';
import type { UnknownRecord } from '@plovista/core/types';
import { useEffect } from 'react';
import { getAvailableOptions } from '../../data/catalogue/availableOptions';
import { type ProductRecord, readProduct, type VariantEdge } from '../../data/catalogue/productRecord';
import { type ChosenOptions, findFittingVariant, optionsOf, variantsOf } from '../../hooks/options/choice';
import { findFirstVariant } from '../../hooks/products/variants';

interface ListedProduct extends ProductRecord {
  defaultSelectedOptions?: { name: string; value: string }[] | null;
}

/** What a product's page begins with; nothing when neither the opening action nor the product says. */
function readFirstChoice(
  product: ListedProduct | undefined,
  { selectedOptions, variantId }: UnknownRecord = {},
): ChosenOptions | undefined {
  if (selectedOptions) return selectedOptions as ChosenOptions;
  if (variantId) return optionsOf(variantsOf(product).find(({ node }) => node.id === variantId)?.node);
  const usual = product?.defaultSelectedOptions;
  return usual ? optionsOf({ id: '', selectedOptions: usual }) : undefined;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** The variant that the page shows, with what was chosen to get there. Themes may put its id beside it. */
    variant?: VariantEdge & { id?: string; variationSelected?: ChosenOptions };
  }
}

const nothingChosen: ChosenOptions = {};

/** Draws nothing: it keeps the page's variant in step with the options that are chosen on it. */
export function ShopifyVariationListner({ attributes, coreDispatch, currentAction }: BlockViewProps): null {
  const filter = usePageState((state) => state.filter as ChosenOptions | undefined) ?? nothingChosen;
  const edge = readProduct(attributes.blockItem);
  const product = edge?.node;
  const fitting = findFittingVariant(product, filter);
  const shown = fitting ?? findFirstVariant(product);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the choice is noted that has led to the variant
  useEffect(() => {
    if (!shown) return;
    // Another variant gives the page its picture and its price, but nobody has asked to buy that one.
    const node = fitting ? shown.node : { ...shown.node, id: '', availableForSale: false };
    coreDispatch({
      type: 'SET_PAGE_VAR',
      name: 'variant',
      value: { ...shown, node, variationSelected: filter },
    });
  }, [shown, fitting, coreDispatch]);

  useEffect(() => {
    if (!edge) return;
    const value = getAvailableOptions({ productData: edge });
    coreDispatch({ type: 'SET_PAGE_VAR', name: 'availableOptions', value });
  }, [edge, coreDispatch]);

  // The page may get its product a second time, from the shop, when the shopper has chosen something else.
  const first = useSteady(readFirstChoice(product, currentAction?.params));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each product and each action begins with its own choice
  useEffect(() => {
    if (first) coreDispatch({ type: 'set_all_filter', filter: first });
  }, [first, product?.id, currentAction, coreDispatch]);

  return null;
}
