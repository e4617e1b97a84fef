import type { VariantEdge, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { ChosenOptions } from '@plovista/shopify/hooks/options/choice';
import uniqBy from 'lodash/uniqBy';

/** A size that the product has no variant for: what is shown, and how a saved size names it. */
export interface StaticSize {
  node: {
    id?: undefined;
    selectedOptions: { name: string; value: string; size: string }[];
    availableForSale: true;
  };
}

const list = (sizes: Record<string, string>): StaticSize[] =>
  Object.entries(sizes).map(([value, size]) => ({
    node: { selectedOptions: [{ name: 'Size', value, size }], availableForSale: true },
  }));
const waists = (...sizes: number[]) => list(Object.fromEntries(sizes.map((size) => [size, String(size)])));

const trousers = waists(28, 30, 32, 34, 36, 38, 40, 42, 46, 48, 50);
const staticSizes: Readonly<Record<string, StaticSize[]>> = {
  Shirt: list({ 36: 'xs', 38: 's', 40: 'm', 42: 'l', 44: 'xl', 46: 'xxl' }),
  Chinos: trousers,
  'Rigid Denim': trousers,
  'Dress Pants': trousers,
  'Neapolitan Dress Pants': waists(28, 30, 32, 34, 36, 38),
};

/** The sizes of garments that are sewn once somebody has chosen one. */
export const useProductSizes = (productType: string | undefined, _fit?: string) => ({
  staticSizes: (productType && staticSizes[productType]) || null,
});

interface Sized {
  selectedOptions?: VariantRecord['selectedOptions'];
}

export const sizeOf = ({ node }: { node: Sized }): string | undefined =>
  node.selectedOptions?.find(({ name }) => name === 'Size')?.value || undefined;

/** The variants that have what is chosen besides the size, such as the colour. */
const variantsOfChoice = (variants: VariantEdge[], chosen: ChosenOptions = {}): VariantEdge[] =>
  variants.filter(({ node }) =>
    node.selectedOptions?.every(
      ({ name, value }) => name === 'Size' || !chosen[name] || chosen[name] === value,
    ),
  );

/** The variant that the choice leads to. Where none has its size, one with the rest of it, rather one that is for sale. */
export function variantOfSize(variants: VariantEdge[], chosen?: ChosenOptions): VariantEdge | undefined {
  const own = variantsOfChoice(variants, chosen);
  const size = chosen?.Size;
  return (
    own.find((variant) => size && sizeOf(variant) === size) ??
    own.find(({ node }) => node.availableForSale) ??
    own[0] ??
    variants[0]
  );
}

/** The sizes to choose from: the product's own, or the fixed ones when it has at most one of its own. */
export function sizesToShow(
  variants: VariantEdge[],
  fixed: StaticSize[] | null,
  chosen?: ChosenOptions,
): (VariantEdge | StaticSize)[] {
  const sized = variants.filter((variant) => sizeOf(variant));
  if (sized.length <= 1) return fixed ?? [];
  // Until a colour is chosen, each size comes in all of them.
  return uniqBy(variantsOfChoice(sized, chosen), sizeOf);
}

/**
 * What a saved size is called on this product. Its own sizes come first, then the fixed list translates. Nothing, when
 * the product is sold in other sizes only.
 */
export function labelOfSaved(
  saved: string,
  variants: VariantEdge[],
  fixed: StaticSize[] | null,
): string | undefined {
  const own = variants.flatMap((variant) => sizeOf(variant) ?? []);
  const find = (size: string) => own.find((label) => label.toUpperCase() === size.toUpperCase());
  const translated = fixed
    ?.flatMap(({ node }) => node.selectedOptions)
    .find(({ size }) => size === saved.toLowerCase())?.value;
  if (own.length > 1) return find(saved) ?? (translated && find(translated));
  return find(saved) ?? translated ?? saved;
}
