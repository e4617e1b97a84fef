import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import { leaves, metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import type { FieldTree } from '@plovista/shopify/data/fields/fieldTree';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'meta-fields-v2': { PRODUCT?: (Metafield | null)[] };
  }
}

interface Metafield {
  namespace?: string;
  key?: string;
}

/** The products that are the same garment in other colours, each with the picture of its colour. */
const colourProducts = (): FieldTree => ({
  __args: { first: 250 },
  edges: {
    node: {
      __on: {
        __typeName: 'Product',
        ...leaves('id', 'title'),
        custom_variant_color_image: {
          ...metafield('custom', 'variant_color_image'),
          reference: {
            __on: { __typeName: 'MediaImage', ...leaves('id', 'alt'), image: leaves('url', 'altText') },
          },
        },
      },
    },
  },
});

/** One name that the API would refuse fails the queries of all products. Those with two underscores are its own. */
const isFieldName = (name: string): boolean => /^(?!__)[A-Za-z_][A-Za-z0-9_]*$/.test(name);

function fieldOf(wanted: Metafield | null): FieldTree {
  const { namespace = '', key = '' } = wanted ?? {};
  const name = `${namespace}_${key}`;
  if (!namespace || !key || !isFieldName(name)) {
    logError(`meta-fields-v2 leaves out a metafield: "${name}" can’t be the name of a field`);
    return {};
  }
  const references = key === 'variant_color_products' && { references: colourProducts() };
  return { [name]: { ...metafield(namespace, key), ...references } };
}

/** Has metafields of each product read, each under its namespace and key. */
export const metaFieldsV2: PluginRecord<'meta-fields-v2'> = {
  id: 'meta-fields-v2',
  name: 'Meta-fields-v2',
  activate(entry) {
    const wanted = toList(entry?.settings?.PRODUCT);
    addFieldsToProduct({ fields: { ...Object.assign({}, ...wanted.map(fieldOf)), tags: true } });
  },
};
