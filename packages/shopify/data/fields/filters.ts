import type { UnknownRecord } from '@plovista/core/types';
import type { ProductFilter } from '@shopify/hydrogen-react/storefront-api-types';

export type { ProductFilter };

/** One value that the shopper has chosen: as the API listed it, or a price range. */
export interface SelectedValue {
  id?: string;
  /** The JSON text of the filter that the API takes for this value. */
  input?: string;
  type?: string;
  min?: number;
  max?: number;
  [key: string]: unknown;
}

/** What is chosen in a product list's filter, by filter group and value id. */
export type FilterSelection = Record<string, Record<string, SelectedValue>>;

/** A filter as a page's action describes it. */
export interface CollectionFilterDescription {
  type: string;
  name?: string;
  value?: unknown;
  min?: number;
  max?: number;
  namespace?: string;
  key?: string;
}

/** The record that a JSON text holds. */
export function parseRecord(text: unknown): UnknownRecord | undefined {
  try {
    const parsed: unknown = JSON.parse(String(text));
    return typeof parsed === 'object' && parsed !== null ? { ...parsed } : undefined;
  } catch {
    return undefined;
  }
}

/** Page descriptions write amounts as texts, which the API refuses. A template without a value gives the empty one. */
function amount(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  if (value.trim() === '') return undefined;
  return Number.isFinite(Number(value)) ? Number(value) : value;
}

const withAmounts = (filter: UnknownRecord): ProductFilter => {
  const { price } = filter;
  if (typeof price !== 'object' || price === null) return filter;
  const bounds = Object.entries(price).map(([bound, value]) => [bound, amount(value)]);
  return { ...filter, price: Object.fromEntries(bounds) };
};

/** The filters that the API takes for a selection, one for each chosen value. */
export const converToShopifyParams = (selection: FilterSelection): ProductFilter[] =>
  Object.values(selection)
    .flatMap((group) => Object.values(group ?? {}))
    .filter(Boolean)
    .map((value) => {
      const { type, min, max, input } = value;
      return withAmounts(type === 'PRICE_RANGE' ? { price: { min, max } } : (parseRecord(input) ?? value));
    });

/** The list for a query's filter variable; nothing, so that the argument is left out, when nothing is selected. */
export const getFilterString = (selection?: FilterSelection | null): ProductFilter[] | undefined =>
  selection && Object.keys(selection).length > 0 ? converToShopifyParams(selection) : undefined;

interface Entry {
  group: string;
  /** What follows the group's key in the id of the value. */
  id?: string;
  filter: UnknownRecord;
}

type Describe = (description: CollectionFilterDescription) => Entry | undefined;

/** A filter whose only member is a text, which its value's id repeats in lower case. */
const byText =
  (group: string, member: string, idOf = (text: string) => text): Describe =>
  ({ value }) =>
    typeof value === 'string'
      ? { group, id: idOf(value.toLowerCase()), filter: { [member]: value } }
      : undefined;

const kinds: Record<string, Describe> = {
  variantOption: ({ name, value }) => ({
    group: 'filter.v.variant_option',
    id: `${name}.${value}`,
    filter: { variantOption: { name, value } },
  }),
  price: ({ min, max }) => ({ group: 'filter.v.price', filter: { price: { min, max } } }),
  productType: byText('filter.p.product_type', 'productType'),
  productVendor: byText('filter.p.product_vendor', 'productVendor', (text) => text.replace(' ', '_')),
  productMetafield: ({ namespace, key, value }) => ({
    group: 'filter.p.product_metafield',
    id: `${namespace}.${key}.${value}`,
    filter: { productMetafield: { namespace, key, value } },
  }),
  tag: byText('filter.p.tag', 'tag'),
  available: ({ value }) => ({
    group: 'filter.p.available',
    id: String(value),
    filter: { available: value },
  }),
};

/** Turns an action's filters into a selection, so that both travel the same road. Unknown types are ignored. */
export function convertFilterParams(descriptions: CollectionFilterDescription[] = []): FilterSelection {
  const selection: FilterSelection = {};
  for (const description of descriptions) {
    const kind = Object.hasOwn(kinds, description.type) ? kinds[description.type] : undefined;
    const entry = kind?.(description);
    if (!entry) continue;
    const { group, filter } = entry;
    const id = entry.id === undefined ? group : `${group}.${entry.id}`;
    selection[group] = { ...selection[group], [id]: { id, input: JSON.stringify(filter) } };
  }
  return selection;
}

/** Lays the records that the given texts hold over one another. */
export const getFilterObject = (texts: Record<string, string>): UnknownRecord =>
  Object.fromEntries(Object.values(texts).flatMap((text) => Object.entries(parseRecord(text) ?? {})));
