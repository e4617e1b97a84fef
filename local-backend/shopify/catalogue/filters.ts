/*
 * Narrows product lists by the chosen filters and works out which further choices to offer, with a
 * count for each. Both tasks turn filters into tests on a variant, collected by group in a map,
 * and a product passes when a single variant satisfies at least one test of every group. The fixed
 * table of groups reads the choices from the products at hand. Each offered choice carries the
 * very filter input that narrow understands, so what is offered and what is applied stay in step.
 */
import type { ProductFilter } from '@shopify/hydrogen-react/storefront-api-types';
import { rupees } from '../money';
import type { Product, Variant } from './records';

/**
 * Tests look at one variant and reach product-wide values through its link to the product.
 */
type Test = (variant: Variant) => boolean;

interface Choice {
  id: string;
  label: string;
  input: ProductFilter;
}

/** One thing that a list can be narrowed by. */
interface Group {
  id: string;
  label: string;
  type: 'LIST' | 'PRICE_RANGE';
  /** The choices that a list of products offers. */
  choices: (products: readonly Product[]) => Choice[];
}

/** Which group a filter belongs to: choices of one group widen a list, groups narrow it. */
function groupOf({ variantOption, productMetafield, ...filter }: ProductFilter): string {
  // The option's name is lower-cased because testOf ignores case too; "Size" and "size" must land
  // in one group, or they would narrow each other instead of widening.
  if (variantOption) return `option ${variantOption.name.toLowerCase()}`;
  if (productMetafield) return `metafield ${productMetafield.namespace}.${productMetafield.key}`;
  // Compares with null and not for truth, so that { available: false } still belongs to
  // "available". A filter with nothing set falls into the group with the empty name.
  return Object.keys(filter).find((key) => filter[key as keyof typeof filter] != null) ?? '';
}

/** A product is in when one of its variants passes, so that "blue" and "large" means a large blue one. */
function testOf(filter: ProductFilter): Test {
  // One filter is read as one condition: the first field that is set, in the order below, decides
  // and the others are ignored.
  const { available, price, productType, productVendor, tag, variantOption, productMetafield } = filter;
  // The comparison with 0 binds tighter than the equality, so with false this passes the variants
  // that are out of stock.
  if (available != null) return ({ stock }) => stock > 0 === available;
  if (price) {
    // Bounds arrive in rupees and are converted before they meet the stored price. Both ends are
    // included, and a missing end leaves that side open.
    const min = rupees(price.min ?? 0);
    const max = price.max == null ? Number.POSITIVE_INFINITY : rupees(price.max);
    return (variant) => variant.price >= min && variant.price <= max;
  }
  if (productType != null) return ({ product }) => isSame(product.productType, productType);
  if (productVendor != null) return ({ product }) => isSame(product.vendor, productVendor);
  if (tag != null) return ({ product }) => product.tags.some((own) => isSame(own, tag));
  if (variantOption) {
    const { name, value } = variantOption;
    return ({ selectedOptions }) =>
      selectedOptions.some((option) => isSame(option.name, name) && isSame(option.value, value));
  }
  if (productMetafield) {
    const { namespace, key, value } = productMetafield;
    // Unlike the other text tests, this one is exact, case included; a product without the
    // metafield fails.
    return ({ product }) => product.metafields[`${namespace}.${key}`] === value;
  }
  // A filter with none of these fields lets everything through instead of emptying the list.
  return () => true;
}

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

type Narrowing = Map<string, Test[]>;

function narrowing(filters: readonly ProductFilter[]): Narrowing {
  const groups: Narrowing = new Map();
  for (const filter of filters) {
    const group = groupOf(filter);
    // Appends to the group's tests, so a repeated group offers alternatives: blue and red in one
    // group pass either colour.
    groups.set(group, [...(groups.get(group) ?? []), testOf(filter)]);
  }
  return groups;
}

/**
 * The variant loop is outermost on purpose: a product with a small blue and a large red variant
 * must fail for "blue" and "large". With no groups every variant passes, but a product without
 * variants never does.
 */
const passes = (groups: Narrowing, { variants }: Product) =>
  variants.some((variant) => [...groups.values()].every((tests) => tests.some((test) => test(variant))));

/**
 * Keeps the order of the products and returns a new array, even when there is nothing to narrow
 * by.
 */
export function narrow(
  products: readonly Product[],
  filters: readonly ProductFilter[] | null | undefined,
): Product[] {
  const groups = narrowing(filters ?? []);
  return products.filter((product) => passes(groups, product));
}

const slug = (value: string) => value.toLowerCase().replace(/\s+/g, '-');

/** The different values that products have, in the order in which they come up. */
const valuesOf = (
  products: readonly Product[],
  read: (product: Product) => readonly (string | undefined)[],
) => [...new Set(products.flatMap(read).filter((value) => value !== undefined && value !== ''))];

function list(
  id: string,
  label: string,
  read: (product: Product) => readonly (string | undefined)[],
  input: (value: string) => ProductFilter,
): Group {
  // Reads the values afresh from whichever products are passed in, so a value that none of them
  // has is not offered.
  const choices = (products: readonly Product[]) =>
    valuesOf(products, read).map((value) => ({
      id: `${id}.${slug(String(value))}`,
      label: String(value),
      input: input(String(value)),
    }));
  return { id, label, type: 'LIST', choices };
}

/**
 * Products that lack the option add no values. The name must match the product's option exactly
 * here, although testOf later ignores case.
 */
const option = (name: string) =>
  list(
    `filter.v.option.${name.toLowerCase()}`,
    name,
    ({ options }) => options.find((candidate) => candidate.name === name)?.values ?? [],
    (value) => ({ variantOption: { name, value } }),
  );

const metafield = (label: string, namespace: string, key: string) =>
  list(
    `filter.p.m.${namespace}.${key}`,
    label,
    ({ metafields }) => [metafields[`${namespace}.${key}`]],
    (value) => ({ productMetafield: { namespace, key, value } }),
  );

/**
 * The order here is the order in which filtersOf returns the groups. The callback for tags may
 * name occasions, which is declared further down, because it runs only when choices are asked for.
 */
const groups: readonly Group[] = [
  {
    id: 'filter.v.availability',
    label: 'Availability',
    type: 'LIST',
    choices: () => [
      { id: 'filter.v.availability.1', label: 'In stock', input: { available: true } },
      { id: 'filter.v.availability.0', label: 'Out of stock', input: { available: false } },
    ],
  },
  list(
    'filter.p.product_type',
    'Category',
    ({ productType }) => [productType],
    (productType) => ({ productType }),
  ),
  metafield('Product Type', 'custom', 'make'),
  option('Size'),
  option('Color'),
  metafield('Fit', 'custom', 'fit'),
  metafield('Weave', 'custom', 'weave'),
  metafield('Mill', 'global', 'meta_Mill_Name'),
  metafield('Country of Origin', 'global', 'meta_Country_of_Origin'),
  list(
    'filter.p.vendor',
    'Brand',
    ({ vendor }) => [vendor],
    (productVendor) => ({ productVendor }),
  ),
  list(
    'filter.p.tag',
    'Occasion',
    ({ tags }) => tags.filter((tag) => occasions.has(tag)),
    (tag) => ({ tag }),
  ),
  {
    id: 'filter.v.price',
    label: 'Price',
    type: 'PRICE_RANGE',
    choices: (products) => {
      // The leading 0 keeps the result finite when the products have no variants at all.
      const dearest = Math.max(0, ...products.flatMap(({ variants }) => variants.map(({ price }) => price)));
      // Prices are held in paise and filters speak in rupees: 149900 becomes a maximum of 1499.
      return [{ id: 'filter.v.price', label: 'Price', input: { price: { min: 0, max: dearest / 100 } } }];
    },
  },
];

/**
 * Only these tags are offered as choices, spelled exactly so; a filter on any other tag still
 * works in testOf.
 */
const occasions = new Set([
  'Work',
  'Everyday',
  'Weekend',
  'Evening',
  'Wedding',
  'Travel',
  'Summer',
  'Winter',
]);

/**
 * What a list can still be narrowed by. A choice counts the products that it would give with the filters of the other
 * groups in force.
 */
export function filtersOf(products: readonly Product[], chosen: readonly ProductFilter[] | null | undefined) {
  if (products.length === 0) return [];
  return groups.flatMap(({ id, label, type, choices }) => {
    const offered = choices(products);
    // A list with a single value could not tell products apart, so it is dropped. The price range
    // has just one choice by nature and is exempt.
    if (!offered.length || (type === 'LIST' && offered.length < 2)) return [];
    // All choices of a group share one group key, so the first stands for the rest.
    const own = groupOf(offered[0]?.input ?? {});
    // The group's own filters are set aside, or picking blue would bring the count of red down to
    // products that have both. With "blue" and "large" chosen, red counts the products with a
    // large red variant.
    const others = narrowing((chosen ?? []).filter((filter) => groupOf(filter) !== own));
    return {
      id,
      label,
      type,
      presentation: type === 'LIST' ? 'TEXT' : null,
      values: offered.map((choice) => {
        // Copies the map for each choice, so that one choice's test doesn't leak into the next
        // count.
        const groups = new Map(others).set(own, [testOf(choice.input)]);
        return {
          id: choice.id,
          label: choice.label,
          input: JSON.stringify(choice.input),
          count: products.filter((product) => passes(groups, product)).length,
        };
      }),
    };
  });
}
