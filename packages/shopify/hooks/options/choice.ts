import isMatch from 'lodash/isMatch';
import pickBy from 'lodash/pickBy';
import type { ProductRecord, VariantEdge, VariantRecord } from '../../data/catalogue/productRecord';

/** The value that is chosen for each option of a product, such as {Size: "M"}. */
export type ChosenOptions = Record<string, string | undefined>;

/*
 * How a choice of options leads to a variant. Variants whose options are not known take no part.
 */

export const variantsOf = (product: ProductRecord | undefined): VariantEdge[] =>
  product?.variants?.edges ?? [];

export const optionsOf = (variant: VariantRecord | undefined): ChosenOptions =>
  Object.fromEntries((variant?.selectedOptions ?? []).map(({ name, value }) => [name, value]));

/** Where a choice begins: with the options that have no other value or, if asked to, with the first value of each. */
export function preselect(product: ProductRecord | undefined, takesFirst = false): ChosenOptions {
  const options = product?.options ?? [];
  const decided = options.filter(({ values }) => takesFirst || values.length === 1);
  return Object.fromEntries(decided.map(({ name, values }) => [name, values[0]]));
}

/** The variant that has every chosen value. An option that is still open fits none. */
export const findVariant = (
  product: ProductRecord | undefined,
  chosen: ChosenOptions,
): VariantEdge | undefined =>
  variantsOf(product).find(({ node }) =>
    node.selectedOptions?.every(({ name, value }) => chosen[name] === value),
  );

/**
 * A variant with all that is chosen, rather one that can be bought. What is still open fits any, and so does a value that the
 * product doesn't come in at all: an old link may have asked for it.
 */
export function findFittingVariant(
  product: ProductRecord | undefined,
  chosen: ChosenOptions,
): VariantEdge | undefined {
  const variants = variantsOf(product);
  const counts = pickBy(chosen, (value, name) =>
    variants.some(({ node }) => value && optionsOf(node)[name] === value),
  );
  const fitting = variants.filter(({ node }) => isMatch(optionsOf(node), counts));
  return fitting.find(({ node }) => node.availableForSale) ?? fitting[0];
}

/** Whether a variant has at least one of the values. */
const hasAnyOf = ({ selectedOptions }: VariantRecord, values: ChosenOptions): boolean =>
  selectedOptions?.some(({ name, value }) => values[name] === value) ?? false;

/** The variant for a choice that was just changed: it has all of it or, failing that, some of what is new. */
export const findVariantNear = (
  product: ProductRecord | undefined,
  chosen: ChosenOptions,
  changed: ChosenOptions,
): VariantEdge | undefined =>
  findVariant(product, chosen) ?? variantsOf(product).find(({ node }) => hasAnyOf(node, changed));

export const canBuyAnyOf = (product: ProductRecord | undefined, values: ChosenOptions): boolean =>
  variantsOf(product).some(({ node }) => node.availableForSale === true && hasAnyOf(node, values));

/** Whether a variant has this value together with what is chosen for the other options. */
export const goesWithChoice = (
  product: ProductRecord | undefined,
  chosen: ChosenOptions,
  option: string,
  value: string,
): boolean =>
  variantsOf(product).some(({ node: { selectedOptions = [] } }) => {
    const has = selectedOptions.some((own) => own.name === option && own.value === value);
    const fits = (own: { name: string; value: string }) =>
      own.name === option || !chosen[own.name] || chosen[own.name] === own.value;
    return has && selectedOptions.every(fits);
  });
