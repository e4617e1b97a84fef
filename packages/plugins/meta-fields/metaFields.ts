import { logError } from '@plovista/core/log/developerLog';
import type { PluginRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import type { FieldTree } from '@plovista/shopify/data/fields/fieldTree';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'meta-fields': {
      /** JSON. */
      product_fields?: string;
    };
  }
}

/** The fields that a setting describes as JSON; none when it doesn't. */
function readFields(text: unknown): FieldTree {
  if (!text) return {};
  try {
    const fields: unknown = JSON.parse(String(text));
    if (!isRecord(fields)) throw new Error('They are no record');
    return fields as FieldTree;
  } catch (error) {
    logError('meta-fields can’t read its "product_fields"', error);
    return {};
  }
}

/** Has more fields of each product read, as a setting describes them. */
export const metaFields: PluginRecord<'meta-fields'> = {
  id: 'meta-fields',
  name: 'meta-fields',
  activate: (entry) =>
    addFieldsToProduct({ fields: { ...readFields(entry?.settings?.product_fields), tags: true } }),
};
