import type { Price, PriceRange } from '@plovista/shopify/data/catalogue/productRecord';
import { subTree } from '@plovista/shopify/data/fields/fieldTree';
import { productFields } from '@plovista/shopify/data/fields/product';
import { toNumber } from '@plovista/shopify/data/format/money';
import groupBy from 'lodash/groupBy';
import upperFirst from 'lodash/upperFirst';

/*
 * What the records of search services have in common, in the shape that the shop's own products have.
 */

/** A service may leave out any list. */
export type Maybe<T> = T | null;

export interface ServiceMetafield {
  namespace: string;
  key: string;
  value?: unknown;
}

/** Services write amounts as numbers or as texts. */
export type Amount = Maybe<number | string>;

export const price = (amount?: Amount): Price => ({
  // No price at all is better than one that can't be.
  amount: toNumber(amount) >= 0 ? String(amount) : undefined,
  currencyCode: 'INR',
});

export const priceRange = (lowest?: Amount, highest = lowest): PriceRange => ({
  minVariantPrice: price(lowest),
  maxVariantPrice: price(highest),
});

export const productOption = (name: string, values: string[]) => ({
  id: `gid://shopify/ProductOption/${name}`,
  name: upperFirst(name),
  values,
});

/** A service sends all that it has of a list at once. */
export const onlyPage = { hasNextPage: false, hasPreviousPage: false };

/** Names that plug-ins have given to metafields of the shop's own products, by namespace and key. */
export type MetafieldNames = Record<string, string[]>;

const nameOf = ({ namespace, key }: { namespace?: unknown; key?: unknown } = {}) => `${namespace}_${key}`;

function readMetafieldNames(): MetafieldNames {
  const fields = productFields();
  const metafields = Object.keys(fields).filter((name) => subTree(fields, name)?.__aliasFor === 'metafield');
  return groupBy(metafields, (name) => nameOf(subTree(fields, name)?.__args));
}

/** Each under its namespace and key, and under the names by which plug-ins look for it. */
export const namedMetafields = (
  metafields: Maybe<ServiceMetafield[]> | undefined,
  names: MetafieldNames = {},
): Record<string, ServiceMetafield> =>
  Object.fromEntries(
    (metafields ?? []).flatMap((one) =>
      [nameOf(one), ...(names[nameOf(one)] ?? [])].map((name) => [name, one]),
    ),
  );

/** A record that can't be read is left out. Fails if that is all of them, which would look like none. */
export function convertEach<Item, Result>(items: Item[], convert: (item: Item) => Result): Result[] {
  const converted = items.flatMap((item) => {
    try {
      return [convert(item)];
    } catch (error) {
      console.log(' error - ', error);
      return [];
    }
  });
  if (items.length > 0 && converted.length === 0) throw new Error('The service has sent nothing readable');
  return converted;
}

/** The same for products, whose metafields plug-ins may want under other names. */
export function convertFound<Item, Result>(
  items: Item[],
  convert: (item: Item, names: MetafieldNames) => Result,
): Result[] {
  const names = readMetafieldNames();
  return convertEach(items, (item) => convert(item, names));
}
