import { isShopifyId } from '@plovista/shopify/data/format/shopifyId';

/** What the catalogue keeps of a product under a name of the retailer's own. */
export type Metafield = { value?: string | null } | null;

/** The list that a metafield holds as JSON. Throws when it holds something else. */
export function parseList(text: string): unknown[] {
  const list: unknown = JSON.parse(text);
  if (!Array.isArray(list)) throw new Error(`Not a list: ${text}`);
  return list;
}

/** The same for a list of records that are named by their ids. */
export const parseIds = (text: string): string[] => parseList(text).filter(isShopifyId);

/** What is read of a metafield; the other value where it holds nothing that can be read. */
export function readMetafield<T>(field: Metafield | undefined, parse: (text: string) => T, otherwise: T): T {
  if (!field?.value) return otherwise;
  try {
    return parse(field.value);
  } catch {
    return otherwise;
  }
}
