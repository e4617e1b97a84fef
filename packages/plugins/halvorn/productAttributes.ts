import type { UnknownRecord } from '@plovista/core/types';
import { type DesignedProduct, readDesign } from '@plovista/theme-halvorn/customiser/designAttributes';
import { isEntry, ownName } from '@plovista/theme-halvorn/customiser/properties';

/** What the catalogue says of a garment's design; nothing where it says none. */
export function seedOf(product: DesignedProduct | undefined): UnknownRecord | undefined {
  const design = readDesign(product?.global_meta_custom_attributes?.value);
  const attributes = design?.filter(
    ({ attributeName }) => product?.vendor !== 'Vantrel' || attributeName !== 'Fabric Care',
  );
  return attributes && { _attributes: JSON.stringify({ attributes }), _product_type: product?.productType };
}

/** What the customiser page posts: a list of its form's fields. An empty field counts, and any other message doesn't. */
export function readFields(message: string | undefined): UnknownRecord | undefined {
  try {
    const fields: unknown = JSON.parse(message ?? '');
    if (!Array.isArray(fields)) return undefined;
    const properties = fields.filter(isEntry).filter(({ name }) => name.startsWith('properties['));
    return Object.fromEntries(properties.map(({ name, value }) => [ownName(name), value]));
  } catch {
    return undefined;
  }
}
