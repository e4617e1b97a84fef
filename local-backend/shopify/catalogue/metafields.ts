/*
 * Turns the shop's loosely typed data into metafields stored as text, and turns that text back
 * into typed answers when a field is read. The type is not stored but inferred from the text, and
 * ids in it are looked up in the shop. Products and collections reach this through a namespace and
 * key, metaobjects through a bare key.
 */
import { gid, numberOf } from '../ids';
import type { PageArgs } from '../paging';
import { page } from '../paging';
import type { Context } from '../shop';
import type { Metafields } from './records';

/** Stands in stored texts for the address that the shop is reached at. */
export const shopUrl = '{shop}';

/** Values as the shop's data holds them; what is missing, empty or false is no metafield. */
export type Values = Record<string, string | number | boolean | object | null | undefined>;

/**
 * Zero is kept and becomes "0"; objects and arrays become JSON, which parsed can read back.
 */
export const metafields = (values: Values): Metafields =>
  Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value != null && value !== false && value !== '')
      .map(([key, value]) => [key, typeof value === 'object' ? JSON.stringify(value) : String(value)]),
  );

/**
 * Plain text is mostly not valid JSON, so a failed parse is the normal case and yields the text
 * itself.
 */
function parsed(value: string): unknown {
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

const referenceTypes: Record<string, string> = {
  Product: 'product_reference',
  ProductVariant: 'variant_reference',
  Collection: 'collection_reference',
  Metaobject: 'metaobject_reference',
  MediaImage: 'file_reference',
  Video: 'file_reference',
  Page: 'page_reference',
};

function typeOf(value: unknown): string {
  if (Array.isArray(value))
    return value.every((item) => typeof item === 'string') ? `list.${typeOf(value[0])}` : 'json';
  // An object is recognised as a rating by its scale_max key, which ratings must therefore keep.
  if (typeof value === 'object' && value !== null) return 'scale_max' in value ? 'rating' : 'json';
  const [, record = ''] = /^gid:\/\/shopify\/(\w+)\//.exec(String(value)) ?? [];
  return (
    referenceTypes[record] ??
    (String(value).includes('\n') ? 'multi_line_text_field' : 'single_line_text_field')
  );
}

/** What a metafield and a metaobject's field have in common. */
function valueFields(key: string, value: string, { shop, url }: Context) {
  const content = parsed(value);
  // Only a JSON array has references; a single id is answered by reference instead.
  const ids = Array.isArray(content) ? content : [];
  return {
    key,
    value: value.replaceAll(shopUrl, url),
    type: typeOf(content),
    reference: typeof content === 'string' ? (shop.node(content) ?? null) : null,
    // Ids that the shop doesn't know are dropped before paging, so a page holds no gaps.
    references: (args: PageArgs) =>
      page(
        ids.flatMap((id) => shop.node(String(id)) ?? []),
        args,
      ),
  };
}

interface Owner {
  id: string;
  metafields: Metafields;
}

interface Identifier {
  namespace?: string | null;
  key: string;
}

function metafield(owner: Owner, { namespace, key }: Identifier, context: Context) {
  // Must be built just as the stored keys are, with "custom" for a missing namespace.
  const name = `${namespace ?? 'custom'}.${key}`;
  const value = owner.metafields[name];
  if (value === undefined) return null;
  return {
    id: gid('Metafield', numberOf(`${owner.id} ${name}`)),
    namespace: namespace ?? 'custom',
    createdAt: context.shop.openedAt,
    updatedAt: context.shop.openedAt,
    parentResource: owner,
    ...valueFields(key, value, context),
  };
}

/** The fields of everything that carries metafields. */
export const hasMetafields = {
  metafield,
  // Gives one entry per identifier, in the order asked, with null where there is no such
  // metafield.
  metafields: (owner: Owner, { identifiers }: { identifiers: Identifier[] }, context: Context) =>
    identifiers.map((identifier) => metafield(owner, identifier, context)),
};

export const metaobjectField = (values: Metafields, key: string, context: Context) => {
  const value = values[key];
  return value === undefined ? null : valueFields(key, value, context);
};
